// What is seen of a battle besides the fighters' own moves: where they stand, projectiles and effects.
#pragma once

#include "engine/Geometry.h"
#include "framework/tables/Table.h"

namespace vextor {

class LuaEnv;
class LuaValue;

/// Places as x, y, z: 1 to 7 of the first team, 11 to 17 of the other.
struct ActorPositionTableData {
  int actornum = 0;  ///< the fighters on a side, or the number of a special layout
  std::vector<int> position_1;
  float scale_1 = 0;
  std::vector<int> position_2;
  float scale_2 = 0;
  std::vector<int> position_3;
  float scale_3 = 0;
  std::vector<int> position_4;
  float scale_4 = 0;
  std::vector<int> position_5;
  float scale_5 = 0;
  std::vector<int> position_6;
  float scale_6 = 0;
  std::vector<int> position_7;
  float scale_7 = 0;
  std::vector<int> position_11;
  float scale_11 = 0;
  std::vector<int> position_12;
  float scale_12 = 0;
  std::vector<int> position_13;
  float scale_13 = 0;
  std::vector<int> position_14;
  float scale_14 = 0;
  std::vector<int> position_15;
  float scale_15 = 0;
  std::vector<int> position_16;
  float scale_16 = 0;
  std::vector<int> position_17;
  float scale_17 = 0;
};

struct ActorPositionDataSet {
  static constexpr TableName table{"ActorPositionData", "actorPositionDataSet"};

  /// The origin and full size where the table has nothing.
  struct Place {
    Vec3 position;
    float scale = 1;

    /// Two results: `local position, scale = ...`
    LuaValue ToScript(LuaEnv& env) const;
  };

  /// `index` counts from 0.
  Place GetHeroPos(int teamId, int teamHeroNum, int index) const;

  /// `pos` is 1 to 6 or 11 to 16.
  Place GetSpecialPos(int specialIndex, int pos) const;

  KeyedRows<ActorPositionTableData, &ActorPositionTableData::actornum> ActorPositionList;
};

struct BulletTableData {
  int id = 0;
  std::string prefabType;
  std::string prefabName;
  bool NeedTarget = false;
  bool CreateOnTarget = false;
  int speed = 0;
  float shakeX = 0;
  float shakeY = 0;
  float shakeTime = 0;
  float timeScaleVal = 0;
  float timeScaleTime = 0;
  bool needHitPause = false;
  float hitPauseTime = 0;
  int hitTimes = 0;
};

struct BulletDataSet {
  static constexpr TableName table{"BulletData", "bulletDataSet"};

  const BulletTableData* GetBulletData(int id) const { return bulletList.Find(id); }

  KeyedRows<BulletTableData> bulletList;
};

enum class EffectFileType { Prefab = 1, Animation, Script };

enum class AvatarPosEnum { Head = 1, Body, Foot };

enum class FocusPos { CurPlayer, CameraCenter };

struct EffectData {
  int effectID = 0;
  EffectFileType fileType{};
  std::string path;
  std::string scriptName;
  float lifeTime = 0;
  AvatarPosEnum posEnum{};  ///< where on the fighter
  bool isFollowAvatar = false;
  bool isFlipWithAvatar = false;
  Vec3 shakePos;
  float timeScaleVal = 0;
  Color flashEndColor;
  int flashCount = 0;
  FocusPos blurPos{};
  float blurValue = 0;
  float changeBlurTime = 0;
  float blurLastTime = 0;
  float cameraSize = 0;
  float changeSizeTime = 0;
  float changeSizeLastTime = 0;
  float blackValue = 0;
  float blackTime = 0;
  float blackLastTime = 0;
};

struct EffectDataSet {
  static constexpr TableName table{"EffectData", "effectlDataSet"};

  /// An unknown id is logged.
  const EffectData* GetEffectData(int id) const;

  KeyedRows<EffectData, &EffectData::effectID> effectList;
};

}  // namespace vextor
