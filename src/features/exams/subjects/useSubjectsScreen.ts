import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { toSubjectItems } from './subjectItems';
import { subjectService } from './subjectService';

async function getSubjectItems() {
  const subjects = await subjectService.getSubjects();
  return subjects && toSubjectItems(subjects);
}

export const useSubjectsScreen = () => useKeyedLoad('subjects', getSubjectItems, { givesOnlyNewest: true });
