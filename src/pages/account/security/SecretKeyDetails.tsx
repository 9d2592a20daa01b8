import type { GoogleSecretKey } from '../../../domain/account/GoogleSecretKey';
import { LineInfo } from '../../../ui/rows/LineInfo';
import styles from './SecretKeyDetails.module.css';

export const secretKeyTitle = '动态验证码(支持多设备绑定)';

/** The QR code and the key for an authenticator app. The secret is only shown, never stored. */
export const SecretKeyDetails = ({ qrcode, userName, secretKey }: GoogleSecretKey) => (
  <div className={styles.details}>
    <img src={`data:image/png;base64,${qrcode}`} alt="二维码" />
    <p>方式一：扫描后输入6位动态验证码绑定</p>
    <div className={styles.rows}>
      <LineInfo label="账户名：" content={userName} copyText={userName} />
      <LineInfo
        label="密钥："
        content={<p className={styles.secret}>{secretKey}</p>}
        copyText={secretKey}
      />
    </div>
    <p>方式二：复制账户名和密钥粘贴到验证器绑定</p>
  </div>
);
