import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { SectionHeader } from '@/components/SectionHeader';
import { moderateScale } from '@/theme';
import { type ReportItem, ReportItemCard } from './ReportItemCard';

type ReportItemSectionProps = {
  title: string;
  indicatorColor?: string;
  emptyText?: string;
  items: ReportItem[];
};

/** A titled list of what a report can be opened for. */
export const ReportItemSection = ({ title, indicatorColor, emptyText, items }: ReportItemSectionProps) => (
  <View style={styles.section}>
    <SectionHeader title={title} indicatorColor={indicatorColor} />
    <View style={styles.items}>
      {items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two records may look the same, and none of them moves.
        <ReportItemCard key={index} {...item} />
      ))}
      {items.length === 0 && emptyText ? (
        <Card>
          <AppText look="body">{emptyText}</AppText>
        </Card>
      ) : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  section: { marginBottom: moderateScale(8) },
  items: { gap: moderateScale(10) },
});
