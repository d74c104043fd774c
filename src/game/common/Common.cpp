// What the dialogs and widgets that all subjects share add to the client.
#include "engine/scene/ComponentKinds.h"
#include "framework/Client.h"
#include "game/common/CommonEnum.h"
#include "game/common/CommonExports.h"
#include "game/common/HelpTables.h"
#include "game/common/NetLoadManager.h"
#include "game/common/ParamJump.h"
#include "game/common/ui/BookControl.h"
#include "game/common/ui/FloatingPanel.h"
#include "game/common/ui/HelpWindow.h"
#include "game/common/ui/IntroTransmitWindow.h"
#include "game/common/ui/PicExplainWindow.h"
#include "game/common/ui/PointingTips.h"
#include "game/common/ui/PopWarningWindow.h"
#include "game/common/ui/ShowUIRTTCamera.h"
#include "game/common/ui/SmallPopups.h"
#include "game/common/ui/SmallWidgets.h"
#include "game/common/ui/WarningWindow.h"

namespace vextor {

void AddCommon(Client& client) {
  client.Table<HelpConfigDataSet>();

  client.windows.backKeyPanels.push_back(FloatingPanels::OnBackKey);
  client.Manager<FloatingPanels>(Phase::InitOther);
  client.windows.paramJump = FollowJump;
  client.Manager<NetLoadManager>(Phase::InitOther);
  client.Step(Phase::PreInit, [] { ComponentKinds::Instance().Add<BookControl, BookSetup>("BookControl"); });

  client.Popup(EnforceWindowPage::PopWarningWindow, Make<PopWarningWindow>);
  client.Popup(EnforceWindowPage::WarningWindow, Make<WarningWindow>);
  client.Popup(EnforceWindowPage::TipCommonWindow, Make<TipCommonWindow>);
  client.Popup(EnforceWindowPage::PromptWindow, Make<PromptWindow>);
  client.Popup(EnforceWindowPage::ExplainTipWindow, Make<ExplainTipWindow>);
  client.Popup(EnforceWindowPage::PicExplainWindow, Make<PicExplainWindow>);
  client.Popup(EnforceWindowPage::HelpWindow, Make<HelpWindow>);
  client.Cover(TransmitModType::Intro, Make<IntroTransmitWindow>);

  client.Component<GlobalWaiting>();
  client.Component<GlobalWaiting>("ui://Waiting/GlobalModalWaiting");
  client.Component<GlobalWaiting>("ui://ModalWaiting/WindowModalWaiting");
  client.Component<CountDownComponent>();
  client.Component<HelpItem>();
  client.Component<CmptConditionEmpty>();
  client.Component<CmptConditionEmpty>("ui://CommonTools/CmptCondition");

  client.Step(Phase::PreInit,
              [] { ComponentKinds::Instance().Add<ShowUIRTTCamera, ShowUIRTTCamera::Setup>("ShowUIRTTCamera"); });

  ExportCommon(client);
  ExportPopups(client);

  ExportCommonEnum(client);
}

}  // namespace vextor
