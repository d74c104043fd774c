#include "game/battle/ui/SkillEffects.h"

#include "engine/Json.h"
#include "engine/scene/SceneAssets.h"
#include "framework/audio/SoundCues.h"
#include "framework/resources/AssetPath.h"

namespace vextor {
namespace {

void PlaySoundOf(const ObjectTemplate::Component& component, Lifetime& shown) {
  const auto read = [&](auto& cue) { return ReadJsonValue(component.fields, cue, UnknownMembers::Report).empty(); };
  if (component.kind == "AutoPlaySound" || component.kind == "AutoPlaySoundEffect") {
    if (AutoPlaySound cue; read(cue)) cue.PlayAll(shown);
  } else if (component.kind == "AudioEffectController") {
    if (AudioEffectController cue; read(cue)) cue.OnShown(shown);
  }
}

void PutEffects(const Node& parent, const ObjectTemplate& object) {
  if (!object.active) return;
  const Node node = parent.Put(Node::Create()).Touchable(false).Size({});
  node.Position({object.position.x, -object.position.y}).Scale(object.scale).Turn(-object.rotation);
  if (auto drawable = object.MakeDrawable()) node.Host(std::move(drawable));
  for (const auto& component : object.components) PlaySoundOf(component, node.Life());
  for (const ObjectTemplate& child : object.children) PutEffects(node, child);
}

}  // namespace

void ShowSkillEffect(const Node& holder, std::string_view name) {
  std::ranges::for_each(holder.Children(), &Node::Dispose);
  if (name.empty()) return;
  if (const auto object = SceneAssets::Instance().templates.Find(AssetPath::SkillEffectPrefab(name)))
    PutEffects(holder, *object);
}

}  // namespace vextor
