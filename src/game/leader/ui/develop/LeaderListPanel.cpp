#include "game/leader/ui/develop/LeaderListPanel.h"

#include "framework/windows/UIManager.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroTables.h"
#include "game/leader/LeaderQueries.h"
#include "game/leader/LeaderRequests.h"
#include "game/leader/LeaderTables.h"
#include "game/player/ServerDataManager.h"
#include "game/story/LevelTables.h"
#include "game/unit/UnitLookUps.h"

namespace vextor {
namespace {

std::string UnlockPromptOf(const LeaderMainTableData& row) {
  if (row.unlocklevel != 0) return LocalizedDataTool::GetStringWithFormat(row.unlockprompt, row.unlocklevel);
  const int chapter = ValueOf(Table<LevelDataSet>().GetLevelInfo(row.unlockscene), &LevelInfoData::chapter);
  return LocalizedDataTool::GetStringWithFormat(row.unlockprompt, LocalizedDataTool::GetDescriptById(chapter));
}

bool AnotherLeaderHasNewSkill() {
  return std::ranges::any_of(Mirror<ServerHeroData>().GetLeaderHeroList(),
                             [inOffice = LeaderInOffice()](const LeaderPtr& leader) {
                               return leader != inOffice && !leader->changSkillList.empty();
                             });
}

}  // namespace

LeaderListPanel::LeaderListPanel(SmartResWindow& page)
    : page_(page), cards_(page.ui["HeroChangeComponent_FullScreen/LeaderCardList"]) {
  page.ui["HeroChangeComponent_FullScreen/TriggerComponent/n1"].Click([this] { Close(); });
  page.ui["ChangeButton"].Click([this] { SelectLeaderInOffice(); });
}

void LeaderListPanel::Refresh() {
  const auto showButtonDot = [dot = page_.ui["ChangeButton/redDot"]](bool = false) {
    dot.Show(AnotherLeaderHasNewSkill());
  };
  showButtonDot();
  cards_.Clear();
  const LeaderPtr inOffice = LeaderInOffice();
  for (const LeaderPtr& leader : GetLeaderHeroNotBaseList()) {
    const Node card = AddCard(leader->GetConfigId(), /*locked=*/false);
    if (!card) break;  // the list is full
    if (leader->heroMain) card.Click([this, guid = leader->GetGUID()] { OnClickLeader(guid); });
    if (leader == inOffice) continue;
    page_.RegNoticeDot(card, NoticeEnum::TBDotLeaderSkillChange, {leader->GetConfigId()});
    page_.RegNotice(showButtonDot, NoticeEnum::TBDotLeaderSkillChange, {leader->GetConfigId()});
  }
  for (const LeaderMainTableData& row : Table<LeaderMainDataSet>().LeaderMainList) {
    if (row.whetherOpen == 0 || Mirror<ServerHeroData>().GetLeaderHeroById(row.id)) continue;
    const std::string prompt = UnlockPromptOf(row);
    const Node card = AddCard(row.id, /*locked=*/true);
    card["Lock"].Text(prompt);
    card.Click([this, prompt] {
      Windows().ShowPopWarning(prompt);
      SelectLeaderInOffice();
    });
  }
  SelectLeaderInOffice();
}

Node LeaderListPanel::AddCard(int leaderId, bool locked) const {
  const HeroMainTableData* row = Table<HeroDataSet>().GetHeroData(leaderId);
  const Node card = cards_.Add().Page("Lock", locked ? 1 : 0);
  card["Icon"].Icon(row ? UITool::GetLeaderIcon(row->picID) : "");
  card["Name"].Text(row ? LocalizedDataTool::GetDescriptById(row->name) : "");
  card["redDot"].Hide();
  return card;
}

void LeaderListPanel::OnClickLeader(int64_t guid) const {
  const LeaderPtr inOffice = LeaderInOffice();
  if (inOffice && inOffice->GetGUID() == guid) return Close();
  SendMsgRequestChangeLeaderHero(guid);
}

void LeaderListPanel::SelectLeaderInOffice() const { cards_.Index(GetMainLeaderHeroIndex()); }

}  // namespace vextor
