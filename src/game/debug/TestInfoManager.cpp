#include "game/debug/TestInfoManager.h"

#include "engine/LogSystem.h"
#include "framework/tables/TextTables.h"
#include "game/battle/BuffTables.h"
#include "game/battle/SkillTables.h"
#include "game/hero/HeroTables.h"

namespace vextor {
namespace {

using Attributes = TestInfoManager::Attributes;

Attributes AttributesOf(const BattleHeroAttr& attr, int timeline) {
  return {float(*attr.hp), float(*attr.Attack), float(*attr.Defence),  float(*attr.Speed), *attr.CriRate,
          *attr.CriDamage, *attr.ExceptionRate, *attr.ExceptionResist, float(timeline)};
}

Attributes AttributesOf(const HeroAttrInit& attr, int timeline) {
  const auto sum = [](const AttrDetail& detail) { return *detail.baseVal + *detail.equipVal; };
  return {sum(attr.MaxHp),     sum(attr.Attack),        sum(attr.Defence),         sum(attr.Speed), sum(attr.CriRate),
          sum(attr.CriDamage), sum(attr.ExceptionRate), sum(attr.ExceptionResist), float(timeline)};
}

template <class Value>
Value ValueOrEmpty(const std::map<int, Value>& map, int key) {
  const auto found = map.find(key);
  return found == map.end() ? Value{} : found->second;
}

}  // namespace

void TestInfoManager::SetTestInfo(int id, const BattleHeroInfo& attr, const BattleHeroInfo& attrInit,
                                  const std::vector<HeroBuffInfo>& buffList, int beforeTimeLine) {
  if (!isUse) return;
  nowAttr_[id] = *attr.attr;
  toId = id;

  buffDic_.clear();
  for (const HeroBuffInfo& buff : buffList) {
    const BuffTableData* row = Table<BuffDataSet>().GetBuffData(buff.id);
    if (!row) continue;
    if (fighterOf) fromId = fighterOf(buff.sourceGuid).value_or(fromId);
    SetBuffInfo(id, *row, BuffChange::Added);
  }

  auto& [initial, change, now] = columns.emplace();
  now = AttributesOf(*attr.attr, attr.timeline);
  initial = AttributesOf(*attrInit.attrInit, beforeTimeLine >= 0 ? beforeTimeLine : *attrInit.timeline);
  const Attributes last = lastAttr_.contains(id) ? AttributesOf(lastAttr_[id], attr.timeline) : initial;
  std::ranges::transform(now, last, change.begin(), std::minus());
  constexpr size_t hp = 0;
  now[hp] = std::max(std::min(now[hp], initial[hp]), 0.f);
}

void TestInfoManager::SetLastInfo(int id, const BattleHeroAttr& attr) {
  if (isUse) lastAttr_[id] = attr;
}

BattleHeroAttr TestInfoManager::GetLastInfo(int id) const { return ValueOrEmpty(lastAttr_, id); }

const BattleHeroAttr* TestInfoManager::GetNowTestInfo(int id) const {
  if (nowAttr_.contains(id)) return &nowAttr_.at(id);
  LogSystem::Error("此id不存在对应英雄信息: {0}", id);
  return nullptr;
}

void TestInfoManager::SetBuffInfo(int heroid, const BuffTableData& buff, BuffChange change) {
  if (!isUse) return;
  buffSourceDic[buff.id] = change == BuffChange::Added ? GetDes(fromId) : "null";
  auto& buffs = buffDic_[heroid];
  if (change == BuffChange::Added) return buffs.push_back(&buff);
  if (const auto held = std::ranges::find(buffs, &buff); held != buffs.end()) buffs.erase(held);
}

std::vector<const BuffTableData*> TestInfoManager::GetBuff(int id) const { return ValueOrEmpty(buffDic_, id); }

void TestInfoManager::SetHeroMainTable(int id, const HeroMainTableData& data) {
  if (isUse) allHeroTableData_[id] = &data;
}

const HeroMainTableData* TestInfoManager::GetTabelData(int id) const { return ValueOrEmpty(allHeroTableData_, id); }

void TestInfoManager::SetId(int fromid, int toid, int skillid, int buffid) {
  if (isUse) std::tie(fromId, toId, skillId, buffId) = std::tie(fromid, toid, skillid, buffid);
}

std::string TestInfoManager::GetDes(int id) {
  if (const HeroMainTableData* hero = Table<HeroDataSet>().GetHeroData(id)) id = hero->name;
  const DescriptionTableData* text = Table<DescriptionDataSet>().GetDescriptionData(id);
  return text ? text->DescriptionText : std::to_string(id);
}

std::string TestInfoManager::FighterName(int id) const {
  const HeroMainTableData* row = GetTabelData(id);
  return row ? GetDes(row->name) : std::to_string(id);
}

void TestInfoManager::SetState(TestHeroType heroState) {
  if (!isUse || std::exchange(heroType_, heroState) == heroState) return;
  constexpr std::array names{"Normal", "Attack", "Attacked", "Hit", "Damage", "Relive", "Refresh", "Buff"};
  const auto number = static_cast<size_t>(heroState);
  log.SetInfo(Format("****英雄信息****{0}状态", number < names.size() ? FormatArg(names[number]) : heroState));
}

void TestInfoManager::CreatAttackLog(int fromid) {
  if (!isUse) return;
  fromId = fromid;
  log.SetInfo(Format("-------{0}({1})发起攻击-------", FighterName(fromid), fromid));
}

void TestInfoManager::CreatFightKindLog(int num) {
  if (!isUse || num > 0) return;
  log.SetInfo(Format("{0}{1}{0}", std::string(19, '`'), num < 0 ? "单挑" : Format("群殴 {0} 次", ++groupFights_)));
}

void TestInfoManager::CreatPartition(int fromid, int skillid) {
  if (!isUse) return;
  fromId = fromid;
  skillId = skillid;
  const SkillTableData* skill = Table<SkillDataSet>().GetSkillData(skillId);
  const std::string attacker = FighterName(fromId);
  const std::string rule = "=======================================" + attacker +
                           "回合===============================================================";
  log.SetInfo(Format("{0}\n【{6}】{1}({2}) 使用技能{3} 攻击 {4}({5})", rule, attacker, fromId,
                     skill ? GetDes(skill->skillName) : std::to_string(skillId), FighterName(toId), toId,
                     CreatLogManager::Now()));
}

void TestInfoManager::CreatHpLog(std::string_view damage, const BattleHeroAttr& attr) {
  if (!isUse) return;
  log.SetInfo(Format("{0}({1})的生命值：( {2} ){3}{4}", FighterName(toId), toId, damage, attr.hp,
                     *attr.hp < 1 ? "<已死亡>" : ""));
}

void TestInfoManager::CreatBuffLog(int id, const BuffTableData& buff, BuffChange change) {
  if (!isUse) return;
  log.SetInfo(Format("{0}\n\t\t\t名字：{1}  效果：{2}  描述：{3}  作用于英雄：{4}({5})",
                     change == BuffChange::Added ? "--------添加buff--------" : "--------移除buff--------",
                     GetDes(buff.buffName), GetDes(buff.buffMark), GetDes(buff.buffDes), FighterName(id), id));
}

}  // namespace vextor
