#include "game/beast/ui/BeastShowcase.h"

#include "engine/files/Assets.h"
#include "engine/scene/SceneAssets.h"
#include "game/beast/BeastTables.h"
#include "game/hero/HeroTables.h"
#include "game/unit/GodBeast.h"

namespace vextor {
namespace {

constexpr float framingSeconds = 0.5f;

}  // namespace

void BeastShowcase::Bind(const Node& holder) {
  stand_.Bind(holder);
  laidOutAt_ = restPosition_ = holder.Position();
}

void BeastShowcase::Show(const GodBeast& beast) {
  constexpr float entranceScale = 30.f / 37, entranceSeconds = 1;
  if (!beast.heroMain || !beast.godBeastMain) return Clear();
  const GodbeastTableData& row = *beast.godBeastMain;
  figure_ = beast.heroMain->animID;
  facing_ = row.overturn != 0 ? -1 : 1;
  restScale_ = {facing_ * row.zoom, row.zoom};

  const Node& holder = stand_.Holder().Position(restPosition_);
  if (const auto& offset = row.drawingOffset; offset.size() == 2)
    restPosition_ = laidOutAt_ + Vec2{static_cast<float>(offset[0]), static_cast<float>(offset[1])};
  holder.Move(restPosition_, framingSeconds);
  holder.Scale({facing_ * entranceScale, entranceScale}).Zoom(restScale_, entranceSeconds);
  stand_.Show(*beast.heroMain);
  stand_.Speak();
}

void BeastShowcase::Rest() const {
  stand_.Holder().Move(restPosition_, framingSeconds);
  stand_.Holder().Zoom(restScale_, framingSeconds);
}

void BeastShowcase::Frame(const std::string& preset, Motion motion) const {
  const auto framing = Assets::Read(preset) ? SceneAssets::Instance().templates.Load(preset) : nullptr;
  if (!framing) return;
  if (motion == Motion::MoveAndZoom) stand_.Holder().Move({framing->position.x, framing->position.y}, framingSeconds);
  stand_.Holder().Zoom({facing_ * framing->scale.x, framing->scale.y}, framingSeconds);
}

}  // namespace vextor
