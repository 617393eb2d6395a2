import { useState } from 'react';
import { useDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { DRAFT_KEY, type DraftProblems, EMPTY_DRAFT, type FormDraft, findProblems } from './homeworkDraft';

/** What a teacher has entered of a new homework, and what was wrong with it when it was last checked. */
export function useHomeworkForm() {
  const { t } = useAppTranslation();
  const [draft, setDraft] = useDraft(DRAFT_KEY, EMPTY_DRAFT);
  const [problems, setProblems] = useState<DraftProblems>({});
  return {
    draft,
    /** Once it was sent or thrown away. What was entered of another one since then stays. */
    forget: () => setDraft((last) => (last === draft ? EMPTY_DRAFT : last)),
    problems,
    change(fields: Partial<FormDraft>) {
      setDraft((last) => ({ begunAt: Date.now(), ...last, ...fields }));
      setProblems((last) => Object.fromEntries(Object.entries(last).filter(([field]) => !(field in fields))));
    },
    changeAttachments: (update: (files: FormDraft['attachments']) => FormDraft['attachments']) =>
      setDraft((last) => ({ ...last, attachments: update(last.attachments) })),
    /** Whether all is right; what is not stands under its field from then on. */
    check(): boolean {
      const found = findProblems(draft, t);
      setProblems(found);
      return Object.keys(found).length === 0;
    },
  };
}

export type HomeworkFormState = ReturnType<typeof useHomeworkForm>;
