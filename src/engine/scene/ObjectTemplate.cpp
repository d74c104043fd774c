/*
 * Turns the JSON of an object tree into a checked ObjectTemplate, and a template into the drawable
 * it shows. Decode parses, then Check walks the whole tree, so a bad shape or emitter fails the
 * load. MakeDrawable builds the shapes anew on each call, for one object without its children.
 */
#include "engine/scene/ObjectTemplate.h"

#include "engine/Json.h"
#include "engine/scene/Figure.h"
#include "engine/scene/ParticleEffect.h"
#include "engine/scene/Sprite.h"

namespace vextor {
namespace {

Result<> Check(const ObjectTemplate& object) {
  // The bools add up as ints: a sprite with an effect gives 2 and fails, nothing at all gives 0
  // and passes.
  if (object.sprite.has_value() + !object.figure.empty() + !object.effect.empty() + !object.emitters.empty() > 1) {
    return Fail("{0}: shows more than one of sprite, figure, effect and emitters", object.name);
  }
  if (object.sprite) {
    if (const auto shape = Cutout::From(*object.sprite); !shape)
      return Fail("{0}: {1}", object.name, shape.error().reason);
  }
  if (const auto effect = ParticleData::From(object.emitters); !effect)
    return Fail("{0}: {1}", object.name, effect.error().reason);
  for (const ObjectTemplate& child : object.children) {
    // Each level puts its name in front, so a fault in "hand" below "body" reads "body/hand: ...".
    if (const auto sound = Check(child); !sound) return Fail("{0}/{1}", object.name, sound.error().reason);
  }
  return {};
}

}  // namespace

Result<ObjectTemplate> ObjectTemplate::Decode(std::string_view json) {
  auto root = FromJson<ObjectTemplate>(json, UnknownMembers::Report);
  if (!root) return root;
  const auto sound = Check(*root);
  return sound ? root : sound.error();
}

std::shared_ptr<Drawable> ObjectTemplate::MakeDrawable() const {
  if (sprite) {
    auto shape = Cutout::From(*sprite);
    return shape ? std::make_shared<Sprite>(std::move(*shape)) : nullptr;
  }
  if (!effect.empty()) return std::make_shared<ParticleEffect>(effect);
  if (!emitters.empty()) {
    auto data = ParticleData::From(emitters);
    return data ? std::make_shared<ParticleEffect>(std::make_shared<ParticleData>(std::move(*data))) : nullptr;
  }
  if (figure.empty()) return nullptr;
  const auto made = std::make_shared<Figure>(figure);
  if (!animation.empty()) made->Play(animation);
  return made;
}

}  // namespace vextor
