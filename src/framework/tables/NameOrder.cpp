#include "framework/tables/NameOrder.h"

#include <unicode/coll.h>

#include <memory>

#include "engine/LogSystem.h"
#include "framework/LocalizationPath.h"

namespace vextor {
namespace {

std::unique_ptr<icu::Collator> CollatorOf(LocationType edition) {
  const char* language = edition == LocationType::Korea ? "ko" : edition == LocationType::China_TW ? "zh_TW" : "zh_CN";
  UErrorCode status = U_ZERO_ERROR;
  std::unique_ptr<icu::Collator> collator(icu::Collator::createInstance(icu::Locale(language), status));
  if (U_SUCCESS(status)) return collator;
  LogSystem::Error("names do not sort in {0}: {1}", language, u_errorName(status));
  return nullptr;
}

}  // namespace

std::string NameSortKey(std::string_view name) {
  static std::map<LocationType, std::unique_ptr<icu::Collator>> collators;
  const auto [found, fresh] = collators.try_emplace(LocalizationPath::GetLocationType());
  if (fresh) found->second = CollatorOf(found->first);
  if (!found->second) return std::string(name);

  const auto text = icu::UnicodeString::fromUTF8({name.data(), static_cast<int32_t>(name.size())});
  std::string key(found->second->getSortKey(text, nullptr, 0), '\0');
  found->second->getSortKey(text, reinterpret_cast<uint8_t*>(key.data()), static_cast<int32_t>(key.size()));
  return key;
}

}  // namespace vextor
