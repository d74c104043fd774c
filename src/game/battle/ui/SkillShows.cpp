#include "game/battle/ui/SkillShows.h"

#include "engine/scene/Figure.h"
#include "framework/event/EventSystem.h"
#include "framework/movies/MovieVideoTool.h"
#include "framework/resources/AssetPath.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/battle/BattleEvents.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/FighterOwners.h"
#include "game/battle/mode/ModBattle.h"
#include "game/battle/ui/SkillEffects.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"

namespace vextor {
namespace {

int CostumeNumber(const PlayBattleUISpineArg& cutIn) {
  const auto& costumes = Table<HeroFashionDataSet>();
  const auto* costume = costumes.GetHeroFashionMainData(cutIn.fashionId);
  const auto* hero = Table<HeroDataSet>().GetHeroData(cutIn.heroId);
  if (!costume && hero) costume = costumes.GetHeroFashionMainData(hero->fashionId);
  return costume ? costume->spineSort : 0;
}

}  // namespace

SkillShows::SkillShows(Node screen, ModBattle& battle) : ScreenPart(std::move(screen), battle) {
  constexpr int aboveMovie = 99;
  pass_.Hide().Order(aboveMovie).Click([this] {
    PostEvent(MessageDefine::OnJumpMovie);
    pass_.Hide();
  });
}

void SkillShows::PlayMovie(const PlayMovieArg& movie) {
  auto& player = MovieVideoTool::Instance();
  if (movie.isPerpare || !prepared_)
    prepared_ = player.PrepareVideo(movie.movieName, ui.Life().Guard([this] { PlayMovieEnd(); }));
  if (movie.isPerpare) return;

  // With other players, only the one whose skill it is may skip it.
  const Avatar* source = mode.CurSkill() ? mode.GetAvatarByPos(mode.CurSkill()->source) : nullptr;
  pass_.Show(mode.IsSinglePlayerRoom() || (source && IsOwnFighter(source->battleHeroInfo)));
  if (mode.isSecretMod) PostEvent(MessageDefine::OnSecretAreaSwitchBar, BoolArg{false});
  movieObj_.Dispose();
  movieObj_ = ui.Put(Node::Create("BattleUI", "Movie")).Rename("Movie").FillParent();
  std::exchange(prepared_, {})->ShowIn(movieObj_["MovieTexture"]);
  player.Play();
}

void SkillShows::PlayMovieEnd() {
  prepared_.reset();
  movieObj_.Dispose();
  pass_.Hide();
  if (mode.isSecretMod) PostEvent(MessageDefine::OnSecretAreaSwitchBar, BoolArg{true});
}

void SkillShows::PlaySpineAnim(const PlayBattleUISpineArg& cutIn) {
  if (cutIn.end) return EndCutIn();
  if (!cutIn_) BeginCutIn(cutIn);
  const auto figure = std::make_shared<Figure>(AssetPath::HeroUISpine(cutIn.name, CostumeNumber(cutIn)));
  figure->Play("b", Playback::Once);
  figure->SetMirrored(rightSide_);
  cutIn_["SpineLoader"].Host(figure);
}

void SkillShows::BeginCutIn(const PlayBattleUISpineArg& cutIn) {
  const BattlePos pos = cutIn.pos;
  const Avatar* avatar = mode.GetAvatarByPos(pos);
  rightSide_ = avatar && avatar->place.OnRight();
  if (!pos.IsBeast()) {
    cutIn_ = ui[rightSide_ ? "PlaySpinAnimRight" : "PlaySpinAnim"].Show().Page("type", "hero");
    ui.Play(rightSide_ ? "spinanimmoveRight" : "spinanimmove");
    return;
  }
  const std::string name = cutIn.name + (rightSide_ ? "_right" : "_left");
  cutIn_ = ui[name].Show().Page("type", cutIn.name);
  ShowSkillEffect(cutIn_["effect"], cutIn.name + "_texiao");
  if (avatar && avatar->battleHeroInfo.id == ConstantDataTool::GetIntVal("godbeast_dragon_effect"))
    ShowSkillEffect(ui["effectPosPlaySpinAnim"].Show()["effectPos"], "godbeastdragon_texiao_02");
  ui.Play(name);
}

void SkillShows::EndCutIn() {
  const Node ended = std::exchange(cutIn_, {}).Hide();
  ended["SpineLoader"].Clear();
  ShowSkillEffect(ended.Find("effect"), {});
  ShowSkillEffect(ui["effectPosPlaySpinAnim/effectPos"], {});
}

}  // namespace vextor
