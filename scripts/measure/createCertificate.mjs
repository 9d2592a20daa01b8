import { execFileSync } from 'node:child_process';
import { createHash, X509Certificate } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * Creates a certificate for localhost, because browsers use HTTP/2 only over https. They don't know the issuer but can
 * be told to accept `hash`.
 */
export const createCertificate = (folder) => {
  const [keyFile, certFile] = ['key.pem', 'cert.pem'].map((name) => join(folder, name));
  const request = ['req', '-x509', '-newkey', 'rsa:2048', '-nodes', '-subj', '/CN=localhost'];
  execFileSync('openssl', [...request, '-keyout', keyFile, '-out', certFile], { stdio: 'ignore' });
  const https = { key: readFileSync(keyFile), cert: readFileSync(certFile) };
  const publicKey = new X509Certificate(https.cert).publicKey.export({
    type: 'spki',
    format: 'der',
  });
  return { https, hash: createHash('sha256').update(publicKey).digest('base64') };
};
