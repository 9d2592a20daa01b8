import { Button } from '../Button';
import errorLogo from '../pictures/error_logo.svg';
import styles from './Placeholders.module.css';

interface Props {
  readonly text: string;
  readonly buttonText?: string;
  readonly callBack?: () => void;
}

/** Replaces a page that can't be used. */
export const ErrorPage = ({ text, buttonText, callBack }: Props) => (
  <div className={styles.errorPage}>
    <img src={errorLogo} alt="" />
    <p>{text}</p>
    {buttonText && (
      <Button look="outlined" disabled={!callBack} onClick={callBack}>
        {buttonText}
      </Button>
    )}
  </div>
);
