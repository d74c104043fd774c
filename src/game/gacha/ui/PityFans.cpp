#include "game/gacha/ui/PityFans.h"

#include "framework/GameEngine.h"
#include "game/gacha/GachaTables.h"
#include "game/hero/HeroEnums.h"

namespace vextor {

void GachaFanButton::SetFan(PityState pity) const {
  const GachaPoolSecurity* stage = Table<GachaDataSet>().GetPoolSecurity(pity.stage);
  ui.Show(stage != nullptr);
  if (!stage) return;
  ui.Page("colorQuality", pity.stage);
  ui["loderBack"].Icon("GachaUI", stage->mainBg);
  ui["loderFlower"].Icon("GachaUI", stage->mainFg).Value(double(pity.count) / std::max(stage->num, 1));
  ui["num"].Text(Format("{0}/{1}", pity.count, stage->num));

  if (pity.count == stage->num) {
    ui["effect"].Effect("ui_rotatelight");
    ui["quality"].Icon(stage->fullQua);
  } else {
    const bool special = GameEngine::Instance().config.spTest && pity.stage == HQ_SSR;
    ui["effect"].Host(nullptr);
    ui["quality"].Icon(special ? "ui://naoy299zslgc6uftl" : stage->currentQua);
  }
}

void GachaResultFan::Clear() {
  group_.Rewind("close");  // the last result may have been left while the fan was shut
  stage_ = nullptr;
  cur_ = -1;
}

void GachaResultFan::InitColorValue(PityState pity) {
  SetColor(pity.stage);
  SetValue(pity.count);
}

void GachaResultFan::SetColor(int stage) {
  if (stage_ && stage_->id == stage) return;
  group_.Rewind("close");
  stage_ = Table<GachaDataSet>().GetPoolSecurity(stage);
  cur_ = -1;  // the same count of other leaves is yet to be drawn
  leaves_.clear();
  if (!stage_) return;
  ui.Page("type", stage_->num)["flower"].Page("colorQuality", stage);
  group_ = ui[Format("num{0}", stage_->num)];
  leaves_ = group_.Family("bar{0}", stage_->num);
  group_["barWhite"].Hide();
}

void GachaResultFan::SetValue(int filled) {
  if (!stage_ || filled == cur_) return;
  cur_ = filled;
  for (int index = 0; const Node& leaf : leaves_)
    leaf.Icon("GachaUI", index++ < filled ? stage_->resultTrue : stage_->resultNull);

  const Node flower = ui["flower"];
  flower["num"].Text(Format("{0}/{1}", filled, stage_->num));
  flower["quality"].Icon(isFull() ? stage_->fullQua : stage_->currentQua);
  if (isFull()) {
    flower.Play("full");
  } else {
    flower.Stop("full")["quality"].Scale({1, 1});
  }
}

void GachaResultFan::Add() {
  if (cur_ < 0 || cur_ >= std::ssize(leaves_)) return;
  const Node flash = group_["barWhite"].Show().Turn(leaves_[cur_].Turn());
  SetValue(cur_ + 1);
  group_.Play("full", [flash] { flash.Hide(); });
}

Vec2 GachaResultFan::GetLeafPos(int index) const {
  if (index < 0 || index >= std::ssize(leaves_)) return ui.Position();
  const Vec2 size = leaves_.front().Size();
  return ui.Parent().FromRoot(leaves_[index].ToRoot({0.4f * size.x, 0.6f * size.y}));
}

}  // namespace vextor
