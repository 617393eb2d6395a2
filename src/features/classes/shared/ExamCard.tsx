import FileText from 'lucide-react-native/icons/file-text';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { moderateScale, styleFactory, useTheme } from '@/theme';
import { PaleDisc } from './PaleDisc';

type ExamCardProps = {
  name?: string;
  /** Below the name; those without a text are left out. */
  details: (string | null | undefined)[];
  /** The ranks. */
  children: ReactNode;
};

const renderDetail = (detail: string | null | undefined, index: number) =>
  detail ? (
    <AppText key={index} look="detail">
      {detail}
    </AppText>
  ) : null;

/** One exam of a student's history. */
export function ExamCard({ name, details, children }: ExamCardProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <PaleDisc
        size={moderateScale(40)}
        color="#F59E0B"
        backgroundColor="#FEF3C7"
        icon={<FileText size={moderateScale(20)} color="#F59E0B" />}
      />
      <View style={styles.texts}>
        <AppText look="label">{name}</AppText>
        {details.map(renderDetail)}
      </View>
      {children}
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
}));
