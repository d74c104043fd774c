#include "game/secretarea/ui/team/SoloTeamWindows.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/player/ServerDataManager.h"
#include "game/secretarea/RunTeam.h"
#include "game/secretarea/SecretAreaRequests.h"
#include "game/secretarea/SecretAreaTables.h"
#include "game/secretarea/SecretAreaTeamArgs.h"
#include "game/secretarea/ServerSecretData.h"
#include "game/team/StartingTeam.h"
#include "game/team/TeamSetup.h"

namespace vextor {
namespace {

/// The free entry may be spent, or come back, while the team is chosen.
class FreeEntryAddOn : public TeamAddOn {
 public:
  explicit FreeEntryAddOn(TeamSelection& selection) : selection_(selection) {}

  void OnShown(Lifetime& whileShown) override {
    FollowPrice();
    whileShown.Keep(RegisterEvent(MessageDefine::OnAttrRefresh, [this] { FollowPrice(); }));
  }
  void Redraw() override { selection_.ui["cmptStory/text2"].Show(selection_.setup.physical == 0); }

 private:
  void FollowPrice() {
    if (selection_.setup.physical == StaminaForRun()) return;
    selection_.setup.physical = StaminaForRun();
    selection_.Redraw();
  }

  TeamSelection& selection_;
};

}  // namespace

void SecretAreaTeamWindow::InitData(const EventArgs& args) {
  const auto* given = args.As<SecretAreaTeamArgs>();
  const SecretAreaTeamArgs run = given ? *given : SecretAreaTeamArgs{};

  TeamSetup setup = TeamSetup::ForPage({.sceneId = run.sceneId, .sceneType = SCENE_TYPE_SECRETAREA});
  setup.enter = [run](const TeamDraft&, StaminaCost) { SendMsgEnterSecterScene(run.difficulty); };
  setup.addOn = [](TeamSelection& selection) { return std::make_shared<FreeEntryAddOn>(selection); };
  TeamPage::InitData(setup);

  ShowMapStory(ui, Mirror<ServerSecretData>().GetMapId(run.level));
}

void SecretAreaSingleTeamSelectionWindow::SetData(const EventArgs& args) {
  const auto* given = args.As<SecretAreaSingleTeamArgs>();
  const SecretAreaSingleTeamArgs run = given ? *given : SecretAreaSingleTeamArgs{};
  const bool remembered = run.sceneType == SCENE_TYPE_SECRETAREA;

  TeamSetup setup{.sceneType = run.sceneType,
                  .team = LocalDefaultTeam(run.tag, remembered ? std::optional(run.sceneId) : std::nullopt),
                  .health = HealthIn::SecretArea,
                  .name = LocalizedDataTool::GetDescriptById(run.difDes),
                  .testsBags = false,
                  .physical = ConstantDataTool::GetIntVal("secretarea_physical")};
  const bool padded = run.sceneType == SCENE_TYPE_CHANLLENGE || run.sceneType == SCENE_TYPE_AWAKE;
  if (padded && !setup.team.heroes.empty()) setup.team.Pad();
  LeaveOutExplorers(setup.team);
  setup.enter = [run](const TeamDraft& team, StaminaCost) {
    SendMsgEnterSecterScene(run.difficulty);
    UpDataLocalTeam(run.sceneId, team);
  };
  setup.lendsTeam = true;
  TeamPopup::SetData(setup);
}

void ShowMapStory(const Node& page, const SecretareaMapResTableData* map) {
  if (!map) return;
  page.Page("story", 1);
  page["cmptStory/title"].Text(LocalizedDataTool::GetDescriptById(map->mapname));
  page["cmptStory/text"].Text(LocalizedDataTool::GetDescriptById(map->teamroomtext));
}

}  // namespace vextor
