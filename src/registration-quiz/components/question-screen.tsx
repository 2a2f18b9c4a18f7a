import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { type Decoration, Decorations } from './decorations'
import { QuestionTitle } from './question-title'
import { nextButtonSpace, questionMarginBottom, questionMarginTop } from './quiz-layout'
import { QuizStepContainer } from './quiz-step-container'

export interface QuestionAppearance {
  /** The background colour in the form "#rrggbb". The screen appends the opacity. */
  background: string
  hasLightGround?: boolean
  decorations?: readonly Decoration[]
  scrolls?: boolean
}

interface QuestionScreenProps extends QuestionAppearance {
  title?: string
  /** The content at the bottom of the screen. If it is `false`, this space stays empty. */
  footer?: ReactNode
  children?: ReactNode
}

/** The layout of most questions: a title, and the answers below it. */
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

/** The positions of the gradient's colours. The gradient lets scrolled answers fade out behind the next button. */
const fade = [0, 0.4] as const

const styles = StyleSheet.create({
  room: { flex: 1, marginTop: questionMarginTop },
  content: { gap: 24, paddingBottom: questionMarginBottom, paddingHorizontal: 20 },
  scrolled: { flexGrow: 1 },
  /** The answers are in the middle of the space below the title. */
  answers: { flexGrow: 1, flexShrink: 1, gap: 24, justifyContent: 'center' },
  aboveFooter: { paddingBottom: nextButtonSpace },
  fade: { bottom: 0, height: nextButtonSpace, left: 0, pointerEvents: 'none', position: 'absolute', right: 0 },
  footer: { bottom: questionMarginBottom, left: 20, position: 'absolute', right: 20 },
})
