import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useSending } from '@/core/http/useSending';
import type { RecordId } from '@/core/session/types';
import { tellFailure } from './chatAlerts';

type GroupSource<Page> = {
  createGroup: (studentId: RecordId) => Promise<RecordId>;
  /** Loads the list, which gives nothing when that fails. */
  loadAgain: () => Promise<Page | undefined>;
  findGroup: (page: Page, studentId: RecordId) => RecordId | null | undefined;
  failedAlert: string;
};

/** Begins a child's conversation, one at a time. */
export function useGroupCreation<Page>(source: GroupSource<Page>) {
  const navigation = useNavigation();
  const { send } = useSending();
  const [creatingId, setCreatingId] = useState<RecordId>();
  const latest = useRef(source);
  latest.current = source;
  /** A group may have been created although no answer came. Another one would split the family's conversation. */
  const isInDoubt = useRef(false);

  const getGroup = useCallback(async (studentId: RecordId) => {
    const { createGroup, loadAgain, findGroup } = latest.current;
    if (isInDoubt.current) {
      const page = await loadAgain();
      if (!page) return undefined;
      isInDoubt.current = false;
      const groupId = findGroup(page, studentId);
      if (groupId) return groupId;
    }
    isInDoubt.current = true;
    const groupId = await createGroup(studentId);
    isInDoubt.current = false;
    await loadAgain();
    return groupId;
  }, []);

  const openNewGroup = useCallback(
    (studentId: RecordId, open: (groupId: RecordId) => void) =>
      send(async () => {
        setCreatingId(studentId);
        try {
          const groupId = await getGroup(studentId);
          if (groupId && navigation.isFocused()) open(groupId);
        } catch (error) {
          tellFailure(error, latest.current.failedAlert);
        } finally {
          setCreatingId(undefined);
        }
      }),
    [send, getGroup, navigation],
  );

  return { creatingId, openNewGroup };
}
