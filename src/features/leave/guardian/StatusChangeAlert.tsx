import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { TapShield } from '@/components/TapShield';
import { inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { GuardianLeaveRequest, GuardianLeaveType } from './guardianLeave';
import { GUARDIAN_LEAVE_STATUSES } from './guardianLeaveStatuses';
import { formatEnglishRange } from './leaveDates';

const LOOKS = {
  Approved: {
    color: 'present',
    background: 'presentBg',
    title: 'ခွင့် ခွင့်ပြုပြီး',
    message: 'သင့်ခွင့်လျှောက်လွှာကို ခွင့်ပြုပြီးပါပြီ',
  },
  Rejected: {
    color: 'absent',
    background: 'absentBg',
    title: 'ခွင့် ငြင်းပယ်ပြီး',
    message: 'သင့်ခွင့်လျှောက်လွှာကို ငြင်းပယ်ပြီးပါပြီ',
  },
} as const;

const TYPES: Record<GuardianLeaveType, string> = {
  Medical: 'ဆေးခွင့်',
  Personal: 'ကိုယ်ရေးကိုယ်တာ',
  Emergency: 'အရေးပေါ်',
  Other: 'အခြား',
};

type StatusChangeAlertProps = { request: GuardianLeaveRequest; studentName: string; onDismiss: () => void };

/** Tells how the school has decided on a request. Its texts are in Myanmar in every language. */
export function StatusChangeAlert({ request, studentName, onDismiss }: StatusChangeAlertProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const status = request.status === 'Approved' ? 'Approved' : 'Rejected';
  const { title, message, ...look } = LOOKS[status];
  const { Icon } = GUARDIAN_LEAVE_STATUSES[status];
  const color = colors[look.color];

  const facts = [
    ['ကျောင်းသား', studentName],
    ['အမျိုးအစား', TYPES[request.leaveType]],
    ['ရက်စွဲများ', formatEnglishRange(request.startDate, request.endDate)],
    ['အကြောင်းပြချက်', request.reason],
  ].filter(([, value]) => value);
  return (
    <Card style={[styles.card, { borderColor: color, backgroundColor: colors[look.background] }]}>
      <View style={styles.top}>
        <View style={[styles.sign, { backgroundColor: `${color}4D` }]}>
          <Icon size={moderateScale(22)} color={inkOf(color, colors)} />
        </View>
        <View style={styles.texts}>
          <AppText look="heading" style={{ color: inkOf(color, colors) }}>
            {title}
          </AppText>
          <AppText look="body">{message}</AppText>
        </View>
      </View>
      <Card style={styles.facts}>
        {facts.map(([label, value]) => (
          <View key={label} style={styles.fact} accessible>
            <AppText look="detail" style={styles.label}>
              {label}
            </AppText>
            <AppText look="label" numberOfLines={2} style={styles.value}>
              {value}
            </AppText>
          </View>
        ))}
      </Card>
      <Button variant="outlined" color={color} label="ပိတ်ရန်" onPress={onDismiss} style={styles.close} />
      <TapShield />
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  sign: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
  },
  texts: { flex: 1, gap: Spacing.xs },
  facts: { gap: Spacing.sm, padding: 12 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  label: { width: '38%' },
  value: { flex: 1, textAlign: 'right' },
  close: { alignSelf: 'flex-end' },
}));
