#include "game/account/ui/AgreementWindow.h"

#include "framework/resources/ResourceLoader.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/sdk/Publisher.h"

namespace vextor {

void AgreementWindow::OnInit() {
  Content("LoginWindow", "AgreementWindow");
  ui["btnClose"].Click([this] { Close(); });
  ui["btnAgree"].Click([this] { Agree(); });
  ui["btnDisagree"].Click([this] { Answer(false); });
}

void AgreementWindow::Refresh() {
  privacyFollows_ = Publisher::Current().OwnChannel();
  ShowDocument("UserAgreement", "TITLE_AGREEMENT");
}

void AgreementWindow::Agree() {
  std::exchange(privacyFollows_, false) ? ShowDocument("UserPrivacyAgreement", "TITLE_PRIVACY") : Answer(true);
}

void AgreementWindow::Answer(bool agreed) {
  if (args.answered) args.answered(agreed);
  Close();
}

void AgreementWindow::ShowDocument(std::string_view name, std::string_view titleKey) {
  ui["textAgreement/textAnnouncement"].Text(ResourceLoader::GetLocalizationResourceGameData(name).value_or(""));
  ui["textAgreement"].Scroll({0, 0});
  if (Publisher::Current().OwnChannel()) ui["title"].Text(LocalizedDataTool::GetString(titleKey));
}

}  // namespace vextor
