import AlarmClock from 'lucide-react-native/icons/alarm-clock';
import BookOpen from 'lucide-react-native/icons/book-open';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Megaphone from 'lucide-react-native/icons/megaphone';
import NotebookPen from 'lucide-react-native/icons/notebook-pen';
import PartyPopper from 'lucide-react-native/icons/party-popper';
import Pin from 'lucide-react-native/icons/pin';
import TreePalm from 'lucide-react-native/icons/tree-palm';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import Users from 'lucide-react-native/icons/users';
import Wallet from 'lucide-react-native/icons/wallet';
import type { IconDrawing } from '@/components/IconDrawing';
import { capitalize } from './announcementRecords';

type Category = { color: string; Icon: IconDrawing };

const GENERAL: Category = { color: '#0EA5E9', Icon: Megaphone };

/** What guardians see of an announcement's or an event's category. */
const CATEGORIES = new Map<string, Category>([
  ['all', { color: '#3B82F6', Icon: ClipboardList }],
  ['holiday', { color: '#3B82F6', Icon: TreePalm }],
  ['meeting', { color: '#8B5CF6', Icon: Users }],
  ['academic', { color: '#10B981', Icon: BookOpen }],
  ['finance', { color: '#F59E0B', Icon: Wallet }],
  ['general', GENERAL],
  ['event', { color: '#EC4899', Icon: PartyPopper }],
  ['urgent', { color: '#EF4444', Icon: TriangleAlert }],
  ['exam', { color: '#F43F5E', Icon: NotebookPen }],
  ['deadline', { color: '#F43F5E', Icon: AlarmClock }],
  ['others', { color: '#6366F1', Icon: Pin }],
]);

/** An unknown category counts as a general one. The label is English in every language. */
export function getCategoryConfig(name: string): Category & { label: string } {
  const category = CATEGORIES.get(name);
  return { ...(category ?? GENERAL), label: capitalize(category ? name : 'general') };
}

/** In the month an unknown category stands out from the general ones. */
export const getCategoryDotColor = (name: string) => CATEGORIES.get(name)?.color ?? '#6B7280';
