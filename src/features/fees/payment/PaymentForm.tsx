import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useFieldInSight } from '@/components/useFieldInSight';
import { closingKeyboardOnDrag, useKeyboardHeight } from '@/platform/keyboard';
import { Spacing, styleFactory, useTheme } from '@/theme';
import type { PaymentMethod } from '../feeTypes';
import { ChildCard } from './ChildCard';
import { HowToPayCard } from './HowToPayCard';
import { LastUsedMethodCard } from './LastUsedMethodCard';
import { MethodList } from './MethodList';
import { PaymentSummaryCard } from './PaymentSummaryCard';
import { type PaymentTab, PaymentTabs } from './PaymentTabs';
import { PaymentTypeCard } from './PaymentTypeCard';
import { PayNowBar } from './PayNowBar';
import { ReceiptCard } from './ReceiptCard';
import { ReferenceNumberCard } from './ReferenceNumberCard';
import { referenceNumberOf } from './referenceNumber';
import { type PaymentFormProps, usePayment } from './usePayment';

/** Time to see that the number was copied. */
const RETURN_MS = 500;

export function PaymentForm(props: PaymentFormProps) {
  const styles = createStyles(useTheme().colors);
  const payment = usePayment(props);
  const { child, accounts } = props;
  const { method, receipt } = payment;
  const [tab, setTab] = useState<PaymentTab>('payment');
  const keyboardHeight = useKeyboardHeight();
  const scroll = useRef<ScrollView>(null);
  const placeAmount = useFieldInSight(scroll);

  const returning = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(returning.current), []);
  const chooseMethod = (chosen: PaymentMethod) => {
    payment.copyAccountNumber(chosen, 'Account');
    clearTimeout(returning.current);
    returning.current = setTimeout(() => setTab('payment'), RETURN_MS);
  };

  return (
    <View style={[styles.page, { paddingBottom: keyboardHeight }]}>
      <PaymentTabs activeTab={tab} onTabPress={setTab} />
      <ScrollView
        key={tab}
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        {...closingKeyboardOnDrag}
      >
        {tab === 'methods' ? (
          <MethodList methods={accounts.methods} chosen={method} onCopy={chooseMethod} />
        ) : (
          <View style={styles.cards}>
            <ChildCard child={child} />
            {method ? (
              <LastUsedMethodCard
                method={method}
                lastUsedDate={payment.lastUsedDate}
                onCopy={() => payment.copyAccountNumber(method, 'Account number')}
                onDetailsPress={() => setTab('methods')}
              />
            ) : null}
            <PaymentTypeCard type={payment.type} isOverdue={payment.isOverdue} onChoose={payment.choosePaymentType} />
            <PaymentSummaryCard
              type={payment.type}
              lines={payment.lines}
              totals={payment.totals}
              dueChange={payment.dueChange}
              onMonthsChosen={payment.chooseMonths}
              onAmountChange={payment.changeAmount}
              placeAmount={placeAmount}
            />
            <ReferenceNumberCard number={referenceNumberOf(child, payment.lines, payment.openedAt)} />
            <ReceiptCard receipt={receipt} isComing={payment.isReceiptComing} onPick={payment.askForReceipt} />
            <HowToPayCard />
          </View>
        )}
      </ScrollView>
      {tab === 'payment' && keyboardHeight === 0 ? (
        <PayNowBar
          total={payment.totals.total}
          isBusy={payment.isSending || payment.isReceiptComing}
          disabled={!payment.canPay}
          onPress={payment.askToPay}
        />
      ) : null}
    </View>
  );
}

const createStyles = styleFactory(() => ({
  page: { flex: 1 },
  // The last card can be scrolled well clear of the bar.
  content: { padding: Spacing.md, paddingBottom: 100 },
  cards: { gap: 12 },
}));
