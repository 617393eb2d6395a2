import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, styleFactory, useTheme } from '@/theme';
import { paleColorOf } from '../shared/classColors';
import { PaleDisc } from '../shared/PaleDisc';
import type { GuardianClassTeacher } from './classAPI';
import { initialsOf } from './classInfo';

const TEAL = '#14B8A6';

type ClassTeacherCardProps = {
  teacher: GuardianClassTeacher;
  /** Comes before the pictures of the teacher's own record. */
  photo?: string;
};

export function ClassTeacherCard({ teacher, photo }: ClassTeacherCardProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <PaleDisc
        size={moderateScale(56)}
        color={TEAL}
        backgroundColor={paleColorOf(TEAL)}
        text={initialsOf(teacher.name)}
        imageUrl={photo || teacher.photo_url || teacher.photo}
      />
      <View style={styles.texts}>
        <AppText look="heading">{teacher.name}</AppText>
        <AppText look="body">{teacher.role || t('classInfo.classTeacher')}</AppText>
      </View>
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
}));
