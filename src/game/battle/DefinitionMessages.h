// The rules that the client copies from its tables and hands to the battle library once, so that a battle can name
// skills and buffs by id alone. A field without a remark is the table's column of about that name.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/battle/BattleEnums.h"

namespace vextor {

/// One operation of an effect, as parsed from a table's text.
struct EffectOpInfo {
  Optional<1, std::string> effectLogicName;  // in lower case
  Repeated<2, std::string> effectLogicParams;
  Undeclared undeclared;
};

/// Operations in their order.
struct EffectOpsList {
  Repeated<1, EffectOpInfo> effectOps;
  Optional<2, bool> isRevert;  // the text was just "revert"
  Undeclared undeclared;
};

/// A buff: a BuffTableData row. The buffs of an account are buffInfo.
struct BuffInfo {
  Optional<1, int32_t> id;
  Optional<2, std::string> buffName;  // a text id, in digits
  Optional<3, int32_t> buffType;
  Optional<4, int32_t> elementType;
  Optional<5, int32_t> buffLevel;
  Optional<6, int32_t> lifeTime;  // rounds; 0 for no limit
  Optional<7, int32_t> endless;   // 1 or more: its remaining life is not shown
  Optional<8, int32_t> addOnDead;
  Optional<9, int32_t> canDispel;
  Optional<10, int32_t> removeDead;
  Optional<11, int32_t> curRoundDecLife;
  Optional<20, int32_t> layerMax;
  Optional<21, int32_t> maxEvolution;
  Optional<22, int32_t> addtype;   // layers are shown unless this is 0 or 2
  Optional<23, int32_t> buffMark;  // above 0 it strengthens, below 0 it weakens
  Optional<24, std::string> tags;
  Optional<30, EffectOpsList> addOps;
  Optional<31, EffectOpsList> removeOps;
  Optional<32, EffectOpsList> tickOps_Start;
  Optional<33, EffectOpsList> tickOps_End;
  Optional<34, EffectOpsList> levelUpOps;
  Optional<35, EffectOpsList> levelDownOps;
  Optional<38, EffectOpsList> fuseOps;
  Optional<40, int32_t> display;  // above 0 it has an icon; 1 also lists it in the popup
  Optional<41, std::string> Fusion;
  Optional<42, int32_t> musthit;
  Optional<45, int32_t> dispelNotOps;
  Optional<46, int32_t> removeOnStageEnd;  // the column removePveBattle
  Undeclared undeclared;
};

/// The name of a buff tag.
struct BuffTagInfo {
  Optional<1, int32_t> id;
  Optional<2, std::string> buffTag;
  Undeclared undeclared;
};

/// Two buffs that turn into a third.
struct BuffFusionInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> basebuffid;  // already on the fighter
  Optional<3, int32_t> addbuffid;   // being added
  Optional<4, int32_t> outputbuffid;
  Undeclared undeclared;
};

/// An active skill: a SkillTableData row.
struct SkillInfo {
  /// A boom id and the skill that goes with it.
  struct BoomInfo {
    Optional<1, int32_t> boomID;
    Optional<2, int32_t> boomSkillID;
    Undeclared undeclared;
  };

  /// A choice of targets and what is done to them.
  struct EffectGroup {
    Optional<1, int32_t> selectArmy;    // the side to choose from
    Optional<2, int32_t> targetSelect;  // the column selectLogic
    Repeated<3, std::string> targetParams;
    Repeated<4, EffectOpsList> effectOpsList;  // always three
    Undeclared undeclared;
  };

  Optional<1, int32_t> id;
  Optional<2, int32_t> skillType;
  Optional<3, std::string> skillName;  // a text id, in digits
  Optional<4, int32_t> coolDown;
  Optional<5, int32_t> hpState;  // health gate in percent; positive: at most so much
  Optional<6, int32_t> gainSp;   // negative for a cost
  Optional<7, int32_t> skillTime;
  Optional<8, int32_t> extraTime;
  Repeated<10, EffectGroup> effectGroups;  // always three
  Optional<11, std::string> skillLogic;    // the column AtkLogic
  Repeated<12, std::string> logicParams;   // always six, empty ones included
  Repeated<13, BoomInfo> boomInfos;        // always three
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
  Optional<25, int32_t> chooseLogic;  // whom the player may pick as its target
  Undeclared undeclared;
};

/// A passive skill: a PassiveSkillTableData row.
struct PassiveSkillInfo {
  /// One effect, by name.
  struct PassiveEffectLogicInfo {
    Optional<1, std::string> effectLogic;
    Repeated<2, std::string> effectParams;
    Undeclared undeclared;
  };

  /// One condition, by name.
  struct PassivePreconditionInfo {
    Optional<1, std::string> precondition;
    Repeated<2, std::string> preParams;
    Undeclared undeclared;
  };

  Optional<1, int64_t> id;
  Optional<2, std::string> name;  // the designer's remark, not a text id
  Optional<3, int32_t> coolDown;
  Optional<4, int32_t> passiveSkillType;
  Optional<5, int32_t> skillTime;
  Optional<6, int32_t> roundEffectCount;
  Optional<7, bool> mustAlive;
  Optional<10, std::string> when;                       // the moment at which it applies
  Repeated<11, PassivePreconditionInfo> preconditions;  // up to six; empty columns are left out
  Repeated<12, PassiveEffectLogicInfo> effectLogics;    // always three
  Optional<14, int32_t> initCoolDown;
  Undeclared undeclared;
};

/// A talent, built like a skill: a TalentTableData row.
struct TalentInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> skillGroupId;  // fighters carry only talents where this is above 0
  Optional<4, int32_t> coolDown;
  Optional<5, int32_t> gainSp;
  Optional<10, std::string> skillLogic;
  Repeated<11, std::string> logicParams;
  Repeated<12, SkillInfo::EffectGroup> effectGroups;
  Optional<13, int32_t> boomID;
  Optional<14, int32_t> boomSkillID;
  Undeclared undeclared;
};

/// A skill of the scene itself: a SceneSkillTableData row.
struct SceneSkillInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> lastRound;
  Optional<3, int32_t> roundSkill;
  Undeclared undeclared;
};

/// A guardian beast's core and the skill that it casts.
struct GodBeastCoreInfo {
  Optional<1, int32_t> id;
  Optional<4, int32_t> coreSkillId;
  Undeclared undeclared;
};

/// A weather: a WeatherTableData row. Each list of rounds is a lower and an upper bound.
struct WeatherSkillInfo {
  Optional<1, int32_t> weatherId;
  Optional<2, int32_t> skillId_1;
  Optional<3, int32_t> skillId_2;
  Optional<4, int32_t> weatherType;
  Repeated<5, int32_t> weatherChangeRound_1;       // the columns weatherforecast...
  Repeated<6, int32_t> weatherChangeRound_2;       // the columns skillforecast...
  Repeated<7, int32_t> initialWeatherChangeRound;  // the columns initialforecast...
  Undeclared undeclared;
};

/// A battle item of the secret area and the skill that it casts.
struct BattleItemInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> skillId;
  Undeclared undeclared;
};

/// All definitions, one entry for each row of each table, in the tables' order.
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
