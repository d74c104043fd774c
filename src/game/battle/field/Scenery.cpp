#include "game/battle/field/Scenery.h"

#include "engine/scene/Figure.h"
#include "engine/scene/Scene.h"
#include "engine/scene/SceneAssets.h"
#include "engine/scene/Sprite.h"
#include "engine/scene/TimelinePlayer.h"
#include "framework/event/EventSystem.h"
#include "framework/resources/AssetPath.h"
#include "game/battle/BackGroundTables.h"
#include "game/battle/BattleEvents.h"

namespace vextor {
namespace {

/// Null when the atlas's picture is missing.
std::shared_ptr<Sprite> CutSprite(std::string picture, const SpriteData& data) {
  const Vec2 size = data.rect.Size() / std::max(data.pixelsPerUnit, 1);
  const Rect box{-data.pivot.x * size.x, (data.pivot.y - 1) * size.y, size.x, size.y};  // the pivot counts from below
  auto shape = Cutout::From({.box = box, .picture = std::move(picture), .part = data.rect});
  if (shape) return std::make_shared<Sprite>(std::move(*shape));
  LogSystem::Error("The sprite {0}: {1}", data.spriteName, shape.error().reason);
  return nullptr;
}

SceneObject& AddLoader(SceneObject& layer, std::string_view name, const auto& entry) {
  SceneObject& loader = layer.AddChild(name);
  loader.position = entry.position;
  loader.rotation = entry.rotation.z;
  // A flat thing that is turned about another axis is only seen narrower, or from behind.
  loader.scale = {entry.scale.x * std::cos(entry.rotation.y * radiansPerDegree),
                  entry.scale.y * std::cos(entry.rotation.x * radiansPerDegree)};
  return loader;
}

BlendKind BlendOf(ShaderType type) {
  switch (type) {
    case ShaderType::Additive:
    case ShaderType::Particles_Additive: return BlendKind::Additive;
    case ShaderType::Particles_Additive_Soft: return BlendKind::AdditiveSoft;
    case ShaderType::Particles_Multiply: return BlendKind::Multiply;
    case ShaderType::Multiply_double:
    case ShaderType::Particles_Multiply_Double: return BlendKind::MultiplyDouble;
    default: return BlendKind::Normal;
  }
}

}  // namespace

int Repeater::CopiesFor(float width, int halfView) {
  if (width >= 2 * halfView) return 2;
  return 2 * halfView / std::max(static_cast<int>(width), 1) + (std::fmod(width, halfView) == 0 ? 1 : 2);
}

Repeater::Repeater(SceneObject& object, const Row& row) : SceneComponent(object), row_(row) {
  for (int i = 0; const auto& copy : object.Children()) copy->position = {row.step * i++, 0, 0};
}

void Repeater::Update() {
  if (object.Children().empty()) return;
  const auto [leftmost, rightmost] =
      std::ranges::minmax(object.Children(), {}, [](const auto& copy) { return copy->position.x; });
  const float left = Scene::MainCamera().position.x - row_.halfView, right = left + 2 * row_.halfView;
  if (right > rightmost->WorldPosition().x + row_.rightEdge && (row_.endLoopX < 1 || right <= row_.endLoopX)) {
    leftmost->position.x = rightmost->position.x + row_.step;
  } else if (left < leftmost->WorldPosition().x + row_.leftEdge && (row_.startLoopX < 1 || left >= row_.startLoopX)) {
    rightmost->position.x = leftmost->position.x - row_.step;
  }
}

SceneObject& LoadSprite(SceneObject& layer, const SceneSprite& entry, int halfView) {
  SceneObject& loader = AddLoader(layer, entry.spriteName, entry);
  const SpriteData* data = Table<TextureAtlasData>().GetSprite(entry.atlasName, entry.spriteName);
  const auto sprite = data ? CutSprite(AssetPath::Background(entry.atlasName), *data) : nullptr;
  if (!sprite) return loader;
  sprite->SetShear({data->shearX, data->shearY});
  const float width = data->rect.width, spacing = entry.loopSpacing;
  for (int i = entry.loop ? Repeater::CopiesFor(width, halfView) : 1; i > 0; --i) {
    SceneObject& copy = loader.AddChild(entry.spriteName);
    copy.Show(sprite);
    copy.order = entry.orderInLayer;
  }
  if (entry.loop) {
    loader.Add<Repeater>(Repeater::Row{width + spacing, (spacing - width * data->pivot.x) * entry.scale.x,
                                       (spacing + width * (1 - data->pivot.x)) * entry.scale.x, entry.startLoopX,
                                       entry.endLoopX, halfView});
  }
  return loader;
}

SceneObject& LoadSceneEffect(SceneObject& layer, const ScenePrefab& entry, int halfView) {
  SceneObject& loader = AddLoader(layer, entry.prefabName, entry);
  if (entry.loop && entry.objectWidth < 1) {
    LogSystem::Error("scenePrefab: {0}    PrefabWidth is zero!!!!", entry.prefabName);
    return loader;
  }
  const std::string path = AssetPath::SceneEffect(entry.prefabName);
  if (!SceneAssets::Instance().templates.Load(path)) return loader;
  for (int i = entry.loop ? Repeater::CopiesFor(entry.objectWidth, halfView) : 1; i > 0; --i) {
    SceneObject& copy = loader.Spawn(path);
    copy.position = {};
    if (entry.ObjLayer != 0) copy.ForEach([&](SceneObject& part) { part.order = entry.ObjLayer; });
  }
  if (entry.loop) {
    const float spacing = entry.loopSpacing, reach = entry.objectWidth / 2 + spacing;
    loader.Add<Repeater>(
        Repeater::Row{entry.objectWidth + spacing, -reach, reach, entry.startLoopX, entry.endLoopX, halfView});
  }
  return loader;
}

std::string GetTextureName(const SceneSprite& entry) {
  return entry.spriteType == SpriteResourceType::UI ? "Res/UI_Res/UI_Pic/" + entry.atlasName
                                                    : AssetPath::Background(entry.atlasName);
}

ShearHelper::ShearHelper(SceneObject& object, ShearSetup setup) : SceneComponent(object), setup_(std::move(setup)) {
  SetSprite(setup_.atlasName, setup_.spriteName);
}

void ShearHelper::SetSprite(const std::string& atlasName, const std::string& spriteName) {
  if (const SpriteData* data = Table<TextureAtlasData>().GetSprite(atlasName, spriteName)) {
    if (auto sprite = CutSprite("BackGround/" + atlasName, *data)) object.Show(std::move(sprite));
  }
  Apply();
}

void ShearHelper::SetShear(Vec2 shear) {
  setup_.shearX = shear.x;
  setup_.shearY = shear.y;
  Apply();
}

void ShearHelper::SetShader(ShaderType type) {
  setup_.shaderType = type;
  Apply();
}

void ShearHelper::Apply() const {
  Sprite* sprite = object.Shown<Sprite>();
  if (!sprite) return;
  sprite->SetShear({setup_.shearX, setup_.shearY});
  sprite->SetBlend(BlendOf(setup_.shaderType));
}

FollowCamera::FollowCamera(SceneObject& object, FollowCameraSetup setup)
    : SceneComponent(object), late_(Loop::Instance().On(FrameStep::Late, [&object, setup] {
        object.SetWorldPosition(Scene::MainCamera().position + Vec3{0, 0, setup.depth});
      })) {}

SceneEffect::SceneEffect(SceneObject& object, const SceneEffectSetup& setup) : SceneComponent(object) {
  life_.Keep(RegisterEvent(MessageDefine::ShowSceneEffect, [&object, setup](const ShowSceneEffectArg& effect) {
    for (const auto& [name, path] :
         {std::pair("BlackMask01_", setup.BlackMask01), {"BlackMask02_", setup.BlackMask02}}) {
      for (const std::string animation : {"Show", "Hide"}) {
        SceneObject* mask = effect.effectName == name + animation ? object.Find(path) : nullptr;
        if (!mask) continue;
        mask->active = true;
        if (Figure* figure = mask->Shown<Figure>()) figure->Play(animation, Playback::Once);
      }
    }
  }));
}

SceneObjectEvent::SceneObjectEvent(SceneObject& object, const SceneObjectEventSetup& setup) : SceneComponent(object) {
  TimelinePlayer& director =
      object.Get<TimelinePlayer>() ? *object.Get<TimelinePlayer>() : object.Add<TimelinePlayer>();
  for (const int event : setup.events) {
    life_.Keep(RegisterEvent(MessageDefine{event}, [&director](const SceneObjectEventArg& wanted) {
      if (!director.object.ActiveInScene()) return;
      const auto timeline =
          SceneAssets::Instance().timelines.Load(AssetPath::SceneEffect("TimeLine/" + wanted.timeLineName));
      if (timeline) return director.Play(*timeline);
      director.Stop();
    }));
  }
}

}  // namespace vextor
