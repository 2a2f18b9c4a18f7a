/** Whether a response contains the requested file. Some networks respond with an HTML page instead. */
export const isFileResponse = ({ status, headers }: Pick<Response, 'status' | 'headers'>) =>
  (status === 200 || status === 206) && !headers.get('Content-Type')?.startsWith('text/html')
