import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { type Decoration, Decorations } from './decorations'
import { QuestionTitle } from './question-title'
import { nextButtonSpace, questionMarginBottom, questionMarginTop } from './quiz-layout'
import { QuizStepContainer } from './quiz-step-container'

export interface QuestionAppearance {
  /** As "#rrggbb". */
  background: string
  hasLightGround?: boolean
  decorations?: readonly Decoration[]
  scrolls?: boolean
}

interface QuestionScreenProps extends QuestionAppearance {
  title?: string
  /** Stands over the lower edge. `false` keeps its place free. */
  footer?: ReactNode
  children?: ReactNode
}

/** What all questions have in common: a title, and below it a way to answer. */
export const QuestionScreen = (props: QuestionScreenProps) => {
  const { title, background, hasLightGround, decorations = [], scrolls = false, footer, children } = props
  const roomForFooter = footer !== undefined && styles.aboveFooter
  const content = (
    <>
      {title && <QuestionTitle text={title} inverseColor={hasLightGround} />}
      <View style={styles.answers}>{children}</View>
    </>
  )

  return (
    <QuizStepContainer label={title} style={{ backgroundColor: background }}>
      <Decorations pictures={decorations} />
      {scrolls ? (
        <ScrollView
          style={styles.room}
          contentContainerStyle={[styles.content, styles.scrolled, roomForFooter]}
          showsVerticalScrollIndicator={false}
          alwaysBounceVertical={false}
        >
          {content}
        </ScrollView>
      ) : (
        <View style={[styles.room, styles.content, roomForFooter]}>{content}</View>
      )}
      {footer && (
        <>
          <LinearGradient colors={[`${background}00`, background]} locations={fade} style={styles.fade} />
          <View style={styles.footer}>{footer}</View>
        </>
      )}
    </QuizStepContainer>
  )
}

/** A list disappears behind the button, not beside it. */
const fade = [0, 0.4] as const

const styles = StyleSheet.create({
  room: { flex: 1, marginTop: questionMarginTop },
  content: { gap: 24, paddingBottom: questionMarginBottom, paddingHorizontal: 20 },
  scrolled: { flexGrow: 1 },
  /** In the middle of the room that the title leaves. */
  answers: { flexGrow: 1, flexShrink: 1, gap: 24, justifyContent: 'center' },
  aboveFooter: { paddingBottom: nextButtonSpace },
  fade: { bottom: 0, height: nextButtonSpace, left: 0, pointerEvents: 'none', position: 'absolute', right: 0 },
  footer: { bottom: questionMarginBottom, left: 20, position: 'absolute', right: 20 },
})
