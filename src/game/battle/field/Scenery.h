// The pieces that backgrounds are made of.
#pragma once

#include "engine/draw/Canvas.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Lifetime.h"
#include "framework/event/MessageDefine.h"

namespace vextor {

struct ScenePrefab;
struct SceneSprite;

/// Lays its object's children side by side, and moves the outermost to the other end when the view passes an end.
class Repeater : public SceneComponent {
 public:
  struct Row {
    float step = 0;                     ///< from one copy to the next
    float leftEdge = 0, rightEdge = 0;  ///< in the world, from a copy's place
    int startLoopX = 0, endLoopX = 0;   ///< the view beyond which nothing moves; 0 or less: none
    int halfView = 0;
  };

  /// How many copies of that width cover the view wherever it is.
  static int CopiesFor(float width, int halfView);

  Repeater(SceneObject& object, const Row& row);

  void Update() override;

 private:
  const Row row_;
};

/// These build an entry of a background as a new child of `layer`. `halfView` is half the view's width in the world.
SceneObject& LoadSprite(SceneObject& layer, const SceneSprite& entry, int halfView);
SceneObject& LoadSceneEffect(SceneObject& layer, const ScenePrefab& entry, int halfView);

/// For those who build backgrounds: where the picture behind the entry's atlas is kept.
std::string GetTextureName(const SceneSprite& entry);

enum class ShaderType {
  Normal,
  Additive,
  Multiply_double,
  Particles_Additive,
  Particles_Additive_Soft,
  Particles_Multiply,
  Particles_Multiply_Double,
};

struct ShearSetup {
  std::string atlasName, spriteName;
  float shearX = 0, shearY = 0;
  ShaderType shaderType = ShaderType::Normal;
};

/// Shows a sprite of an atlas, sheared.
class ShearHelper : public SceneComponent {
 public:
  ShearHelper(SceneObject& object, ShearSetup setup);

  /// Names that the atlases lack leave the sprite as it is.
  void SetSprite(const std::string& atlasName, const std::string& spriteName);
  void SetShear(Vec2 shear);
  void SetShader(ShaderType type);

 private:
  void Apply() const;

  ShearSetup setup_;
};

struct FollowCameraSetup {
  float depth = 0;  ///< in front of the camera
};

class FollowCamera : public SceneComponent {
 public:
  FollowCamera(SceneObject& object, FollowCameraSetup setup);

 private:
  Subscription late_;
};

struct SceneEffectSetup {
  std::string BlackMask01 = "BlackMask01", BlackMask02 = "BlackMask02";  ///< paths of objects that show figures
};

/// Answers ShowSceneEffect by playing "Show" or "Hide" of a mask.
class SceneEffect : public SceneComponent {
 public:
  SceneEffect(SceneObject& object, const SceneEffectSetup& setup);

 private:
  Lifetime life_;
};

struct SceneObjectEventSetup {
  std::vector<int> events;  ///< of MessageDefine
};

/// Plays the scene's timeline that one of these events names.
class SceneObjectEvent : public SceneComponent {
 public:
  SceneObjectEvent(SceneObject& object, const SceneObjectEventSetup& setup);

 private:
  Lifetime life_;
};

}  // namespace vextor
