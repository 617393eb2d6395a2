import { type AxiosAdapter, type AxiosResponse, getAdapter } from 'axios';

const PIECE_BYTES = 256 * 1024;

async function decode(reply: AxiosResponse<Blob>): Promise<AxiosResponse<string>> {
  const decoder = new TextDecoder();
  let text = '';
  for (let start = 0; start < reply.data.size; start += PIECE_BYTES) {
    const piece = await reply.data.slice(start, start + PIECE_BYTES).arrayBuffer();
    text += decoder.decode(piece, { stream: true });
  }
  return Object.assign(reply, { data: text });
}

/** A browser decodes a text at once, and nothing on the page moves until then. */
export const longReplies: AxiosAdapter | undefined = async (config) => {
  try {
    return await decode(await getAdapter('xhr')({ ...config, responseType: 'blob' }));
  } catch (error) {
    const { response } = error as { response?: AxiosResponse<Blob> };
    if (response) await decode(response);
    throw error;
  }
};
