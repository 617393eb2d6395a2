import Bell from 'lucide-react-native/icons/bell';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import Check from 'lucide-react-native/icons/check';
import type { IconDrawing } from '@/components/IconDrawing';
import type { ThemeColors } from '@/theme';
import type { PortalLook } from './portalKinds';

type Look = { Icon: IconDrawing; color: string; lightDisc: string; darkDisc: string };

const LOOKS: Record<Exclude<PortalLook, 'system'>, Look> = {
  switch_request: { Icon: Bell, color: '#F59E0B', lightDisc: '#FEF3C7', darkDisc: '#3D3520' },
  announcement: { Icon: Bell, color: '#3B82F6', lightDisc: '#DBEAFE', darkDisc: '#1E3A5F' },
  exam: { Icon: Bell, color: '#EF4444', lightDisc: '#FEE2E2', darkDisc: '#4D1F1F' },
  leave: { Icon: CalendarCheck, color: '#22C55E', lightDisc: '#E8F5E9', darkDisc: '#1B3D1B' },
  attendance: { Icon: Check, color: '#8B5CF6', lightDisc: '#EDE9FE', darkDisc: '#2D1F4D' },
  daily_report: { Icon: Bell, color: '#0EA5E9', lightDisc: '#E0F2FE', darkDisc: '#1E3A5F' },
};

export function getNotificationIcon(look: PortalLook, colors: ThemeColors) {
  if (look === 'system') return { Icon: Bell, color: colors.textSecondary, discColor: colors.border };
  const { Icon, color, lightDisc, darkDisc } = LOOKS[look];
  return { Icon, color, discColor: colors.isDark ? darkDisc : lightDisc };
}
