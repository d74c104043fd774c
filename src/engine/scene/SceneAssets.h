// The decoded files of figures, effects, object templates and timelines. All can be preloaded, with their pictures:
//
//   co_await SceneAssets::Instance().figures.Preload(path);
#pragma once

#include "engine/scene/FigureData.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/ParticleData.h"
#include "engine/scene/Timeline.h"

namespace vextor {

class SceneAssets : public Single<SceneAssets> {
 public:
  SceneAssets() = default;

  /// Frees those that nothing shows. Their pictures go with the next Pictures::Sweep.
  void Sweep() {
    figures.Sweep();
    effects.Sweep();
    templates.Sweep();
    timelines.Sweep();
  }

  AssetCache<FigureData> figures{FigureData::Decode};
  AssetCache<ParticleData> effects{ParticleData::Decode};
  AssetCache<ObjectTemplate> templates{ObjectTemplate::Decode};
  AssetCache<Timeline> timelines{[](std::string_view json) { return Instance().clipKinds.Read(json); }};
  ClipKinds clipKinds;
};

}  // namespace vextor
