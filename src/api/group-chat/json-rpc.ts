import type { RpcRequest, RpcResponse } from '@/api/rest/records'

export const JSONRPCVersion = '2.0'

export enum JSONRPCErrorCode {
  ParseError = -32700,
  InvalidRequest = -32600,
  MethodNotFound = -32601,
  InvalidParams = -32602,
  InternalError = -32603,
}

/** Reads and read marks travel on the socket; the writes go out as REST requests with the same method names. */
export enum JSONRPCMethods {
  Authorize = 'users.signIn',
  AddMembers = 'groups.addMembers',
  GetGroup = 'groups.get',
  SetSeenMessage = 'groups.setSeenMessageNumber',
  GetGroupMembers = 'groups.membersSearch',
  GetMemberGroups = 'groups.searchByMemberId',
  GetMyGroups = 'groups.searchPersonal',
  SendTyping = 'groups.sendTyping',
  GetMessages = 'messages.searchPersonal',
  UpdateMessages = 'messages.update',
  RemoveMessages = 'messages.removeMany',
  SendMessage = 'messages.create',
  GetReactions = 'reactions.searchAll',
  AddReaction = 'messages.addReaction',
  RemoveMember = 'groups.removeMember',
}

export enum JSONRPCEvents {
  MessageCreated = 'event.messages.created',
  MessageUpdated = 'event.messages.updated',
  MessageRemoved = 'event.messages.removed',
  ReactionCreated = 'event.messages.reaction.created',
  GroupTyping = 'event.groups.typing',
  MemberAdded = 'event.groups.member.added',
  MemberRemoved = 'event.groups.member.removed',
  GroupRemoved = 'event.groups.removed',
}

/** What happens in the user's groups. Which other `params` there are depends on the event. */
export interface GCEventFrame {
  method: 'event'
  params: { event: JSONRPCEvents } & Record<string, unknown>
}

const TIME_LIMIT = 30_000

interface ClientOptions {
  /** Throws when the record can't be sent. */
  send: (request: RpcRequest) => void
  createId: () => string
  onTimeout?: (sentAt: number) => void
}

/** Matches the answers on a socket with the requests that they belong to. */
export class JSONRPCClient {
  private readonly pending = new Map<string, (answer: RpcResponse) => void>()

  constructor(private readonly options: ClientOptions) {}

  /** `Result` is what the service answers to this method. */
  async request<Result>(method: JSONRPCMethods, params: object): Promise<Result> {
    const id = this.options.createId()
    const answer = await this.requestAdvanced({ jsonrpc: JSONRPCVersion, method, params, id })
    const hasResult = answer.result !== undefined
    if (hasResult && !answer.error) return answer.result as Result
    throw new Error(answer.error && !hasResult ? answer.error.message : 'An unexpected error occurred')
  }

  /** Always gets an answer, if need be one of our own. */
  requestAdvanced(request: RpcRequest) {
    return new Promise<RpcResponse>((resolve) => {
      const sentAt = Date.now()
      const timer = setTimeout(() => {
        this.fail(request.id, 'Timeout')
        this.options.onTimeout?.(sentAt)
      }, TIME_LIMIT)
      this.pending.set(request.id, (answer) => {
        clearTimeout(timer)
        this.pending.delete(request.id)
        resolve(answer)
      })
      try {
        this.options.send(request)
      } catch (error) {
        this.fail(request.id, (error instanceof Error && error.message) || 'Failed to send a request')
      }
    })
  }

  receive(answer: RpcResponse) {
    this.pending.get(answer.id)?.(answer)
  }

  rejectAllPendingRequests(message: string) {
    for (const id of [...this.pending.keys()]) this.fail(id, message)
  }

  private fail(id: string, message: string) {
    this.receive({ id, error: { code: 0, message } })
  }
}
