import type { GroupMessageReport } from '@/api/rest/records'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { oneAtATime, perKey, type Work } from '@/core/work'
import { actionPayloadKeyOf } from '../action-payload-key'
import type { GroupChatsDeps } from '../group-chats-deps'

/** Reports a message. `senderId` isn't the sender's id in the group chats, but in the rest of the application. */
export const { action: reportMessageAction } = createUseCase(
  'group-chats.report-message',
  perKey(
    actionPayloadKeyOf,
    oneAtATime,
  )(({ options: _, ...report }: GroupMessageReport & ActionOptions, { deps, request }: Work<GroupChatsDeps>) =>
    request(() => deps.apiReportMessage(report)),
  ),
)
