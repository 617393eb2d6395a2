import Star from 'lucide-react-native/icons/star';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { attendanceColor, LIST_SCALE } from '../shared/attendanceColors';
import { PaleDisc } from '../shared/PaleDisc';
import { toAvatar } from '../shared/toAvatar';
import type { StudentRow } from './classRows';

const LEADER_COLOR = '#F59E0B';

type StudentRowCardProps = {
  student: StudentRow;
  /** Colour of the class. */
  color: string;
  paleColor: string;
  /** Without it the card opens nothing, and says less. */
  onPress?: (student: StudentRow) => void;
};

/** One student of a class, with a star for its leader. */
export const StudentRowCard = memo(function StudentRowCard(props: StudentRowCardProps) {
  const { student, color, paleColor, onPress } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { name, gender, attendance_percentage: attendance, isLeader } = student;
  const { avatar, avatarUrl } = toAvatar(student.avatar, name);
  const rollNo = `${t('classDetail.rollNo')}: ${student.roll_no}`;
  const attendanceInk = inkOf(onPress ? attendanceColor(attendance, LIST_SCALE) : color, colors);
  return (
    <Card onPress={onPress && (() => onPress(student))} style={[styles.card, isLeader && styles.leader]}>
      <View>
        <PaleDisc
          size={moderateScale(48)}
          color={color}
          backgroundColor={paleColor}
          text={avatar}
          imageUrl={avatarUrl}
        />
        {isLeader ? (
          // Those who listen would hear of it twice where the tag says so.
          <View style={styles.star} aria-hidden={!!onPress} accessible aria-label={t('classDetail.classLeader')}>
            <Star size={moderateScale(12)} color={LEADER_COLOR} />
          </View>
        ) : null}
      </View>
      <View style={styles.texts}>
        <AppText look="label">{name}</AppText>
        <AppText look="detail">{onPress && gender ? `${rollNo} • ${gender}` : rollNo}</AppText>
        {onPress && isLeader ? (
          <StatusPill label={t('classDetail.classLeader')} color={LEADER_COLOR} style={styles.tag} />
        ) : null}
      </View>
      <AppText
        look="heading"
        aria-label={`${t('home.attendance')}: ${attendance ?? '--'}%`}
        style={{ color: attendanceInk }}
      >
        {attendance ?? '--'}%
      </AppText>
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  leader: { borderWidth: 2, borderColor: LEADER_COLOR },
  star: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    width: moderateScale(20),
    height: moderateScale(20),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: '#FFFFFF',
  },
  texts: { flex: 1, gap: 2 },
  tag: { alignSelf: 'flex-start', marginTop: 2 },
}));
