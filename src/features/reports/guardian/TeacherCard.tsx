import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { IconDrawing } from '@/components/IconDrawing';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { tintOf } from '../shared/accents';

type TeacherCardProps = { Icon: IconDrawing; color: string; date?: string; title?: string; children?: ReactNode };

/** Something that a teacher has written. */
export function TeacherCard({ Icon, color, date, title, children }: TeacherCardProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <View style={[styles.icon, { backgroundColor: tintOf(color, '22') }]}>
          <Icon size={moderateScale(20)} color={color} />
        </View>
        <StatusPill
          label={t('guardianAcademicReport.fromTeacher')}
          color={tintOf(color)}
          backgroundColor={tintOf(color, '18')}
        />
        {date ? (
          <AppText look="detail" style={styles.date}>
            {date}
          </AppText>
        ) : null}
      </View>
      {title ? <AppText look="heading">{title}</AppText> : null}
      {children}
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: {
    width: moderateScale(36),
    height: moderateScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
  },
  date: { flex: 1, textAlign: 'right' },
}));
