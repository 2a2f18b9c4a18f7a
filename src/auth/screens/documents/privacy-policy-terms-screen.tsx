import { WebViewWrapper } from '@/components/web-document/web-view-wrapper'
import { config } from '@/core/configuration'
import { Documentation } from '@/core/enums'
import { useParams } from '@/navigation/use-params'

export const PrivacyPolicyTermsScreen = () => {
  const { type } = useParams<'PrivacyPolicyTerms'>()
  const { links } = config.config

  return <WebViewWrapper uri={type === Documentation.Privacy ? links['privacy-policy'] : links.terms} />
}
