import { isList } from '@/core/reading/listOf';
import { field, type Reader, requiredRows, rows } from '@/core/reading/readers';

/** Some replies are the list itself, others hold it. */
export const homeworkRows =
  <Row>(read: Reader<Row>): Reader<Row[]> =>
  (sent) =>
    (isList(sent) ? rows(read) : field('homework', requiredRows(read)))(sent);
