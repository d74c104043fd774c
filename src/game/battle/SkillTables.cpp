#include "game/battle/SkillTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

std::vector<const TalentTableData*> TalentDataSet::GetAllSkillTalentGroupByGropList(
    const std::vector<int>& groups) const {
  std::vector<const TalentTableData*> talents;
  for (const int group : groups) {
    for (const TalentTableData& talent : TalentList) {
      if (talent.talent_group_id == group) talents.push_back(&talent);
    }
  }
  return talents;
}

template <>
constexpr LookUps lookUpsOf<SkillDataSet> = Offer<&SkillDataSet::GetSkillData, &SkillDataSet::GetSkillCatalogTableData>;
template struct TableLoader<SkillDataSet>;

template <>
constexpr LookUps lookUpsOf<PassiveSkillDataSet> = Offer<&PassiveSkillDataSet::GetSkillData>;
template struct TableLoader<PassiveSkillDataSet>;

template <>
constexpr LookUps lookUpsOf<SceneSkillDataSet> = Offer<&SceneSkillDataSet::GetSceneSkillData>;
template struct TableLoader<SceneSkillDataSet>;

template <>
constexpr LookUps lookUpsOf<TalentDataSet> = Offer<&TalentDataSet::GetTalentData, &TalentDataSet::GetAllSkillTalentById,
                                                   &TalentDataSet::GetAllSkillTalentGroupByGropList>;
template struct TableLoader<TalentDataSet>;

}  // namespace vextor
