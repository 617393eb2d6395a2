import { useState } from 'react';
import { useArePicturesComing } from '@/components/attachments/usePicturePicking';
import { useDraft } from '@/core/session/useDraft';
import { useToday } from '@/dates/useToday';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { type DraftProblems, type FormDraft, findProblems, whatHolds } from './homeworkDraft';

type Lists = Pick<Parameters<typeof whatHolds>[1], 'subjects' | 'classes'>;

/** What a teacher has entered of a new homework, and what was wrong with it when it was last checked. */
export function useHomeworkForm(draftKey: string, empty: FormDraft, lists: Lists) {
  const { t } = useAppTranslation();
  const [kept, setDraft, forget] = useDraft(draftKey, empty);
  const draft = whatHolds(kept, { today: useToday(), ...lists });
  const [problems, setProblems] = useState<DraftProblems>({});
  return {
    draftKey,
    draft,
    arePicturesComing: useArePicturesComing(draftKey),
    /** Once it was sent or thrown away. */
    forget,
    problems,
    change(fields: Partial<FormDraft>) {
      setDraft((last) => ({ begunAt: Date.now(), ...last, ...fields }));
      setProblems((last) => Object.fromEntries(Object.entries(last).filter(([field]) => !(field in fields))));
    },
    changeAttachments: (update: (files: FormDraft['attachments']) => FormDraft['attachments']) =>
      setDraft((last) => ({ ...last, attachments: update(last.attachments) })),
    /** Gives what is wrong, which stands under its field from then on. */
    check() {
      const found = findProblems(draft, t);
      setProblems(found);
      return found;
    },
  };
}

export type HomeworkFormState = ReturnType<typeof useHomeworkForm>;
