#include "engine/Platform.h"

#include <malloc.h>

#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/device/Input.h"
#include "engine/device/NativeServices.h"
#include "engine/draw/Fonts.h"
#include "engine/draw/Picture.h"
#include "engine/files/Assets.h"
#include "engine/net/Sockets.h"
#include "engine/scene/ComponentKinds.h"
#include "engine/scene/Scene.h"
#include "engine/scene/SceneAssets.h"
#include "engine/sound/Sound.h"
#include "engine/time/Loop.h"
#include "engine/time/Tween.h"
#include "engine/ui/Packages.h"
#include "engine/ui/Stage.h"
#include "engine/web/WebRequest.h"

namespace vextor {

struct Platform::Services {
  const PlatformOptions options;
  Files files{options.folders};
  Assets assets{};
  Loop loop{options.headless ? Pace::Simulated : Pace::Real};
  Tweens tweens{};
  Device device{options};
  NativeServices native{};
  Input input{};
  Display display{options};
  Fonts fonts{};
  Pictures pictures{};
  SceneAssets sceneAssets{};
  ComponentKinds componentKinds{};
  Scene scene{};
  Sockets sockets{};
  Web web{};
  Mixer mixer{options.headless ? Loudspeaker::Absent : Loudspeaker::Present};
  Packages packages{};
  Stage stage{};
};

Platform::Platform(const PlatformOptions& options) : services_(new Services{options}) {
#ifdef M_ARENA_MAX
  // Pictures are decoded by passing threads. With a heap for each, what one has freed would be of no use to the next,
  // and the process would grow with every scene.
  mallopt(M_ARENA_MAX, 1);
#endif
}

Platform::~Platform() { services_->loop.AwaitBackground(); }  // preloading uses services that end before the loop

}  // namespace vextor
