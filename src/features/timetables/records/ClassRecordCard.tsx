import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Clock from 'lucide-react-native/icons/clock';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { inkOf, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { joinFilled } from '../shared/texts';
import type { ClassRecord } from './classRecordsService';

type ClassRecordCardProps = { record: ClassRecord; onPress: (record: ClassRecord) => void };

/** A lesson that was held. */
export const ClassRecordCard = memo(function ClassRecordCard({ record, onPress }: ClassRecordCardProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const color = record.grade_color ?? colors.textSecondary;
  return (
    <Card onPress={() => onPress(record)} style={styles.card}>
      <View style={styles.line}>
        <View style={styles.texts}>
          <AppText look="heading" style={{ color: inkOf(color, colors) }}>
            {joinFilled([record.grade, record.period], ' • ')}
          </AppText>
          <AppText look="body">{record.subject}</AppText>
        </View>
        <ChevronRight size={moderateScale(20)} color={colors.textTertiary} />
      </View>
      <View style={styles.line}>
        {record.date ? (
          <>
            <CalendarDays size={moderateScale(15)} color={color} />
            <AppText look="detail">{record.date}</AppText>
          </>
        ) : null}
        <Clock size={moderateScale(15)} color={colors.textMuted} />
        <AppText look="detail" style={styles.texts}>
          {record.time}
        </AppText>
      </View>
      {record.chapter ? <AppText look="heading">{record.chapter}</AppText> : null}
      <View style={styles.line}>
        <StatusPill label={`P ${record.present ?? '--'}`} color="#16A34A" />
        <StatusPill label={`A ${record.absent ?? '--'}`} color="#DC2626" />
        <StatusPill label={`L ${record.leave ?? '--'}`} color="#2563EB" />
      </View>
    </Card>
  );
});

const createStyles = styleFactory(() => ({
  card: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  texts: { flex: 1 },
}));
