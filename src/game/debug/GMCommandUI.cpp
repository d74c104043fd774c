#include "game/debug/GMCommandUI.h"

#include "engine/Text.h"
#include "framework/network/Send.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"
#include "game/battle/ControlMessages.h"
#include "game/debug/DebugMessages.h"
#include "game/debug/GMMacros.h"
#include "game/tutorial/TutorialMessages.h"
#include "game/tutorial/TutorialTables.h"

namespace vextor {
namespace {

struct SentCommand {
  std::string_view name, keyword, parameters, help;
};

// clang-format off
constexpr SentCommand serverCommands[] = {
    {"AddMaterial", "addmaterial", "ItemID number", "获得材料(AddMaterial:ID:数量)"},
    {"AddItem", "additem", "ItemID number", "获得物品(AddItem:ID:数量)"},
    {"DoGuildDuty", "doguildduty", "type count", "完成公会任务次数(DoGuildDuty：类型 次数)"},
    {"SetGuildMission", "setguildmission", "type missionId", "设置公会任务(SetGuildMission：位置(1到4) 任务id)"},
    {"Saodang", "saodang", "times", "扫荡刚打完的关卡(Saodang：次数)"},
    {"AddStamina", "addstamina", "number", "获得体力(AddStamina:ID:数量)"},
    {"AddGold", "addgold", "number", "获得铜币(AddGold:数量)"},
    {"AddEquip", "addequip", "EquipID number", "获得装备(AddEquip:ID:数量)"},
    {"AddExp", "addexp", "number", "获得经验(AddExp:数量)"},
    {"AddHero", "addhero", "configId num", "增加英雄(AddHero:英雄configId)"},
    {"MyHero", "myhero", "configId level exp star index skilllvl", "定制英雄(MyHero:英雄configId, level, exp, star, 技能index， -1为所有技能，skilllvl技能等级， -1为全部最高等级)"},
    {"ModifyAllHero", "modifyallhero", "level exp star index skilllvl", "修改所有英雄(ModifyAllHero:level, exp, star, 技能index， -1为所有技能，skilllvl技能等级， -1为全部最高等级)"},
    {"ModifityLeaderMoney1", "modifityleadermoney1", "money", "修改主角币1(ModifityLeaderMoney1:money 正数增加 负数减少)"},
    {"Refresh", "refresh", "", "刷新角色属性和英雄背包(Refresh)"},
    {"GodBeastLevelUp", "godbeastlevelup", "", "灵兽升级(GodBeastLevelUp 核心和部件)"},
    {"LeaderLevelUp", "leaderlevelup", "", "主角升级(LeaderLevelUp 天赋和法宝)"},
    {"PassInfiniteTower", "passinfinitetower", "difficulty stage", "通关挑战塔(PassInfiniteTower: 难度 1简单 2困难 关卡)"},
    {"PassAnabasisinstance", "passanabasisinstance", "islandid", "通关远征岛(PassAnabasisinstance: 岛id)"},
    {"RobotInit", "robotinit", "", "机器人使用(RobotInit)"},
    {"MyAllHero", "myallhero", "paramA skillIndex skillLvl", "所有满级英雄(myallhero：是否觉醒，0 非觉醒 1 觉醒， 技能index， -1为所有技能，技能等级， -1为全部最高等级)"},
    {"ClearAllHero", "clearallhero", "", "清空所有英雄(clearallhero)"},
    {"PassSecretArea", "passsecretarea", "", "通关所有秘境(passsecretarea)"},
    {"Test", "test", "paramA paramB", "CL(Test)"},
    {"OptEquip", "optequip", "opt equipguid heroguid", "操作装备(OptEquip:opt操作, equipguid, heroguid)"},
    {"AddMail", "addmail", "mailId", "发送邮件(AddMail: mailId)"},
    {"AddHalidom", "addhalidom", "halidomid", "增加圣物(AddHalidom: halidomid)"},
    {"SysMail", "sysmail", "mailId", "发送全员邮件(SysMail: mailId)"},
    {"PassLevel", "passlevel", "levelId", "通关指定关卡(PassLevel: levelId)"},
    {"SuperPassLevel", "superpasslevel", "levelId type", "通关指定关卡及所有前置关卡(SuperPassLevel: levelId， type 1 普通 2 挑战 3 觉醒)"},
    {"SuperAllPassLevel", "superallpasslevel", "type", "通关所有关卡(SuperAllPassLevel: type 1 普通 2 挑战 3 觉醒)"},
    {"SetMissionState", "setmissionstate", "missionId state", "设置任务状态(SetMissionState: 任务Id, 状态（0 等待上架 1 下架 2 上架 3 已完成）)"},
    {"SetMissionParam", "setmissionparam", "missionId param", "设置任务参数(SetMissionParam: 任务Id, 参数)"},
    {"SetTypeMission", "settypemission", "missionType state", "按照任务类型设置状态(SetTypeMission: 任务类型（1日常 2成长 3引导）, 状态（0 等待上架 1 下架 2 上架 3 已完成）)"},
    {"SetCheckPoint", "setcheckpoint", "point", "跳转剧情(SetCheckPoint: id)"},
    {"GetActivity", "getactivity", "activityid havesets", "获取活动(GetActivity :ID:是否带sets)"},
    {"ResetActivity", "resetactivity", "activityid", "获取活动(ResetActivity :ID)"},
    {"AddMonthCard", "addmonthcard", "goodsid", "增加月卡(AddMonthCard: goodsid)"},
    {"Gacha", "gacha", "gachaid opt num", "批量抽卡(Gacha: gachaid卡池id opt操作 单抽1 连抽2 num 数量)"},
    {"AddRecharge", "addrecharge", "goodsid", "模拟充值(AddRecharge: goodsid 充值id)"},
    {"ClearEquip", "clearequip", "", "清空背包内装备(clearequip)"},
    {"SetPVCScore", "setpvcscore", "score", "设置PVC积分(SetPVCScore: score 自动设置段位)"},
    {"AddExrewardMail", "addexrewardmail", "item num", "增加附件邮件(AddExrewardMail: 道具id num 数量)"},
};

constexpr SentCommand battleCommands[] = {
    {"AddAtk", "AddAtk", "num", "【战斗内】增加己方攻击力(addatk: num)"},
    {"DecAtk", "DecAtk", "num", "【战斗内】增加己方减少攻击力(decatk: num)"},
    {"GoBack", "GoBack", "num", "【大秘境】回退到之前n个房间(num)"},
    {"BattleItem", "BattleItem", "id", "【大秘境】增加大秘境道具(道具id)"},
};
// clang-format on

void SendCommandToServer(std::string_view keyword, GMCommand::Args args) {
  std::string text(keyword);
  for (const int64_t number : args) text += Format(":{0}", number);
  GMCommandUI::PostGMEvent(text);
}

void SendCommandToBattle(std::string_view keyword, GMCommand::Args args) {
  if (const BattleRoom* room = BattleRoom::Find())
    room->SendMsgToBattle(GameBattle_GMBattle{.command = std::string(keyword), .param = {std::to_string(args[0])}});
}

void AllGuide(GMCommand::Args) {
  for (const GuideData& guide : Table<GuideDataSet>().guideList) {
    if (guide.id > 0) Send(GameMessage_CGNewbie{.id = guide.id});
  }
}

const GMCommand* CommandNamed(std::string_view name) {
  const auto& all = GMCommandUI::Commands();
  const auto found = std::ranges::find(all, ToLower(name), [](const GMCommand& one) { return ToLower(one.name); });
  return found == all.end() ? nullptr : &*found;
}

void RunMacro(const GMMacro& macro, GMCommand::Args) {
  for (const GMStep& step : macro.steps) {
    const GMCommand* command = CommandNamed(step.command);
    assert(command);
    for (int time = 0; time < step.times; ++time) command->run(step.args);
  }
}

std::vector<GMCommand> ListCommands() {
  std::vector<GMCommand> all;
  for (const SentCommand& row : serverCommands)
    all.push_back({row.name, row.parameters, row.help, std::bind_front(SendCommandToServer, row.keyword)});
  for (const SentCommand& row : battleCommands)
    all.push_back({row.name, row.parameters, row.help, std::bind_front(SendCommandToBattle, row.keyword)});
  all.push_back({"End", "", "结束战斗", [](GMCommand::Args) { BattleManager::ForceEndBattle(/*win=*/true); }});
  all.push_back({"AllGuide", "", "完成所有引导", AllGuide});
  for (const GMMacro& macro : GMMacros())
    all.push_back({macro.name, "", macro.help, std::bind_front(RunMacro, std::cref(macro))});
  return all;
}

std::vector<std::string_view> WordsOf(std::string_view text) {
  std::vector<std::string_view> words = Split(Trim(text), ' ');
  std::erase(words, "");
  return words;
}

}  // namespace

const std::vector<GMCommand>& GMCommandUI::Commands() {
  static const std::vector<GMCommand> all = ListCommands();
  return all;
}

Result<> GMCommandUI::Run(std::string_view line) {
  const auto words = WordsOf(line);
  const GMCommand* command = words.empty() ? nullptr : CommandNamed(words[0]);
  if (!command) return Fail("no such command: {0}", Trim(line));
  const auto parameters = WordsOf(command->parameters);
  if (words.size() != parameters.size() + 1) return Fail("usage: {0} {1}", command->name, command->parameters);

  std::vector<int64_t> args;
  for (size_t i = 0; i < parameters.size(); ++i) {
    const auto number = ParseNumber<int64_t>(words[i + 1]);
    if (!number || !(parameters[i].ends_with("guid") || std::in_range<int32_t>(*number)))
      return Fail("{0} cannot be {1}", parameters[i], words[i + 1]);
    args.push_back(*number);
  }
  command->run(args);
  return {};
}

void GMCommandUI::PostGMEvent(const std::string& command) { Send(GameMessage_CGgmCmd{.cmd = command}); }

}  // namespace vextor
