#include "game/team/ui/SmallTeamPopups.h"

#include "engine/Utf8.h"
#include "framework/LocalizationPath.h"
#include "framework/tables/MaskWordDataSet.h"
#include "game/hero/HeroRequests.h"
#include "game/player/ServerDataManager.h"
#include "game/team/TeamRules.h"
#include "game/team/ui/GuestHeads.h"

namespace vextor {

void EditNameWindow::OnInit() {
  Content("TeamManagerWindow", "ChangeNameWindow");
  ui["OKButton2"].Click([this] { Save(); });
  ui["CancelButton"].Click([this] { Close(); });
}

bool EditNameWindow::IsMatch() {
  const std::string typed = ui["teamName"].Text();
  const bool passes = MayBeTyped(typed);
  passes ? void(changeText_ = typed) : void(ui["teamName"].Text(changeText_));
  return passes;
}

void EditNameWindow::Save() {
  const Node input = ui["teamName"];
  const std::string name = input.Text();
  if (name == args.text) return Close();

  const bool blank = ToCodePoints(name).find_first_not_of(U" \t\n\v\f\r\u00A0\u3000") == std::u32string::npos;
  if (!blank && !LocalizationPath::IsKorea() && MaskWordDataSet::Instance().IsMaskWord(name))
    return void(Refused("COMMENT_SENSITIVE_CONTENT"));
  if (Refused(blank ? "COMMENT_INPUT_EMPERTY" : !IsTeamName(name) ? "HERO_TEAM_NAME_TOOLONG" : ""))
    return void(input.Text(""));

  PostEvent(MessageDefine::OnEditName, EditNameArgs{name});
  Close();
}

void SelectAssistWindow::OnInit() {
  Content("FriendWindow", "SelectAssistWindow");
  ui["closebutton"].Click([this] { Close(); });
  ui["confirmButton"].Click([this] {
    if (selected_ != 0) SendMsgSetAssistHero(selected_);
  });
  Listen(MessageDefine::OnChangeAssistHeroRet, &SelectAssistWindow::Refresh);
}

void SelectAssistWindow::SetData(const EventArgs&) {
  selected_ = 0;
  Refresh();
}

void SelectAssistWindow::Refresh() {
  const Node list = ui["heroList"].Clear();
  heroDataList_ = Mirror<ServerHeroData>().GetNormalHeroList();
  std::ranges::sort(heroDataList_, [](const HeroPtr& a, const HeroPtr& b) { return NormalHero::OrderDes(*a, *b) < 0; });
  std::ranges::stable_partition(heroDataList_, &NormalHero::IsAssistHero);

  list.VirtualRows(heroDataList_.size(), [this, list](int index, Node row) {
    const HeroPtr& hero = heroDataList_[index];
    row.As<FriendHeroHead>().Init(hero, hero->IsAssistHero());
    row.Select(hero->GetGUID() == selected_).Click([this, list, guid = hero->GetGUID()] {
      selected_ = guid;
      list.Redraw();
    });
  });
}

}  // namespace vextor
