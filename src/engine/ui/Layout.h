// A package as it has been read, and how elements are built from it.
#pragma once

#include <map>

#include "engine/Json.h"
#include "engine/ui/Controllers.h"

namespace vextor {

struct TransitionStep {
  template <class T>
  using FromTo = std::optional<std::array<T, 2>>;

  std::string node;
  float start = 0, time = 0;
  Ease ease = Ease::OutQuad;
  FromTo<float> alpha, scale, turn;
  FromTo<Vec2> move;
  std::optional<bool> shown;
};

/// One node of a layout.
struct Layout {
  std::string name;
  std::string is;  ///< an address
  std::optional<NodeKind> kind;
  std::optional<Vec2> size;
  std::vector<Setter> setters;
  std::vector<Controller> controllers;
  std::map<std::string, std::string> firstPages;
  std::vector<Condition> when;
  std::vector<Variant> variants;
  std::optional<Condition> tab;
  std::map<std::string, std::vector<TransitionStep>, std::less<>> transitions;
  Node::Names omitted;
  std::vector<std::shared_ptr<const Layout>> children;
  std::map<std::string, std::shared_ptr<const Layout>> changes;  ///< to the children of the item that it is
};

struct Theme {
  /// A name of the palette or "#RRGGBB[AA]", with an optional "/alpha".
  std::optional<Color> ColorOf(std::string_view text) const;

  std::map<std::string, Color, std::less<>> colors;
  std::map<std::string, std::shared_ptr<const JsonValue>, std::less<>> styles;
};

using Items = std::map<std::string, std::shared_ptr<const Layout>, std::less<>>;

struct Package {
  std::string folder;
  Items items;
  std::map<std::string, std::shared_ptr<const Picture>, std::less<>> pictures;  ///< null for one that is missing
};

Result<Theme> ReadTheme(std::string_view json);
Result<Items> ReadItems(std::string_view json, std::string_view package, const Theme& theme);

/// "Package/item" of "ui://Package/item".
std::string_view WithoutScheme(std::string_view address);

/// Makes a childless element an instance of the item, or a wireframe of it, and gives it the item's bound class.
void Instantiate(Element& element, std::string_view address);

}  // namespace vextor
