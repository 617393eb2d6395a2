import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSheetClearance } from '@/components/BottomSheet';
import { LoadedList } from '@/components/LoadedList';
import { SectionHeader } from '@/components/SectionHeader';
import { useChildLoad } from '@/core/account/useChildLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import type { ReportTerm } from '../reportCardTypes';
import { ReportItemCard } from '../shared/ReportItemCard';
import { ReportScreen } from '../shared/ReportScreen';
import { GUARDIAN_HEADER_COLOR } from './GuardianTermReport';
import { guardianReportCardService } from './guardianReportCardService';
import { ReportTypeList } from './ReportTypeList';

const TERM_COLORS = ['#F97316', '#8B5CF6', '#3B82F6', '#14B8A6', '#22C55E', '#EC4899'];

const useChildHome = () =>
  useChildLoad({ subject: 'home' }, (child) => guardianReportCardService.getReportCardHome(child.id));

type GuardianTermsProps = {
  title: string;
  subtitle: string;
  load: ReturnType<typeof useChildHome>;
  onTermPress: (term: ReportTerm) => void;
  /** Under a term's card. */
  renderBelow?: (term: ReportTerm) => ReactNode;
};

/** The terms for which the school has reports of the chosen child. */
function GuardianTerms({ title, subtitle, load, onTermPress, renderBelow }: GuardianTermsProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const paddingBottom = useSheetClearance();
  return (
    <ReportScreen title={title} subtitle={load.child?.name} color={GUARDIAN_HEADER_COLOR}>
      <LoadedList
        load={load}
        data={load.data?.terms}
        ListHeaderComponent={<SectionHeader title={t('reportCard.selectTerm')} />}
        ListHeaderComponentStyle={styles.header}
        renderItem={({ item, index }) => (
          <View>
            <ReportItemCard
              badge={item.label}
              title={item.label}
              subtitle={subtitle}
              color={TERM_COLORS[index % TERM_COLORS.length] ?? ''}
              onPress={() => onTermPress(item)}
            />
            {renderBelow?.(item)}
          </View>
        )}
        emptyText={t('reportCard.guardianNoTerms')}
        failedText={t('reportCard.guardianHomeLoadError')}
        contentContainerStyle={{ paddingBottom }}
        color={colors.listIconTeal}
      />
    </ReportScreen>
  );
}

// The title has its own room below it.
const styles = StyleSheet.create({ header: { marginBottom: 0 } });

/** A guardian opens a term, then one of its reports. */
export function GuardianReportCardScreen() {
  const { t } = useAppTranslation();
  const load = useChildHome();
  const childId = load.child?.id;
  const [open, setOpen] = useState<{ term: unknown; childId: unknown }>();
  const isOpen = ({ id }: ReportTerm) => open?.term === id && open.childId === childId;
  return (
    <GuardianTerms
      title={t('studentReportCard.title')}
      subtitle={t('reportCard.tapToChooseReportType')}
      load={load}
      onTermPress={(term) => setOpen(isOpen(term) ? undefined : { term: term.id, childId })}
      renderBelow={(term) =>
        isOpen(term) ? <ReportTypeList term={term} types={load.data?.report_types ?? []} /> : null
      }
    />
  );
}

export function GuardianExamReportTermsScreen() {
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  return (
    <GuardianTerms
      title={t('reportCard.examReport')}
      subtitle={t('reportCard.examReport')}
      load={useChildHome()}
      onTermPress={({ id, label }) => navigation.navigate('GuardianExamReportDetail', { termId: id, termLabel: label })}
    />
  );
}

export function GuardianBehaviourReportTermsScreen() {
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  return (
    <GuardianTerms
      title={t('reportCard.behaviourReport')}
      subtitle={t('reportCard.behaviourReport')}
      load={useChildHome()}
      onTermPress={({ id, label }) =>
        navigation.navigate('GuardianBehaviourReportDetail', { termId: id, termLabel: label })
      }
    />
  );
}
