import { AttachmentViewerModal } from '@/components/attachments/AttachmentViewerModal';
import { LoadedList } from '@/components/LoadedList';
import { PillTabs } from '@/components/PillTabs';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FeeCounts } from './FeeCounts';
import { calculateTabCounts, TAB_NAMES } from './feeTabs';
import { PaymentList } from './PaymentList';
import { UnpaidList } from './UnpaidList';
import { useSchoolFeesScreen } from './useSchoolFeesScreen';

/** What is due for the chosen child, and what became of the payments. */
export function SchoolFeesScreen() {
  const { t } = useAppTranslation();
  const { load, childName, failedText, activeTab, setActiveTab, payNow, receiptUrl, viewReceipt, closeReceipt } =
    useSchoolFeesScreen();

  const renderFees = () => {
    if (!load.data) {
      return <LoadedList load={load} renderItem={null} loadingText={t('fees.loading')} failedText={failedText} />;
    }
    const { invoices, payments } = load.data;
    return (
      <>
        <FeeCounts counts={calculateTabCounts(invoices, payments)} />
        <PillTabs
          tabs={TAB_NAMES.map((id) => ({ id, label: t(`fees.${id}`) }))}
          activeTab={activeTab}
          onTabPress={setActiveTab}
        />
        {activeTab === 'unpaid' ? (
          <UnpaidList load={load} invoices={invoices} onPayNow={payNow} />
        ) : (
          <PaymentList key={activeTab} load={load} tab={activeTab} payments={payments} onViewReceipt={viewReceipt} />
        )}
      </>
    );
  };
  return (
    <Screen>
      <ScreenHeader title={t('fees.title')} subtitle={childName} />
      {renderFees()}
      <AttachmentViewerModal visible={receiptUrl !== undefined} imageUrl={receiptUrl} onClose={closeReceipt} />
    </Screen>
  );
}
