import { defer, tap } from 'rxjs'
import { serverEvents$, WsEventType } from '@/api/events'
import { type MessagesApi, messagesApi } from '@/models/messages/messages-api'

/** The events of each message on a phone. The keys are the texts of the messages. Restarts have the key "the phone". */
export type PhoneLog = Record<string, string[]>

export const phoneLog: PhoneLog = {}

export const logPhoneEvent = (text: string, event: string) => {
  phoneLog[text] ??= []
  phoneLog[text].push(`${event} at ${new Date().toISOString().slice(17, -1)}`)
}

serverEvents$(WsEventType.Message).subscribe(({ text }) => logPhoneEvent(text, 'heard'))

export const loggedMessagesApi: MessagesApi = {
  ...messagesApi,
  apiPostMessage: (me, peer, body) =>
    defer(() => {
      logPhoneEvent(body.text, 'posted')
      return messagesApi.apiPostMessage(me, peer, body).pipe(
        tap({
          next: () => logPhoneEvent(body.text, 'answered'),
          error: ({ status = 'without an answer' }) => logPhoneEvent(body.text, `failed (${status})`),
          unsubscribe: () => logPhoneEvent(body.text, 'given up'),
        }),
      )
    }),
  apiGetMessages: (me, peer, omit) =>
    messagesApi.apiGetMessages(me, peer, omit).pipe(
      tap((records) => {
        for (const [place, { text }] of (records ?? []).entries()) logPhoneEvent(text, `listed as ${omit + place}`)
      }),
    ),
}
