#include "game/update/ModResourceUpdate.h"

#include "engine/draw/Picture.h"
#include "engine/ui/Packages.h"
#include "framework/GameEngine.h"

namespace vextor {

void ModResourceUpdate::Init(const EventArgs&) {
  Listen(MessageDefine::UpdateFinish, &ModResourceUpdate::OnUpdateFinish);
  Listen(MessageDefine::LogoFinish, &ModResourceUpdate::OnLogoFinish);
  OnLogoFinish();
}

void ModResourceUpdate::OnLogoFinish() { window_.emplace().Show(); }

void ModResourceUpdate::OnUpdateFinish() {
  window_.reset();
  // The screen has shown the built-in theme and pictures, of which the bundles may have newer ones.
  Packages::Instance().Clear();
  Pictures::Sweep();
  GameEngine::Instance().InitOther();
  PostEvent(MessageInternal::Transmit_Mod, EventModTransmitArgs{.type = ModType::Login});
}

}  // namespace vextor
