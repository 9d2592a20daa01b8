import type { ListedApplication } from '../../../domain/chat/describeApplication';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { Icon } from '../../../ui/Icon';
import { iconChat } from '../../../ui/icons/main';
import { PartyRow } from '../../../ui/rows/PartyRow';
import { TapGuard } from '../../../ui/TapGuard';
import styles from './ApplicationRow.module.css';

export type Decision = 'agree' | 'refuse';

interface Props extends ListedApplication {
  /** The server's text for the state of the application. */
  readonly state: string | undefined;
  readonly onDecide: (decision: Decision) => void;
}

/** An application with its present action: accept or refuse it, or open the new conversation. */
export const ApplicationRow = ({
  name,
  avatar,
  note,
  canDecide,
  conversation,
  state = '',
  onDecide,
}: Props) => (
  <PartyRow
    avatar={avatar}
    end={
      canDecide ? (
        <span className={styles.decisions}>
          <button onClick={() => onDecide('agree')} type="button">
            允许
          </button>
          <button onClick={() => onDecide('refuse')} type="button">
            拒绝
          </button>
        </span>
      ) : (
        <span className={styles.state}>
          {conversation && (
            <>
              <button
                aria-label={`与${conversation.title}聊天`}
                onClick={() =>
                  RouteHelper.pushWidget('ChatWindow', conversation, { replaceCurrent: true })
                }
                type="button"
              >
                <Icon path={iconChat} />
              </button>
              {/* The button appears where "允许" was. */}
              <TapGuard />
            </>
          )}
          {state}
        </span>
      )
    }
    name={name}
    note={note}
  />
);
