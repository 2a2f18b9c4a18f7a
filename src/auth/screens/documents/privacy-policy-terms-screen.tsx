import { Documentation } from '@/components/sign-in/documentation'
import { WebViewWrapper } from '@/components/web-document/web-view-wrapper'
import { config } from '@/core/configuration'
import { useParams } from '@/navigation/use-params'

export const PrivacyPolicyTermsScreen = () => {
  const { type } = useParams<{ type: Documentation }>()
  const { links } = config.config

  return <WebViewWrapper uri={type === Documentation.Privacy ? links['privacy-policy'] : links.terms} />
}
