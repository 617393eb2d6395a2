import { useCallback, useState } from 'react';
import { SaveButton } from '@/components/SaveButton';
import { getUserData } from '@/core/account/session';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { ownedStore } from '@/core/session/ownedStore';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { classService } from '@/features/classes/classService';
import type { ClassSummary } from '@/features/classes/classTypes';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { limitPercentage } from '../shared/gradeScale';
import { Loaded } from '../shared/Loaded';
import { ownClassesOf } from '../shared/ownClasses';
import { PercentageForm } from '../shared/PercentageForm';
import { ReportScreen } from '../shared/ReportScreen';
import { ClassChoice } from './ClassChoice';

const TEAL = '#14B8A6';

const SECTIONS = [
  ['followingRules', 'takingCareOfProperty', 'showingRespect', 'avoidingConflicts', 'treatingOtherKindly'],
  ['payingAttention', 'activelyParticipating', 'notDistracting', 'takingPartInProjects', 'participatingInEvents'],
  ['submittingHomework', 'completingNeatly', 'completingAllActivities'],
];
const ITEMS = SECTIONS.flat();

/** By the item's name. */
type Percentages = Record<string, string>;

/** Stands for the class as long as none is chosen. */
const NO_CLASS = '';

async function getOwnClasses() {
  const [user, { classes }] = await Promise.all([getUserData(), classService.getClasses()]);
  return ownClassesOf(classes, user);
}

/** A teacher's own notes on how a class behaves. They stay on the phone. */
export function ClassDisciplineScreen() {
  const { t } = useAppTranslation();
  const load = useKeyedLoad('classes', getOwnClasses);
  const { isLoading: isSaving, send } = useSending();
  const [chosen, setChosen] = useState<ClassSummary>();
  const classId = chosen?.id ?? NO_CLASS;
  const savedKey = `classDiscipline:${classId}`;
  const saved = useKeyedLoad(savedKey, () => ownedStore.read<Percentages>(savedKey).catch(() => null));
  const [typed, changeTyped] = useDraft<Record<RecordId, Percentages>>('classDiscipline', {});
  const percentages = { ...saved.data, ...typed[classId] };

  const choose = (schoolClass: ClassSummary) => {
    // What was typed before any class was chosen is meant for this one.
    changeTyped(({ [NO_CLASS]: early, ...last }) => ({
      ...last,
      [schoolClass.id]: { ...last[schoolClass.id], ...early },
    }));
    setChosen(schoolClass);
  };
  const save = () =>
    send(async () => {
      if (!chosen) return showAlert(t('common.error'), t('academicReport.selectClass'));
      try {
        await ownedStore.write(savedKey, percentages);
        saved.change(() => percentages);
        changeTyped(({ [classId]: _, ...others }) => others);
        showAlert(t('common.success'), t('academicReport.savedOnPhone'));
      } catch (error) {
        showAlert(t('common.error'), String(error));
      }
    });
  const change = useCallback(
    (id: RecordId, text: string) =>
      changeTyped((last) => ({ ...last, [classId]: { ...last[classId], [id]: limitPercentage(text) } })),
    [classId, changeTyped],
  );
  return (
    <ReportScreen title={t('academicReport.myClassReport')}>
      <Loaded load={load} color={TEAL}>
        {(classes) => (
          <>
            <ClassChoice classes={classes} chosen={chosen} onChosen={choose} />
            <PercentageForm
              color={TEAL}
              placeholder={t('academicReport.enterPercentage')}
              columnTitle={t('academicReport.percentage')}
              sections={SECTIONS.map((items, index) => ({
                title: t(`academicReport.disciplineSection${index + 1}Title`),
                items: items.map((id) => ({ id, label: t(`academicReport.${id}`), text: percentages[id] ?? '' })),
              }))}
              onChange={change}
            />
            <SaveButton
              label={t('academicReport.saveReport')}
              color={TEAL}
              loading={isSaving}
              disabled={!ITEMS.every((id) => percentages[id])}
              onPress={save}
            />
          </>
        )}
      </Loaded>
    </ReportScreen>
  );
}
