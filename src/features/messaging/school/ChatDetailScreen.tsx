import type { ScreenProps } from '@/routing/defineRoutes';
import { Conversation } from '../conversation/Conversation';
import { ConversationFrame } from '../conversation/ConversationFrame';
import { schoolWords } from '../conversation/conversationWords';
import { OwnSide } from '../conversation/OwnSide';
import { LOAD_FAILED } from '../conversation/useConversation';
import { useKnownParams } from '../conversation/useKnownParams';
import type { ConversationParams, MessagingParams } from '../routes';
import type { ChatAddress } from './schoolChatAPI';
import { SCHOOL_CHATS, type SchoolChat } from './schoolChats';
import { addressOf, useChatDetail } from './useChatDetail';

/** A push message may open a conversation without saying which. */
function ChatDetailScreen({ chat, ...route }: { chat: SchoolChat; params?: ConversationParams }) {
  const params = useKnownParams(route.params);
  const address = addressOf(chat, params);
  return address ? (
    <OpenConversation chat={chat} params={params} address={address} />
  ) : (
    <ConversationFrame title={params.studentName || 'Student'} failure={LOAD_FAILED} />
  );
}

type OpenConversationProps = { chat: SchoolChat; params: ConversationParams; address: ChatAddress };

function OpenConversation({ chat, params, address }: OpenConversationProps) {
  const { title, guardianName, failure, reload, data, ...conversation } = useChatDetail(chat, address, params);
  return (
    <ConversationFrame title={title} subtitle={`Guardian: ${guardianName}`} failure={failure} onRetry={reload}>
      {data ? (
        <Conversation
          {...conversation}
          messages={data.messages}
          words={schoolWords(chat.section)}
          canSaveOpened
          canWriteAhead
        />
      ) : null}
    </ConversationFrame>
  );
}

export const TeacherChatDetailScreen = ({ route }: ScreenProps<MessagingParams, 'TeacherChatDetail'>) => (
  <OwnSide role="teacher">
    <ChatDetailScreen chat={SCHOOL_CHATS.teacher} params={route.params} />
  </OwnSide>
);
export const AdminChatDetailScreen = ({ route }: ScreenProps<MessagingParams, 'AdminChatDetail'>) => (
  <ChatDetailScreen chat={SCHOOL_CHATS.admin} params={route.params} />
);
export const StaffChatDetailScreen = ({ route }: ScreenProps<MessagingParams, 'StaffChatDetail'>) => (
  <ChatDetailScreen chat={SCHOOL_CHATS.staff} params={route.params} />
);
