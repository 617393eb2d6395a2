import type { Sent } from '../src/core/reading/readers';
import type { PublicSchool } from '../src/features/directory/directoryTypes';
import type { SchoolFrame } from './frame';
import { photoUrl } from './storage';

const REGIONS = [
  { id: 1, name: 'Yangon', code: 'YGN' },
  { id: 2, name: 'Mandalay', code: 'MDY' },
  { id: 3, name: 'Nay Pyi Taw', code: 'NPT' },
  { id: 4, name: 'Shan', code: 'SHN' },
];
const CATEGORIES = [{ code: 'GOV' }, { code: 'IS' }];

const TOWNSHIPS: Record<string, string[]> = {
  Yangon: ['Bahan', 'Hlaing', 'Kamayut', 'Tamwe', 'Insein', 'Dagon', 'Sanchaung', 'Yankin', 'Mayangone', 'Botahtaung'],
  Mandalay: ['Chanayethazan', 'Mahaaungmye', 'Amarapura', 'Pyigyitagon'],
  'Nay Pyi Taw': ['Zabuthiri', 'Pyinmana', 'Ottarathiri'],
  // None yet: a region whose schools are still to come.
  Shan: [],
};
const PRIVATE_NAMES = ['Lotus', 'Golden Bell', 'Riverside', 'Morning Star', 'Padauk Garden'];

type SampleSchool = Sent<PublicSchool> & { region: string; category: string };

function createSchools(): SampleSchool[] {
  let lastId = 100;
  return REGIONS.flatMap(({ name: region }) => {
    const townships = TOWNSHIPS[region] ?? [];
    const government = townships.map((township, index) => {
      const number = index + 1;
      return {
        id: ++lastId,
        name: `Basic Education High School No. ${number}, ${township}`,
        short_name: `BEHS ${number} ${township}`,
        type: index % 3 === 2 ? 'Middle School' : 'High School',
        region,
        category: 'GOV',
        address: `No. ${number * 12}, School Road, ${township} Township, ${region}`,
        phones: index % 4 === 3 ? undefined : [`01 23${lastId}00`],
        email: null,
        fee: null,
      };
    });
    const isPrivate = townships.slice(0, PRIVATE_NAMES.length).map((township, index) => {
      const name = PRIVATE_NAMES[index] ?? '';
      return {
        id: ++lastId,
        name: `${name} ${index % 2 === 0 ? 'International School' : 'Private School'}, ${region}`,
        short_name: `${name} ${region}`,
        type: index % 2 === 0 ? 'International' : 'Private',
        region,
        category: 'IS',
        address: `No. ${lastId}, Pagoda Street, ${township} Township, ${region}`,
        phones: [`09 4${lastId}00100`, `09 4${lastId}00200`],
        email: `office${lastId}@sample.school`,
        fee: index === 0 ? 4_500_000 : '3,200,000 MMK a year',
      };
    });
    return [...government, ...isPrivate];
  });
}

/** Many more of the same, for a directory of a whole country. */
const withMore = (schools: SampleSchool[]) => [
  ...schools,
  ...Array.from({ length: 4000 - schools.length }, (_, index): SampleSchool => {
    const one = schools[index % schools.length] as SampleSchool;
    const number = 1000 + index;
    return { ...one, id: number, short_name: `${one.short_name} ${number}`, address: `${number}, ${one.address}` };
  }),
];

/** What anybody may ask the control plane about schools, without signing in. */
export function addDirectory({ controlPlane, size }: SchoolFrame) {
  const schools = size === 'large' ? withMore(createSchools()) : createSchools();

  controlPlane.get('/api/app/bypass/home', (c) => c.json({ data: { regions: REGIONS, categories: CATEGORIES } }));
  controlPlane.get('/api/app/bypass/banners', (c) =>
    c.json({
      data: [
        { id: 1, image: photoUrl(c, 1), link: 'https://sample.school/open-day' },
        { id: 2, image: photoUrl(c, 2) },
      ],
    }),
  );
  controlPlane.get('/api/app/bypass/schools', (c) => {
    const { category, region } = c.req.query();
    const found = schools.filter((one) => one.category === category && one.region.toLowerCase() === region);
    return c.json({ data: found.map(({ id, name, short_name, type }) => ({ id, name, short_name, type })) });
  });
  controlPlane.get('/api/app/bypass/schools/:id', (c) => {
    const school = schools.find(({ id }) => String(id) === c.req.param('id'));
    if (!school) return c.json({ message: 'There is no such school.' }, 404);
    const { category: _, ...detail } = school;
    return c.json({ data: detail });
  });
}
