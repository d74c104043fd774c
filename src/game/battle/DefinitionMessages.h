// The messages of battle.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/battle/BattleEnums.h"

namespace vextor {

struct EffectOpInfo {
  Optional<1, std::string> effectLogicName;
  Repeated<2, std::string> effectLogicParams;
  Undeclared undeclared;
};

struct EffectOpsList {
  Repeated<1, EffectOpInfo> effectOps;
  Optional<2, bool> isRevert;
  Undeclared undeclared;
};

struct SkillInfo {
  struct BoomInfo {
    Optional<1, int32_t> boomID;
    Optional<2, int32_t> boomSkillID;
    Undeclared undeclared;
  };

  struct EffectGroup {
    Optional<1, int32_t> selectArmy;
    Optional<2, int32_t> targetSelect;
    Repeated<3, std::string> targetParams;
    Repeated<4, EffectOpsList> effectOpsList;
    Undeclared undeclared;
  };

  Optional<1, int32_t> id;
  Optional<2, int32_t> skillType;
  Optional<3, std::string> skillName;
  Optional<4, int32_t> coolDown;
  Optional<5, int32_t> hpState;
  Optional<6, int32_t> gainSp;
  Optional<7, int32_t> skillTime;
  Optional<8, int32_t> extraTime;
  Repeated<10, EffectGroup> effectGroups;
  Optional<11, std::string> skillLogic;
  Repeated<12, std::string> logicParams;
  Repeated<13, BoomInfo> boomInfos;
  Optional<14, int32_t> initCoolDown;
  Optional<15, int32_t> animTime;
  Optional<16, int32_t> skillCondition;
  Repeated<17, std::string> skillConditionParams;
  Optional<18, int32_t> aiSkillCondition;
  Repeated<19, std::string> aiSkillConditionParams;
  Optional<20, int32_t> aiSkillTarget;
  Repeated<21, std::string> aiSkillTargetParams;
  Optional<22, int32_t> aiSkillTarget_2;
  Repeated<23, std::string> aiSkillTargetParams_2;
  Optional<24, int32_t> aiSkillFocus;
  Optional<25, int32_t> chooseLogic;
  Undeclared undeclared;
};

struct SceneSkillInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> lastRound;
  Optional<3, int32_t> roundSkill;
  Undeclared undeclared;
};

struct BuffInfo {
  Optional<1, int32_t> id;
  Optional<2, std::string> buffName;
  Optional<3, int32_t> buffType;
  Optional<4, int32_t> elementType;
  Optional<5, int32_t> buffLevel;
  Optional<6, int32_t> lifeTime;
  Optional<7, int32_t> endless;
  Optional<8, int32_t> addOnDead;
  Optional<9, int32_t> canDispel;
  Optional<10, int32_t> removeDead;
  Optional<11, int32_t> curRoundDecLife;
  Optional<20, int32_t> layerMax;
  Optional<21, int32_t> maxEvolution;
  Optional<22, int32_t> addtype;
  Optional<23, int32_t> buffMark;
  Optional<24, std::string> tags;
  Optional<30, EffectOpsList> addOps;
  Optional<31, EffectOpsList> removeOps;
  Optional<32, EffectOpsList> tickOps_Start;
  Optional<33, EffectOpsList> tickOps_End;
  Optional<34, EffectOpsList> levelUpOps;
  Optional<35, EffectOpsList> levelDownOps;
  Optional<38, EffectOpsList> fuseOps;
  Optional<40, int32_t> display;
  Optional<41, std::string> Fusion;
  Optional<42, int32_t> musthit;
  Optional<45, int32_t> dispelNotOps;
  Optional<46, int32_t> removeOnStageEnd;
  Undeclared undeclared;
};

struct BuffFusionInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> basebuffid;
  Optional<3, int32_t> addbuffid;
  Optional<4, int32_t> outputbuffid;
  Undeclared undeclared;
};

struct GodBeastCoreInfo {
  Optional<1, int32_t> id;
  Optional<4, int32_t> coreSkillId;
  Undeclared undeclared;
};

struct PassiveSkillInfo {
  struct PassiveEffectLogicInfo {
    Optional<1, std::string> effectLogic;
    Repeated<2, std::string> effectParams;
    Undeclared undeclared;
  };

  struct PassivePreconditionInfo {
    Optional<1, std::string> precondition;
    Repeated<2, std::string> preParams;
    Undeclared undeclared;
  };

  Optional<1, int64_t> id;
  Optional<2, std::string> name;
  Optional<3, int32_t> coolDown;
  Optional<4, int32_t> passiveSkillType;
  Optional<5, int32_t> skillTime;
  Optional<6, int32_t> roundEffectCount;
  Optional<7, bool> mustAlive;
  Optional<10, std::string> when;
  Repeated<11, PassivePreconditionInfo> preconditions;
  Repeated<12, PassiveEffectLogicInfo> effectLogics;
  Optional<14, int32_t> initCoolDown;
  Undeclared undeclared;
};

struct TalentInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> skillGroupId;
  Optional<4, int32_t> coolDown;
  Optional<5, int32_t> gainSp;
  Optional<10, std::string> skillLogic;
  Repeated<11, std::string> logicParams;
  Repeated<12, SkillInfo::EffectGroup> effectGroups;
  Optional<13, int32_t> boomID;
  Optional<14, int32_t> boomSkillID;
  Undeclared undeclared;
};

struct WeatherSkillInfo {
  Optional<1, int32_t> weatherId;
  Optional<2, int32_t> skillId_1;
  Optional<3, int32_t> skillId_2;
  Optional<4, int32_t> weatherType;
  Repeated<5, int32_t> weatherChangeRound_1;
  Repeated<6, int32_t> weatherChangeRound_2;
  Repeated<7, int32_t> initialWeatherChangeRound;
  Undeclared undeclared;
};

struct BattleItemInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> skillId;
  Undeclared undeclared;
};

struct BuffTagInfo {
  Optional<1, int32_t> id;
  Optional<2, std::string> buffTag;
  Undeclared undeclared;
};

struct GameBattle_InitSkill {
  static constexpr GameMessageDefine messageId{5002};
  Repeated<1, SkillInfo> skillInfos;
  Repeated<2, SceneSkillInfo> sceneSkillInfos;
  Repeated<3, BuffInfo> buffInfos;
  Repeated<4, BuffFusionInfo> buffFusions;
  Repeated<5, GodBeastCoreInfo> coreInfos;
  Repeated<6, PassiveSkillInfo> passiveSkillInfos;
  Repeated<7, TalentInfo> talentInfos;
  Repeated<8, WeatherSkillInfo> weatherSkillInfos;
  Repeated<9, BattleItemInfo> itemInfos;
  Repeated<10, BuffTagInfo> buffTags;
  Undeclared undeclared;
};

MessageFamily DefinitionMessages();

}  // namespace vextor
