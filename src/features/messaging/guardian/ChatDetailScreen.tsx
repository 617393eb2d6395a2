import type { RecordId } from '@/core/session/types';
import type { ScreenProps } from '@/routing/defineRoutes';
import { Conversation } from '../conversation/Conversation';
import { ConversationFrame } from '../conversation/ConversationFrame';
import { GUARDIAN_WORDS } from '../conversation/conversationWords';
import { LOAD_FAILED } from '../conversation/useConversation';
import type { MessagingParams } from '../routes';
import { useChange } from '../useChange';
import { useChatDetail } from './useChatDetail';

/** A push message may open a conversation without saying which. */
export function ChatDetailScreen({ route }: ScreenProps<MessagingParams, 'ChatDetail'>) {
  const { groupId, studentName } = route.params ?? {};
  return groupId ? (
    <OpenConversation key={groupId} groupId={groupId} studentName={studentName} visit={route.params} />
  ) : (
    <ConversationFrame title={studentName || 'Student'} failure={LOAD_FAILED} />
  );
}

type OpenConversationProps = {
  groupId: RecordId;
  studentName?: string;
  /** Another one whenever a notification leads here: it tells of a new message. */
  visit: unknown;
};

function OpenConversation({ groupId, studentName, visit }: OpenConversationProps) {
  const { title, failure, reload, loadQuietly, data, ...conversation } = useChatDetail(groupId, studentName);
  useChange(visit, loadQuietly);
  return (
    <ConversationFrame title={title} failure={failure} onRetry={reload}>
      {data ? (
        <Conversation {...conversation} messages={data.messages} words={GUARDIAN_WORDS} canSaveOpened={false} />
      ) : null}
    </ConversationFrame>
  );
}
