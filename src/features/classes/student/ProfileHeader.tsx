import Star from 'lucide-react-native/icons/star';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { HeaderPanel } from '@/components/HeaderPanel';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, moderateScale, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { ClassCard, StudentCard } from '../classTypes';
import { BadgeRows } from '../shared/BadgeRows';
import { paleColorOf } from '../shared/classColors';
import { PaleDisc } from '../shared/PaleDisc';
import type { TeacherStudentProfile } from './studentTypes';

const AMBER = '#F59E0B';

type ProfileHeaderProps = {
  /** What was known before the profile loaded. */
  student: StudentCard;
  classData: ClassCard;
  profile?: TeacherStudentProfile;
};

/** Says who the student is, and what for the student is praised. */
export function ProfileHeader({ student, classData, profile }: ProfileHeaderProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { grade, section } = profile?.class ?? classData;
  const className = [grade, section].filter(Boolean).join(' ');
  const rollNo = profile?.roll_no || student.rollNo;
  const badges = (profile?.badges ?? []).map(({ label, color = AMBER, bg_color }) => ({
    label,
    color,
    backgroundColor: bg_color || paleColorOf(color),
    Icon: Star,
  }));
  return (
    <ScreenHeader title={t('studentProfile.title')} backgroundColor={TeacherColors.headerBackground}>
      {student.id ? (
        <HeaderPanel style={styles.panel}>
          <View style={styles.person}>
            <View>
              <PaleDisc
                size={moderateScale(60)}
                color={AMBER}
                backgroundColor="#FFFFFF"
                text={student.avatar}
                imageUrl={student.avatarUrl}
              />
              {profile?.is_class_leader ? (
                <View style={styles.leader} accessible aria-label={t('studentProfile.classLeader')}>
                  <Star size={moderateScale(12)} color="#FFFFFF" />
                </View>
              ) : null}
            </View>
            <View style={styles.texts}>
              <AppText look="heading" style={styles.name}>
                {profile?.name || student.name}
              </AppText>
              <View style={styles.facts}>
                {className ? <AppText style={styles.className}>{className}</AppText> : null}
                <AppText style={styles.fact}>
                  {t('classDetail.rollNo')}: {rollNo}
                </AppText>
              </View>
              {profile?.achiever_status ? (
                <View style={styles.achiever}>
                  <Star size={moderateScale(14)} color="#FFFFFF" />
                  <AppText style={[styles.fact, styles.achieverText]}>{profile.achiever_status}</AppText>
                </View>
              ) : null}
            </View>
          </View>
          {/* The header is as light in the dark theme. */}
          <BadgeRows badges={badges} isDark={false} />
        </HeaderPanel>
      ) : null}
    </ScreenHeader>
  );
}

const createStyles = styleFactory((colors) => ({
  panel: { gap: Spacing.sm },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  leader: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    width: moderateScale(22),
    height: moderateScale(22),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    borderWidth: 2,
    borderColor: '#FFFFFF',
    backgroundColor: '#10B981',
  },
  texts: { flex: 1, gap: Spacing.xs },
  name: { color: colors.white },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Spacing.sm, rowGap: Spacing.xs },
  achiever: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  achieverText: { flex: 1 },
  className: {
    paddingVertical: 2,
    paddingHorizontal: 10,
    overflow: 'hidden',
    borderRadius: Radius.full,
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
    color: colors.white,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(13),
  },
  fact: { color: colors.white, fontFamily: FontFamily.regular, fontSize: moderateScale(13) },
}));
