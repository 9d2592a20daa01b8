import { type ComponentProps, createContext, useContext } from 'react';

const SeenContext = createContext(true);

/**
 * Whether a component can be seen: its page isn't covered and its tab is the chosen one. Only what works all the time
 * needs to know, such as count-downs and moving lines; everything else simply lives from its opening to its closing.
 */
export const useIsSeen = () => useContext(SeenContext);

interface Props extends ComponentProps<'div'> {
  readonly isSeen: boolean;
}

/** Keeps what it holds alive while that is out of sight: a covered page, a tab that isn't chosen. */
export const Kept = ({ isSeen, ...rest }: Props) => {
  const isAroundSeen = useIsSeen();
  return (
    <SeenContext value={isAroundSeen && isSeen}>
      {/* Stronger than any class. */}
      <div {...rest} style={isSeen ? undefined : { display: 'none' }} />
    </SeenContext>
  );
};
