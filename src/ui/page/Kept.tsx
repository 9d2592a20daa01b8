import { type ComponentProps, createContext, useContext } from 'react';

const SeenContext = createContext(true);

/** Whether a component is visible: its page isn't covered and its tab is selected. Hidden animations should pause. */
export const useIsSeen = () => useContext(SeenContext);

interface Props extends ComponentProps<'div'> {
  readonly isSeen: boolean;
}

/** Keeps its children mounted while they are hidden, as in a covered page. */
export const Kept = ({ isSeen, ...rest }: Props) => {
  const isAroundSeen = useIsSeen();
  return (
    <SeenContext value={isAroundSeen && isSeen}>
      {/* An inline style overrides every class. */}
      <div {...rest} style={isSeen ? undefined : { display: 'none' }} />
    </SeenContext>
  );
};
