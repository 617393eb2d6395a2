import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { moderateScale, styleFactory, useTheme } from '@/theme';
import { paleColorOf } from '../shared/classColors';
import { PaleDisc } from '../shared/PaleDisc';

const TEAL = '#14B8A6';

type TeacherCardProps = { name: string; role: string; initials: string; photo?: string };

export function TeacherCard({ name, role, initials, photo }: TeacherCardProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <PaleDisc
        size={moderateScale(56)}
        color={TEAL}
        backgroundColor={paleColorOf(TEAL)}
        text={initials}
        imageUrl={photo}
      />
      <View style={styles.texts}>
        <AppText look="heading">{name}</AppText>
        <AppText look="body">{role}</AppText>
      </View>
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
}));
