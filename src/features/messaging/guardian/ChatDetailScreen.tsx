import type { RecordId } from '@/core/session/types';
import type { ScreenProps } from '@/routing/defineRoutes';
import { Conversation } from '../conversation/Conversation';
import { ConversationFrame } from '../conversation/ConversationFrame';
import { GUARDIAN_WORDS } from '../conversation/conversationWords';
import { OwnSide } from '../conversation/OwnSide';
import { LOAD_FAILED } from '../conversation/useConversation';
import { useKnownParams } from '../conversation/useKnownParams';
import type { MessagingParams } from '../routes';
import { useChatDetail } from './useChatDetail';

/** A push message may open a conversation without saying which. */
export function ChatDetailScreen({ route }: ScreenProps<MessagingParams, 'ChatDetail'>) {
  const { groupId, studentName } = useKnownParams(route.params);
  return (
    <OwnSide role="guardian">
      {groupId ? (
        <OpenConversation groupId={groupId} studentName={studentName} />
      ) : (
        <ConversationFrame title={studentName || 'Student'} failure={LOAD_FAILED} />
      )}
    </OwnSide>
  );
}

function OpenConversation({ groupId, studentName }: { groupId: RecordId; studentName?: string }) {
  const { title, failure, reload, data, ...conversation } = useChatDetail(groupId, studentName);
  return (
    <ConversationFrame title={title} failure={failure} onRetry={reload}>
      {data ? (
        <Conversation
          {...conversation}
          messages={data.messages}
          words={GUARDIAN_WORDS}
          canSaveOpened={false}
          canWriteAhead={false}
        />
      ) : null}
    </ConversationFrame>
  );
}
