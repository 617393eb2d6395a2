import { dataOf, isList, listOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { toSubjectItems } from './subjectItems';
import { subjectService } from './subjectService';

/** Nothing when the answer holds no list. */
async function getSubjectItems() {
  const data = await dataOf(subjectService.getSubjects());
  // Some servers send the list itself.
  const subjects = Array.isArray(data) ? data : data.subjects;
  return isList(subjects) ? toSubjectItems(listOf(subjects)) : null;
}

export const useSubjectsScreen = () => useKeyedLoad('subjects', getSubjectItems);
