/*
 * Renders a checkbox for the terms and a button that opens their text. The parent owns the value,
 * and a press reports its opposite through onChange. The button stands outside the label, so
 * reading the terms doesn't tick the box.
 */
import { RouteHelper } from '../../navigation/RouteHelper';
import { ZuCheckbox } from '../../ui/form/ZuCheckbox';
import styles from './Agreement.module.css';

const statement = '我已年满18周岁，并且同意接受';
/**
 * Used for the checkbox's label, the button and the heading passed to the opened page.
 */
const title = '用户协议';

interface Props {
  readonly value: boolean;
  readonly onChange: (value: boolean) => void;
}

/** The terms that must be accepted to open an account. */
export const Agreement = ({ value, onChange }: Props) => (
  <div className={styles.agreement}>
    {/* biome-ignore lint/a11y/noLabelWithoutControl: the checkbox is inside */}
    <label>
      <ZuCheckbox
        label={`${statement}《${title}》`}
        value={value}
        onChange={() => onChange(!value)}
        materialTapTargetSize="shrinkWrap"
      />
      {statement}
    </label>
    <button
      type="button"
      onClick={() =>
        RouteHelper.pushWidget('WebViewPage', { title, path: '/register/legalStatement.html' })
      }
    >
      《{title}》
    </button>
  </div>
);
