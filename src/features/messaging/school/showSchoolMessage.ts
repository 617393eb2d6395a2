import { ROLE_NAMES } from '@/core/session/roles';
import type { AppRole } from '@/core/session/types';
import type { ChatMessage } from '../chatTypes';
import { IMAGE_PLACEHOLDER } from '../conversation/messageRules';
import { firstImageUrl, type ShownMessage, showMessage } from '../conversation/shownMessage';
import type { SchoolRole } from './schoolChatTypes';

export type Viewer = { role: SchoolRole; guardianName: string; fileRoot: string };

/** Somebody without a name: a guardian has that of the conversation, a colleague is called after who is looking. */
function nameUnnamed(type: AppRole, { role, guardianName }: Viewer) {
  if (type === 'guardian') return guardianName || ROLE_NAMES.guardian;
  return ROLE_NAMES[type === 'admin' ? type : role];
}

/** A message as the school's people see it. */
export function showSchoolMessage(message: ChatMessage, viewer: Viewer): ShownMessage {
  const shown = showMessage(message, viewer.fileRoot, 'guardian', (type) => nameUnnamed(type, viewer));
  const isOnlyPicture = message.message_type === 'image' && shown.text === IMAGE_PLACEHOLDER;
  const text = isOnlyPicture ? '' : shown.text;
  return {
    ...shown,
    text,
    copyText: text || firstImageUrl(shown),
  };
}
