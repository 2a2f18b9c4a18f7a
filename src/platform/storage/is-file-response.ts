/** An error's text is no file. Nor is a page: a gateway or a filter has sent that in the server's place. */
export const isFileResponse = ({ status, headers }: Pick<Response, 'status' | 'headers'>) =>
  (status === 200 || status === 206) && !headers.get('Content-Type')?.startsWith('text/html')
