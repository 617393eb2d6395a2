import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import X from 'lucide-react-native/icons/x';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { IconDrawing } from '@/components/IconDrawing';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius } from '@/theme';
import { ATTENDANCE_GREEN } from '../marks';

type BulkButtonProps = { label: string; color: string; Icon: IconDrawing; onPress: () => void };

const BulkButton = ({ label, color, Icon, onPress }: BulkButtonProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.button, { backgroundColor: color }, pressed && styles.pressed]}
  >
    <Icon size={moderateScale(18)} color="#FFFFFF" />
    <AppText style={styles.label}>{label}</AppText>
  </Pressable>
);

/** Marks the whole class at once. */
export function QuickActions(props: { onMarkAllPresent: () => void; onMarkAllAbsent: () => void }) {
  const { t } = useAppTranslation();
  return (
    <View style={styles.row}>
      <BulkButton
        label={t('screens.selectAll')}
        color={ATTENDANCE_GREEN}
        Icon={CalendarCheck}
        onPress={props.onMarkAllPresent}
      />
      <BulkButton label={t('screens.deselectAll')} color="#DC2626" Icon={X} onPress={props.onMarkAllAbsent} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    padding: 8,
    borderRadius: Radius.md,
  },
  pressed: { opacity: 0.8 },
  label: { flexShrink: 1, color: '#FFFFFF', fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
});
