import { defer, tap } from 'rxjs'
import { serverEvents$, WsEventType } from '@/api/events'
import { type MessagesApi, messagesApi } from '@/models/messages/messages-api'

/** What happened on a phone to each message, by its text. */
export type Diary = Record<string, string[]>

export const diary: Diary = {}

export const note = (text: string, event: string) => {
  diary[text] ??= []
  diary[text].push(`${event} at ${new Date().toISOString().slice(17, -1)}`)
}

serverEvents$(WsEventType.Message).subscribe(({ text }) => note(text, 'heard'))

export const notedMessagesApi: MessagesApi = {
  ...messagesApi,
  apiPostMessage: (me, peer, body) =>
    defer(() => {
      note(body.text, 'posted')
      return messagesApi.apiPostMessage(me, peer, body).pipe(
        tap({
          next: () => note(body.text, 'answered'),
          error: ({ status = 'without an answer' }) => note(body.text, `failed (${status})`),
          unsubscribe: () => note(body.text, 'given up'),
        }),
      )
    }),
  apiGetMessages: (me, peer, omit) =>
    messagesApi.apiGetMessages(me, peer, omit).pipe(
      tap((records) => {
        for (const [place, { text }] of (records ?? []).entries()) note(text, `listed as ${omit + place}`)
      }),
    ),
}
