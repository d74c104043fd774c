#include "framework/tables/ConstantDataTool.h"

#include "engine/Text.h"
#include "framework/tables/ConstantTables.h"

namespace vextor {
namespace {

void Complain(std::string_view what, std::string_view key) {
  LogSystem::Output(LogType::Error, Format("Can't get {0} value on:{1}", what, key.empty() ? "string.Empty" : key));
}

const ConstantData* Constant(std::string_view key) {
  const auto* set = FindTable<ConstantDataSet>();
  return set ? set->GetConstantDataByName(key) : nullptr;
}

template <class T>
T Number(std::string_view text, std::string_view what, std::string_view key) {
  const auto number = ParseNumber<T>(text);
  if (!number) Complain(what, key);
  return number.value_or(0);
}

}  // namespace

std::string ConstantDataTool::GetStrVal(std::string_view key) {
  if (const auto* row = Constant(key)) return row->value;
  Complain("Constant string", key);
  return {};
}

int ConstantDataTool::GetIntVal(std::string_view key) { return Number<int>(GetStrVal(key), "Constant int", key); }

float ConstantDataTool::GetFloatVal(std::string_view key) {
  const auto* row = Constant(key);
  return Number<float>(row ? row->value : "", "Constant float", key);
}

std::vector<int> ConstantDataTool::GetListInt(std::string_view key) {
  const auto* row = Constant(key);
  return ParseListInt(key, row ? row->value : "");
}

std::vector<int> ConstantDataTool::ParseListInt(std::string_view key, std::string_view value) {
  std::vector<int> numbers;
  for (const std::string_view piece : Split(value, ',')) {
    const auto number = ParseNumber<int>(piece);
    if (!number) {
      Complain("ListInt", key);
      break;
    }
    numbers.push_back(*number);
  }
  return numbers;
}

std::string ConstantDataTool::GetStrVal_Local(std::string_view key) {
  const auto* set = FindTable<ConstantDataSet>();
  if (const auto* row = set ? set->GetConstantLocalDataByName(key) : nullptr) return row->value;
  Complain("ConstantLocal string", key);
  return {};
}

int ConstantDataTool::GetIntVal_Local(std::string_view key) {
  return Number<int>(GetStrVal_Local(key), "ConstantLocal int", key);
}

float ConstantDataTool::GetFloatVal_Local(std::string_view key) {
  return Number<float>(GetStrVal_Local(key), "ConstantLocal float", key);
}

}  // namespace vextor
