import { createServer, type IncomingHttpHeaders, type ServerResponse } from 'node:http'
import { text } from 'node:stream/consumers'

export interface RecordedRequest {
  method?: string
  url?: string
  headers: IncomingHttpHeaders
  body: string
  /** Whether the client closed the connection before it got the response. */
  wasAborted: boolean
}

interface RecordingServer {
  host: string
  requests: RecordedRequest[]
  /** Sends the response. Tests can replace this function to send another response, or none. */
  answer: (response: ServerResponse) => void
  stop: () => void
}

/** Starts a real HTTP server that records all requests. */
export const startRequestRecorder = async () => {
  const recording: RecordingServer = {
    host: '',
    requests: [],
    answer: (response) => response.end('{}'),
    stop: () => {
      server.closeAllConnections()
      server.close()
    },
  }
  const server = createServer(async (request, response) => {
    const { method, url, headers } = request
    const recorded = { method, url, headers, body: await text(request), wasAborted: false }
    response.on('close', () => {
      recorded.wasAborted = !response.writableFinished
    })
    recording.requests.push(recorded)
    recording.answer(response)
  })
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening))

  const address = server.address()
  if (typeof address === 'object') recording.host = `localhost:${address?.port}`
  return recording
}
