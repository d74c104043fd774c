#include "engine/ui/Packages.h"

#include "engine/Json.h"
#include "engine/LogSystem.h"
#include "engine/draw/Picture.h"
#include "engine/files/Assets.h"
#include "engine/ui/Layout.h"

namespace vextor {
namespace {

constexpr std::string_view themePath = "UIRes/theme.json";
constexpr std::string_view textsPath = "UIRes/texts.json";

/// "Package/name", or as editors number them: eight letters for the package, and the item's own right behind.
struct Address {
  explicit Address(std::string_view address) {
    constexpr size_t numberLength = 8;
    address = WithoutScheme(address);
    const size_t slash = address.find('/');
    const bool numbered = slash == std::string_view::npos;
    if (numbered && address.size() <= numberLength) return;
    package = address.substr(0, numbered ? numberLength : slash);
    name = address.substr(numbered ? numberLength : slash + 1);
  }

  std::string_view package, name;
};

}  // namespace

std::string ItemAddress(std::string_view package, std::string_view item) {
  return Format("ui://{0}/{1}", package, item);
}

Packages::Packages() = default;
Packages::~Packages() = default;

Result<> Packages::Add(std::string_view name, std::string_view folder) {
  unadded_.erase(std::string(name));
  Package& package = *(packages_[std::string(name)] = std::make_unique<Package>(Package{std::string(folder)}));
  const std::string path = package.folder + "/package.json";
  const auto json = Assets::Read(path);
  if (!json) return {};
  Result<Items> items = ReadItems(*json, name, TheTheme());
  if (!items) return Fail("{0}: {1}", path, items.error().reason);
  package.items = std::move(*items);
  return {};
}

void Packages::Remove(std::string_view name) { packages_.erase(std::string(name)); }

void Packages::RemoveUnadded() {
  for (const std::string& name : std::exchange(unadded_, {})) Remove(name);
}

void Packages::Clear() {
  unadded_.clear();
  packages_.clear();
  classes_.clear();
  theme_.reset();
  translations_.reset();
}

bool Packages::Has(std::string_view name) const { return packages_.contains(name); }

bool Packages::Supplies(std::string_view address) { return ItemAt(address) || PictureAt(address); }

void Packages::Bind(std::string_view address, WidgetClass type) {
  classes_.insert_or_assign(std::string(WithoutScheme(address)), std::move(type));
}

std::optional<Color> Packages::ColorOf(std::string_view name) { return TheTheme().ColorOf(name); }

std::string Packages::Translate(std::string_view chinese) {
  if (language == "cn") return std::string(chinese);
  if (!translations_) {
    auto texts = FromJson<Translations>(Assets::Read(textsPath).value_or("{}"));
    if (!texts) LogSystem::Error("{0}: {1}", textsPath, texts.error().reason);
    translations_ = texts ? std::move(*texts) : Translations{};
  }
  const auto known = translations_->find(chinese);
  if (known == translations_->end()) return std::string(chinese);
  const auto text = known->second.find(language);
  return text == known->second.end() ? std::string(chinese) : text->second;
}

std::shared_ptr<const Layout> Packages::ItemAt(std::string_view address) {
  const Address parts(address);
  if (parts.name.empty()) return nullptr;
  const Items& items = Need(parts.package).items;
  const auto found = items.find(parts.name);
  return found == items.end() ? nullptr : found->second;
}

SharedPicture Packages::PictureAt(std::string_view address) {
  const Address parts(address);
  if (parts.name.empty()) return nullptr;
  Package& package = Need(parts.package);
  const auto [entry, isNew] = package.pictures.try_emplace(std::string(parts.name));
  if (isNew) entry->second = Pictures::Find(Format("{0}/{1}", package.folder, parts.name));
  return entry->second;
}

const WidgetClass* Packages::ClassAt(std::string_view address) const {
  const auto found = classes_.find(WithoutScheme(address));
  return found == classes_.end() ? nullptr : &found->second;
}

Package& Packages::Need(std::string_view name) {
  if (!Has(name)) {
    if (const Result<> added = Add(name, folderOf ? folderOf(name) : Format("UIRes/{0}", name)); !added)
      LogSystem::Error("{0}", added.error().reason);
    unadded_.emplace(name);
  }
  return *packages_.find(name)->second;
}

const Theme& Packages::TheTheme() {
  if (theme_) return *theme_;
  Result<Theme> theme = ReadTheme(Assets::Read(themePath).value_or("{}"));
  if (!theme) LogSystem::Error("{0}: {1}", themePath, theme.error().reason);
  theme_ = std::make_unique<Theme>(theme ? std::move(*theme) : Theme{});
  return *theme_;
}

}  // namespace vextor
