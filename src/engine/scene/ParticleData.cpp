/*
 * Checks emitters, from an effect file or a template, and pairs each with its finished Cutout in a
 * layer, in the order given.
 */
#include "engine/scene/ParticleData.h"

#include "engine/Json.h"

namespace vextor {

struct EffectFile {
  std::vector<Emitter> emitters;
};

Result<ParticleData> ParticleData::Decode(std::string_view json) {
  const auto file = FromJson<EffectFile>(json, UnknownMembers::Report);
  return file ? From(file->emitters) : file.error();
}

Result<ParticleData> ParticleData::From(const std::vector<Emitter>& emitters) {
  ParticleData data;
  for (const Emitter& emitter : emitters) {
    // Written as a negation so that NaN fails too. Each earlier emitter added one layer, so the
    // size is this one's index.
    if (!(emitter.life > 0)) return Fail("emitters[{0}]: its life must be above 0", data.layers.size());
    auto shape = Cutout::From(emitter.shape);
    if (!shape) return Fail("emitters[{0}]: {1}", data.layers.size(), shape.error().reason);
    data.layers.push_back({emitter, std::move(*shape)});
  }
  return data;
}

}  // namespace vextor
