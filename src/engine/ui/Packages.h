// UI packages: layouts in a package.json, with their pictures beside it (docs/layouts.md).
#pragma once

#include <map>
#include <set>

#include "engine/Result.h"
#include "engine/ui/Widget.h"

namespace vextor {

struct Layout;
struct Package;
struct Theme;

/// By the Chinese text and the language.
using Translations = std::map<std::string, std::map<std::string, std::string>, std::less<>>;

/// "ui://Package/item"
std::string ItemAddress(std::string_view package, std::string_view item);

/// A package that is used without having been added is read from `folderOf` it. One that does not exist is no error:
/// its items are wireframes.
class Packages : public Single<Packages> {
 public:
  Packages();
  ~Packages();

  /// Reads "<folder>/package.json" as the package `name`, in place of one that has that name. What is wrong with the
  /// file is returned, and the package then supplies nothing.
  Result<> Add(std::string_view name, std::string_view folder);
  /// Forgets its layouts and pictures. Nodes that were made from it keep what they show.
  void Remove(std::string_view name);
  /// Forgets those that were used without having been added.
  void RemoveUnadded();
  /// Forgets all packages, the theme and the bound classes.
  void Clear();
  bool Has(std::string_view name) const;

  /// Whether a package supplies an item or a picture at this address.
  bool Supplies(std::string_view address);

  /// Every instance of the item becomes a T as soon as it is made, without waiting for As<T>().
  template <class T>
  void Bind(std::string_view address = T::item) {
    Bind(address, Widget::Class<T>());
  }
  void Bind(std::string_view address, WidgetClass type);

  /// A colour of the theme by its name, or "#RRGGBB" or "#RRGGBBAA".
  std::optional<Color> ColorOf(std::string_view name);

  /// Without it, "UIRes/<name>".
  std::function<std::string(std::string_view name)> folderOf;

  /// Which of a layout's texts new nodes show: "cn", "tw" or "kr".
  std::string language = "cn";

  /// The Chinese text in that language, as "UIRes/texts.json" has it; itself if there is no translation.
  std::string Translate(std::string_view chinese);

  // For engine/ui only.
  std::shared_ptr<const Layout> ItemAt(std::string_view address);
  std::shared_ptr<const Picture> PictureAt(std::string_view address);
  const WidgetClass* ClassAt(std::string_view address) const;

 private:
  Package& Need(std::string_view name);
  const Theme& TheTheme();

  std::map<std::string, std::unique_ptr<Package>, std::less<>> packages_;
  std::map<std::string, WidgetClass, std::less<>> classes_;
  std::set<std::string, std::less<>> unadded_;
  std::unique_ptr<Theme> theme_;
  std::optional<Translations> translations_;  ///< once one was needed
};

}  // namespace vextor
