import { findMarkerAt } from './findMarkerAt';

it('finds the highest marker under a finger', async () => {
  const marker = (id: string, lng: number, lift?: number) => ({
    id,
    point: { lat: 100, lng },
    drawing: <never>null,
    lift,
  });
  const drawnMap = {
    markers: [marker('visitor', 100, -10), marker('pin', 100), marker('neighbour', 300), marker('callout', 300, 40)],
    sizes: {
      visitor: { width: 20, height: 20 },
      pin: { width: 40, height: 40 },
      neighbour: { width: 40, height: 40 },
      callout: { width: 400, height: 60 },
    },
    project: async ([lng, lat]: [number, number]): Promise<[number, number]> => [lng, lat],
  };
  const idAt = async (x: number, y: number) => (await findMarkerAt([x, y], drawnMap))?.id;
  expect(await Promise.all([idAt(100, 105), idAt(100, 95), idAt(110, 60), idAt(110, 55), idAt(300, 61)])).toEqual([
    'visitor',
    'pin',
    'callout',
    'callout',
    'neighbour',
  ]);
});
