import { useAppState } from '../../../store/useAppState';
import { DrawerFrame } from '../../../ui/dialog/DrawerFrame';
import { NoRecordPage } from '../../../ui/page/NoRecordPage';

interface Props {
  readonly relationId: string;
  /** Leaves the conversation, and with it the drawer. */
  readonly onLeave: () => void;
}

export const GroupInfoDrawer = ({ relationId }: Props) => {
  const group = useAppState((state) => state.chatMyGroups[relationId]);
  if (!group) return <NoRecordPage text="您已被群主移出此群组" />;
  return <DrawerFrame head={group.name}>ID：{group.id}</DrawerFrame>;
};
