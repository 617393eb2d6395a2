import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import type { Hono } from 'hono';
import { createSchool, type School, type ServerName } from './createSchool';
import type { SchoolSize } from './people';

type OpenSchool = { school: School; ports: Record<ServerName, number>; close: () => Promise<void> };

/** Opens a school on two ports; a port that is taken or not named gives way to a free one. */
export async function serveSchool(
  wanted: Partial<Record<ServerName, number>> = {},
  size?: SchoolSize,
): Promise<OpenSchool> {
  const ports = { controlPlane: 0, api: 0 };
  const school = createSchool({
    size,
    // People reach the school under the name by which they reached the control plane: a phone by the machine's address.
    apiBaseUrl: (request) => `http://${new URL(request.url).hostname}:${ports.api}/api/v1/`,
  });
  const listen = (app: Hono, port = 0) =>
    new Promise<ReturnType<typeof serve>>((resolve, reject) => {
      const server = serve({ fetch: app.fetch, port, hostname: '0.0.0.0' }, () => resolve(server));
      server.once('error', (error: NodeJS.ErrnoException) =>
        error.code === 'EADDRINUSE' && port !== 0 ? listen(app).then(resolve, reject) : reject(error),
      );
    });
  const servers = await Promise.all([
    listen(school.fronts.controlPlane, wanted.controlPlane),
    listen(school.fronts.api, wanted.api),
  ]);
  ports.controlPlane = (servers[0].address() as AddressInfo).port;
  ports.api = (servers[1].address() as AddressInfo).port;
  return {
    school,
    ports,
    close: async () => {
      const closed = servers.map((server) => new Promise((resolve) => server.close(resolve)));
      // A browser keeps connections open that it may never use.
      for (const server of servers) if ('closeAllConnections' in server) server.closeAllConnections();
      await Promise.all(closed);
    },
  };
}
