// The layered backgrounds of battles and of the shooter, and the atlases that their sprites are cut from.
// All editions share them.
#pragma once

#include "engine/Geometry.h"
#include "framework/tables/Table.h"

namespace vextor {

enum class SceneObjectType { Sprite, Object };

enum class SpriteResourceType { Map, UI, Effect, NormalHead, HeroPic };

struct SceneSprite {
  SceneObjectType objectType{};
  Vec3 position;
  Vec3 rotation;  ///< in degrees
  Vec3 scale = {1, 1, 1};
  bool loop = false;   ///< repeats sideways
  int startLoopX = 0;  ///< the limits of the repetition; 0 or less: none
  int endLoopX = 0;
  int loopSpacing = 0;  ///< between two copies
  SpriteResourceType spriteType{};
  std::string atlasName;
  std::string spriteName;
  float shearX = 0;
  float shearY = 0;
  int pixelsPerUnit = 0;
  Color color;
  int orderInLayer = 0;
};

/// An effect in a layer, placed and repeated as a sprite is.
struct ScenePrefab {
  SceneObjectType objectType{};
  Vec3 position;
  Vec3 rotation;
  Vec3 scale = {1, 1, 1};
  bool loop = false;
  int startLoopX = 0;
  int endLoopX = 0;
  int loopSpacing = 0;
  std::string prefabName;
  int objectWidth = 0;  ///< of one copy
  Vec3 objectRotation;
  Vec3 objectScale = {1, 1, 1};
  bool isProEffect = false;  ///< only where fine effects are on
  int ObjLayer = 0;          ///< its drawing order; 0 leaves the effect's own
};

struct SceneLayer {
  std::vector<SceneSprite> sceneSprite;
  std::vector<ScenePrefab> scenePrefab;
};

struct BackGroundData {
  int backGroundID = 0;                     ///< above 900000 the camera may go further
  std::vector<SceneLayer> layer;            ///< up to nine
  std::vector<float> backGoroundMoveSpeed;  ///< how each layer follows the camera
  Vec2 sceneSize = {1024, 578};
  int orthographicSize = 288;  ///< half the camera's height
  Color backgroundColor;
  Vec3 leftCenter;   ///< of the second team
  Vec3 rightCenter;  ///< of the first team
  Vec3 midCenter;
};

struct GameBackGroundData {
  static constexpr TableName table{"BackGroundData", {}, TableFolder::Common};

  const BackGroundData* GetBackGroundData(int id) const { return backGroundData.Find(id); }

  /// For those who build backgrounds, on a table of their own: replaces the record of that id, if there is one.
  void SetBackGroundData(const BackGroundData& data);

  KeyedRows<BackGroundData, &BackGroundData::backGroundID, Duplicates::FirstWins> backGroundData;
};

struct SpriteData {
  std::string spriteName;
  Rect rect;   ///< in the atlas, in pixels
  Vec2 pivot;  ///< from 0 to 1
  Vec4 border;
  int pixelsPerUnit = 1;
  unsigned extrude = 1;
  int spriteMeshType = 0;
  SpriteResourceType spriteResourceType{};
  float shearX = 0;
  float shearY = 0;
  std::string shaderType = "Shader/2DSprites";
};

struct GameAtlasData {
  const SpriteData* GetSprite(std::string_view name) const {
    return FirstRow(spriteData, [name](const SpriteData& sprite) { return sprite.spriteName == name; });
  }

  std::string atlasName;
  std::vector<SpriteData> spriteData;
};

struct TextureAtlasData {
  static constexpr TableName table{"AtlasData", {}, TableFolder::Common};

  const GameAtlasData* GetAtlas(std::string_view name) const { return atlasData.Find(name); }

  /// A sprite and an atlas whose names both end in "_x" come before the plain ones.
  const SpriteData* GetSprite(const std::string& atlasName, const std::string& spriteName) const {
    for (const char* ending : {"_x", ""}) {
      const auto* atlas = GetAtlas(atlasName + ending);
      if (const auto* sprite = atlas ? atlas->GetSprite(spriteName + ending) : nullptr) return sprite;
    }
    return nullptr;
  }

  KeyedRows<GameAtlasData, &GameAtlasData::atlasName, Duplicates::FirstWins> atlasData;
};

}  // namespace vextor
