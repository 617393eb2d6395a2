import { memo } from 'react';
import { DirectoryCard } from './DirectoryCard';
import type { SchoolSummary } from './directoryTypes';
import { listNameOf } from './schoolTexts';

type SchoolCardProps = { school: SchoolSummary; onChosen: (school: SchoolSummary) => void };

/** A school in a list. */
export const SchoolCard = memo(({ school, onChosen }: SchoolCardProps) => (
  <DirectoryCard title={listNameOf(school)} badge={school.type} onPress={() => onChosen(school)} />
));
