#include "game/secretarea/Relic.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"

namespace vextor {

std::optional<Relic> Relic::Of(const HalidomData& record) {
  const auto owned = ServerHalidomData::Of(record);
  return owned ? std::optional(Relic(*owned)) : std::nullopt;
}

int Relic::Uses() const {
  return state_ ? *state_->times : ConstantDataTool::GetIntVal("secretarea_special_halidom_count_initial");
}

const SecretareaHalidomLevelTableData* Relic::LevelRow(int level) const {
  return Table<SecretareaDataSet>().GetSecretareaHalidomLevel(row->propertyid, level);
}

std::string Relic::Name() const { return LocalizedDataTool::GetString(row->halidomname); }

std::string Relic::Title() const { return Level() > 0 ? Format("{0} +{1}", Name(), Level()) : Name(); }

std::string Relic::Text() const { return LocalizedDataTool::GetString(row->halidomtext); }

std::string Relic::TextWithBonuses() const {
  const auto* level = LevelRow();
  return level ? Text() + level->GetHalidomAttr(AttributeNames::Shown) : Text();
}

std::string Relic::Bonuses() const {
  const auto* level = LevelRow();
  return level ? level->GetHalidomAttrInc(nullptr, AttributeNames::Shown) : "";
}

std::string Relic::Badge() const {
  if (!state_) return "";
  return Uses() < 1 ? Format("+{0}", Level()) : LocalizedDataTool::GetStringWithFormat("DROPBUFF_TIMES", Uses());
}

bool Relic::FullyImproved() const {
  return WearsOut() ? Uses() >= ConstantDataTool::GetIntVal("secretarea_special_halidom_count_max")
                    : Level() >= row->levelmax;
}

int Relic::Price() const {
  if (WearsOut()) return ConstantDataTool::GetIntVal("secretarea_special_halidom_count_price");
  return LevelRow() ? LevelRow()->nextlevelexp : 0;
}

ImproveResult Relic::ResultOfImproving(int64_t money) const {
  if (FullyImproved()) return WearsOut() ? ImproveResult::FullyCharged : ImproveResult::HighestLevel;
  if (!LevelRow()) return ImproveResult::HighestLevel;
  return money < Price() ? ImproveResult::NoMoney : ImproveResult::Done;
}

}  // namespace vextor
