import { useNavigation } from '@react-navigation/native';
import { isCancel } from 'axios';
import { useCallback, useRef, useState } from 'react';
import { isUnanswered } from '@/core/http/apiErrors';
import { deliver } from '@/core/http/deliver';
import { useSending } from '@/core/http/useSending';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { tellFailure } from './chatAlerts';
import { readNewGroup } from './chatTypes';

type GroupSource = {
  createGroup: (studentId: RecordId) => Promise<ApiResponse>;
  /** Looks at the school. */
  findGroup: (studentId: RecordId) => Promise<RecordId | undefined>;
  reload: () => Promise<void>;
  failedAlert: string;
};

/** Begins a child's conversation, one at a time. */
export function useGroupCreation(source: GroupSource) {
  const navigation = useNavigation();
  const { send } = useSending();
  const [creatingId, setCreatingId] = useState<RecordId>();
  const latest = useRef(source);
  latest.current = source;

  const openNewGroup = useCallback(
    (studentId: RecordId, open: (groupId: RecordId) => void) =>
      send(async () => {
        const { createGroup, findGroup, reload, failedAlert } = latest.current;
        let foundId: RecordId | undefined;
        setCreatingId(studentId);
        try {
          // Another one would split the family's conversation.
          const { data } = await deliver({
            key: `new conversation/${studentId}`,
            send: () => createGroup(studentId),
            async isDone() {
              foundId = await findGroup(studentId);
              return !!foundId;
            },
          }).catch(async (error): Promise<ApiResponse> => {
            if (isCancel(error) || isUnanswered(error)) throw error;
            // It may be refused because the other side has begun one meanwhile.
            foundId = await findGroup(studentId).catch(() => undefined);
            if (!foundId) throw error;
            return { success: true };
          });
          const groupId = readNewGroup(data) || foundId;
          if (!groupId) throw new Error('The answer names no conversation');
          await reload();
          if (navigation.isFocused()) open(groupId);
        } catch (error) {
          tellFailure(error, failedAlert);
        } finally {
          setCreatingId(undefined);
        }
      }),
    [send, navigation],
  );

  return { creatingId, openNewGroup };
}
