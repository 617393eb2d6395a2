import type { RecordId } from '@/core/session/types';
import type { ScreenProps } from '@/navigation/defineRoutes';
import { Conversation } from '../conversation/Conversation';
import { ConversationFrame } from '../conversation/ConversationFrame';
import { GUARDIAN_WORDS } from '../conversation/conversationWords';
import { LOAD_FAILED } from '../conversation/useConversation';
import type { MessagingParams } from '../routes';
import { useChatDetail } from './useChatDetail';

/** A push message may open a conversation without saying which. */
export function ChatDetailScreen({ route }: ScreenProps<MessagingParams, 'ChatDetail'>) {
  const { groupId, studentName } = route.params ?? {};
  return groupId ? (
    <OpenConversation key={groupId} groupId={groupId} studentName={studentName} />
  ) : (
    <ConversationFrame title={studentName || 'Student'} failure={LOAD_FAILED} />
  );
}

function OpenConversation({ groupId, studentName }: { groupId: RecordId; studentName?: string }) {
  const { title, failure, reload, data, ...conversation } = useChatDetail(groupId, studentName);
  return (
    <ConversationFrame title={title} failure={failure} onRetry={reload}>
      {data ? (
        <Conversation {...conversation} messages={data.messages} words={GUARDIAN_WORDS} canSaveOpened={false} />
      ) : null}
    </ConversationFrame>
  );
}
