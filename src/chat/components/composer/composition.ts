import { BehaviorSubject, distinctUntilChanged, map } from 'rxjs'
import { easeNextLayout } from '@/platform/lists/ease-next-layout'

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
}

/** What the field of a chat can be told. */
interface Field {
  view?: unknown
  isFocused: () => boolean
  focus: () => void
  blur: () => void
}

export type Composition = ReturnType<typeof createComposition>

const joined = (...parts: string[]) => parts.filter((part) => part.trim()).join('\n')

/** What was begun and never sent: not what is only to be changed. */
const unsentIn = ({ text, editKey, waiting }: CompositionState) => joined(waiting, editKey === undefined ? text : '')

/** What somebody is writing in one chat. Only who shows a part of it draws again when that changes. */
export const createComposition = (draft = '') => {
  const subject = new BehaviorSubject<CompositionState>({ text: draft, isPanelOpen: false, waiting: '', leaving: [] })
  const follow = <Value>(read: (state: CompositionState) => Value) => subject.pipe(map(read), distinctUntilChanged())
  const change = (fields: Partial<CompositionState>) => subject.next({ ...subject.value, ...fields })
  const field: { current: Field | null } = { current: null }

  const unsent = () => unsentIn(subject.value)

  const movePanel = (isPanelOpen: boolean) => {
    if (isPanelOpen === subject.value.isPanelOpen) return
    easeNextLayout()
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
    /** It couldn't be sent after all, and stands in front of what was written since. */
    giveBack(lost: string, lostReplyKey?: string) {
      const { text, replyKey, editKey, waiting } = subject.value
      if ((editKey ?? replyKey) !== undefined) change({ waiting: joined(lost, waiting) })
      else change({ text: joined(lost, text), replyKey: text ? undefined : lostReplyKey })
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
