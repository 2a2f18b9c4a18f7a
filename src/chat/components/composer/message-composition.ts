import { BehaviorSubject, distinctUntilChanged, map } from 'rxjs'
import { animateNextLayout } from '@/platform/lists/animate-next-layout'

/** A text that couldn't be sent. */
interface Lost {
  text: string
  replyKey?: string
  sentAt: number
}

interface CompositionState {
  text: string
  /** The message that is answered, or changed. One at a time. */
  replyKey?: string
  editKey?: string
  /** Animated pictures and stickers, in the keyboard's place. */
  isPanelOpen: boolean
  /** Was in the field before, and comes back to it afterwards. */
  waiting: string
  /** Nobody knows yet whether these have arrived. */
  leaving: readonly string[]
  /** These came back, and still stand in front of all else that isn't sent. */
  returned: readonly Lost[]
}

/** What the field of a chat can be told. */
interface Field {
  view?: unknown
  isFocused: () => boolean
  focus: () => void
  blur: () => void
}

export type MessageComposition = ReturnType<typeof createMessageComposition>

const joined = (...parts: string[]) => parts.filter((part) => part.trim()).join('\n')

/** What was begun and never sent: not what is only to be changed. */
const unsentIn = ({ text, editKey, waiting }: CompositionState) => joined(waiting, editKey === undefined ? text : '')

const textOf = (returned: readonly Lost[]) => joined(...returned.map(({ text }) => text))
const beginsWith = (text: string, returned: readonly Lost[]) =>
  returned.length > 0 && `${text}\n`.startsWith(`${textOf(returned)}\n`)

/** In the order in which it was sent, in front of what was written since. */
const withLost = (text: string, lost: Lost, before: readonly Lost[]) => {
  const others = beginsWith(text, before) ? before : []
  const since = text.slice(textOf(others).length).replace(/^\n/, '')
  const returned = [...others, lost].sort((one, other) => one.sentAt - other.sentAt)
  return { returned, text: joined(textOf(returned), since) }
}

/** What somebody is writing in one chat. Only who shows a part of it draws again when that changes. */
export const createMessageComposition = (draft = '') => {
  const subject = new BehaviorSubject<CompositionState>({
    text: draft,
    isPanelOpen: false,
    waiting: '',
    leaving: [],
    returned: [],
  })
  const follow = <Value>(read: (state: CompositionState) => Value) => subject.pipe(map(read), distinctUntilChanged())
  const change = (fields: Partial<CompositionState>) => {
    const { returned, ...next } = { ...subject.value, ...fields }
    const areLeft = beginsWith(next.text, returned) || beginsWith(next.waiting, returned)
    subject.next({ ...next, returned: areLeft ? returned : [] })
  }
  const field: { current: Field | null } = { current: null }

  const unsent = () => unsentIn(subject.value)

  const movePanel = (isPanelOpen: boolean) => {
    if (isPanelOpen === subject.value.isPanelOpen) return
    animateNextLayout()
    change({ isPanelOpen })
  }

  return {
    get now(): Readonly<CompositionState> {
      return subject.value
    },
    text$: follow((state) => state.text),
    isEmpty$: follow((state) => state.text === ''),
    replyKey$: follow((state) => state.replyKey),
    editKey$: follow((state) => state.editKey),
    isPanelOpen$: follow((state) => state.isPanelOpen),
    /** What would be lost if the application ended now. */
    draft$: follow((state) => joined(...state.leaving, unsentIn(state))),
    /** The field on the screen. */
    field,

    write: (text: string) => change({ text }),
    reply(replyKey: string) {
      change({ replyKey, editKey: undefined, text: '', waiting: unsent() })
      field.current?.focus()
    },
    edit(editKey: string, text: string) {
      change({ editKey, replyKey: undefined, text, waiting: unsent() })
      field.current?.focus()
    },
    /** What was typed as an answer stays. */
    stopAction() {
      const { text, editKey, waiting } = subject.value
      const isAnswer = editKey === undefined && text !== ''
      change({ replyKey: undefined, editKey: undefined, ...(!isAnswer && { text: waiting, waiting: '' }) })
    },
    /** It has been sent. */
    finish: () => change({ replyKey: undefined, editKey: undefined, text: subject.value.waiting, waiting: '' }),
    /** For chats that don't store what is on its way. */
    async keepWhile(sending: Promise<unknown>, text: string) {
      change({ leaving: [...subject.value.leaving, text] })
      await sending
      const { leaving } = subject.value
      change({ leaving: leaving.toSpliced(leaving.indexOf(text), 1) })
    },
    /** It couldn't be sent after all. */
    giveBack(lost: Lost) {
      const { text, replyKey, editKey, waiting, returned: before } = subject.value
      const isInUse = editKey !== undefined || (replyKey !== undefined && !beginsWith(text, before))
      const { returned, text: unsent } = withLost(isInUse ? waiting : text, lost, before)
      if (isInUse) change({ returned, waiting: unsent })
      else change({ returned, text: unsent, replyKey: text ? replyKey : lost.replyKey })
    },
    /** The chat closes. What was begun is there when it's opened again. */
    rest: () => change({ replyKey: undefined, editKey: undefined, text: unsent(), waiting: '', isPanelOpen: false }),

    togglePanel() {
      field.current?.blur()
      movePanel(!subject.value.isPanelOpen)
    },
    closePanel: () => movePanel(false),
  }
}
