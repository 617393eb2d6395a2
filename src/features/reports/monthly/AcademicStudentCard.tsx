import Star from 'lucide-react-native/icons/star';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { isPicture } from '@/components/fullUrl';
import { NetworkPicture } from '@/components/NetworkPicture';
import { StatusPill } from '@/components/StatusPill';
import { attendanceColor, LIST_SCALE } from '@/features/classes/shared/attendanceColors';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { AcademicReportStudent } from '../academicReportTypes';
import { tintOf } from '../shared/accents';
import { studentFacts } from '../shared/studentFacts';

const AMBER = '#F59E0B';

type AcademicStudentCardProps = {
  student: AcademicReportStudent;
  isLeader: boolean;
  color: string;
  onPress: (student: AcademicReportStudent) => void;
};

export const AcademicStudentCard = memo(function AcademicStudentCard(props: AcademicStudentCardProps) {
  const { student, isLeader, color, onPress } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { name, avatar, attendance_percentage: attendance } = student;
  const facts = studentFacts(student.roll_no, student.gender, t);
  const attendanceLabel = t('academicStudentList.attendance', 'Attendance');
  const attended = attendance === undefined ? '-' : `${attendance}%`;
  const leaderLabel = isLeader && t('classDetail.classLeader');
  return (
    <Card
      aria-label={name}
      accessibilityHint={[facts, `${attendanceLabel} ${attended}`, leaderLabel].filter(Boolean).join(', ')}
      onPress={() => onPress(student)}
      style={[styles.card, isLeader && styles.leader]}
    >
      <View>
        <View style={[styles.avatar, { backgroundColor: tintOf(color, '22') }]}>
          <NetworkPicture url={isPicture(avatar) ? avatar : null}>
            <AppText style={[styles.letters, { color: inkOf(color, colors) }]}>
              {isPicture(avatar) || !avatar ? name.slice(0, 1) : avatar}
            </AppText>
          </NetworkPicture>
        </View>
        {isLeader ? (
          <View style={styles.star}>
            <Star size={moderateScale(12)} color={AMBER} />
          </View>
        ) : null}
      </View>
      <View style={styles.texts}>
        <AppText look="label">{name}</AppText>
        <AppText look="detail">{facts}</AppText>
        {leaderLabel ? <StatusPill label={leaderLabel} color={AMBER} style={styles.tag} /> : null}
      </View>
      <View style={styles.attendance}>
        <AppText look="detail">{attendanceLabel}</AppText>
        <AppText look="heading" style={{ color: inkOf(attendanceColor(attendance, LIST_SCALE), colors) }}>
          {attended}
        </AppText>
      </View>
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  leader: { borderWidth: 2, borderColor: AMBER },
  avatar: {
    width: moderateScale(46),
    height: moderateScale(46),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.full,
  },
  letters: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
  star: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    padding: 3,
    borderRadius: Radius.full,
    backgroundColor: colors.white,
  },
  texts: { flex: 1, gap: 2 },
  tag: { alignSelf: 'flex-start', marginTop: 2 },
  attendance: { alignItems: 'flex-end', gap: 2 },
}));
