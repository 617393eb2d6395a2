import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { fittingLine } from '@/platform/fittingLine';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { ACCENT } from '../accent';

export type PaymentTab = 'payment' | 'methods';

const TABS = [
  { id: 'payment', labelKey: 'payment.makePayment' },
  { id: 'methods', labelKey: 'payment.methods' },
] as const;

type PaymentTabsProps = { activeTab: PaymentTab; onTabPress: (tab: PaymentTab) => void };

export function PaymentTabs({ activeTab, onTabPress }: PaymentTabsProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View role="tablist" style={styles.row}>
      {TABS.map(({ id, labelKey }) => {
        const isActive = id === activeTab;
        return (
          <Touchable
            key={id}
            role="tab"
            aria-label={t(labelKey)}
            aria-selected={isActive}
            onPress={() => onTabPress(id)}
            style={styles.tab}
          >
            <AppText {...fittingLine} style={[styles.label, isActive && styles.activeLabel]}>
              {t(labelKey)}
            </AppText>
            <View style={[styles.bar, isActive && styles.activeBar]} />
          </Touchable>
        );
      })}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.surface,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: moderateScale(48), paddingHorizontal: 8 },
  label: { color: colors.textSecondary, fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.base) },
  activeLabel: { color: inkOf(ACCENT, colors), fontFamily: FontFamily.bold, fontWeight: '700' },
  bar: { position: 'absolute', bottom: 0, width: 48, height: 3, borderRadius: Radius.full },
  activeBar: { backgroundColor: ACCENT },
}));
