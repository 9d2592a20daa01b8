import { describe, expect, it } from 'vitest';
import { decryptText, encryptText } from './cipher';
import { signParameters } from './signature';

const key = '00112233445566778899AABBCCDDEEFF';
const secret = '0123456789abcdef0123456789abcdef';

describe('the signed, encrypted request', () => {
  const params = {
    appKey: '100000000001',
    method: 'get.token',
    version: '1.0',
    locale: 'zh_CN',
    fromSource: 'Android',
  };
  it('has exactly the bytes that the server expects', () => {
    const sign = signParameters(params, secret).toUpperCase();
    expect(sign).toBe('26735833CDC17570A1E3DAFD0ECE4E6F7D821A25');
    expect(encryptText(JSON.stringify({ ...params, sign }), key)).toBe(
      'V96sQC2IGRIqJcxxfjDuQXmWXAo6tXaHmfsAMpcEwXWlITVK6PPXrZaCcaxj90IeUlp3jQihM/CnKqoc0tnjRFm9rBGoKZyOct+3XIB1MazgXuOtVuMSRwRHnn/x4cvKzGjhAmipyWsBQ6HUDXe328QH8jG4JvTYkWIAvSLHAe9a83eRRXjksQhwmAgshKX9muMdJvAgiS7TV0oS3EcfSw==',
    );
  });
  it('is answered by texts of any length', () => {
    expect(
      decryptText(
        'zWSTz9XSWgkKFXPN9yYNdpq2PDfZgna1A+n7lMb1BEA8yLv/AjmjZ5NqkBqU9BwkjEmWvzNTGU8O24zJU7sJYA==',
        key,
      ),
    ).toBe('{"header":{"code":"success","message":""},"body":"T1"}');
    const long = '号码'.repeat(100_000);
    expect(decryptText(encryptText(long, key), key)).toBe(long);
  });
});
