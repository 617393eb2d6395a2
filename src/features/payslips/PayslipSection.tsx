import { FactsSection } from '@/components/FactsSection';
import { useAppTranslation } from '@/i18n/useAppTranslation';

type PayslipRow = { labelKey: string; value: string; color?: string };

/** A part of a payslip: what each figure is called, and the figure. */
export function PayslipSection({ titleKey, rows }: { titleKey?: string; rows: PayslipRow[] }) {
  const { t } = useAppTranslation();
  const facts = rows.map(({ labelKey, ...fact }) => ({ ...fact, label: `${t(labelKey)}:` }));
  return <FactsSection title={titleKey && t(titleKey)} facts={facts} />;
}
