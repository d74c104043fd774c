#include "engine/ui/Wireframe.h"

#include <utility>

#include "engine/ui/Element.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Packages.h"
#include "engine/ui/Touches.h"

namespace vextor {
namespace {

constexpr float gap = 6, labelHeight = 18, labelSize = 12, textSize = 17, lineHeight = 24;
constexpr float labelLetterWidth = 6.5f, textByteWidth = 7.5f;  // guesses, so that laying out needs no font
constexpr float widestText = 340, trayHeight = 64;
constexpr Vec2 smallestLeaf{84, 46}, pictureLeaf{84, 84}, holderLeaf{110, 130}, longLeaf{180, 46},
    smallestList{300, 130}, blankRow{30, 30};
constexpr float longestList = 380, widestRowOfRows = 520;

bool Omits(const Element& parent, std::string_view name) {
  return parent.wire.omitted || std::ranges::any_of(parent.layouts, [&](const auto& layout) {
           return std::ranges::count(layout->omitted, name) + std::ranges::count(layout->omitted, "*") > 0;
         });
}

/// Its name, and a chip for each controller: a link to the controller's name.
std::string Label(const Element& element) {
  std::string label = element.name.empty() ? element.item.substr(element.item.find('/') + 1) : element.name;
  for (const Controller& controller : element.controllers) {
    if (controller.name == buttonController) continue;
    const std::string page = controller.PageName();
    label +=
        Format("  [url={0}]‹{0} {1}›[/url]", controller.name, page.empty() ? std::to_string(controller.page) : page);
  }
  return label;
}

/// Without the pages' names, so that turning a page moves nothing.
float LabelWidth(const Element& element) {
  constexpr size_t lettersOfAChip = 14;
  return std::min(labelLetterWidth * (element.name.size() + lettersOfAChip * element.controllers.size()), widestText) +
         2 * gap;
}

/// The size that its label and its own content need.
Vec2 OwnSize(const Element& element) {
  const bool blank = element.kind == NodeKind::Unknown && element.children.empty() && Label(element).empty();
  if (blank && IsRow(element)) return blankRow;  // such as a hero's stars
  Vec2 size = element.holder                                     ? holderLeaf
              : element.picture                                  ? pictureLeaf
              : element.gauge || element.field || element.choice ? longLeaf
                                                                 : smallestLeaf;
  if (element.text && !element.field && !element.choice) {
    // In steps, so that a count-down does not move its neighbours every second.
    constexpr float step = 64, mostLines = 6;
    const float width = std::ceil(element.text->value.size() * textByteWidth / step) * step;
    size.x = std::max(size.x, std::min(width, widestText) + 2 * gap);
    size.y = std::max(size.y, smallestLeaf.y + lineHeight * std::min(std::floor(width / widestText), mostLines));
  }
  return {std::max(size.x, LabelWidth(element)), size.y};
}

bool ShowsContent(const Element& element) { return element.text || element.picture || element.gauge || element.holder; }

/// The height above its cells.
float HeadHeight(const Element& element) { return ShowsContent(element) ? OwnSize(element).y : labelHeight + gap; }

using Cells = std::vector<Element*>;

Cells CellsOf(const Element& element) {
  Cells cells;
  for (const auto& child : element.children) {
    if (child->wire.gridded) cells.push_back(child.get());
  }
  std::ranges::stable_sort(cells, std::greater(), [](const Element* cell) { return cell->size.y; });
  return cells;
}

struct Packing {
  std::vector<Vec2> places;
  Vec2 size;
};

/// Shelves of cells, the tallest first; short cells stack up beside a tall one.
Packing Pack(const Cells& cells, float width) {
  Packing packing;
  Vec2 pen;
  float shelfTop = 0, stackWidth = 0;
  for (const Element* cell : cells) {
    if (pen.y + cell->size.y > packing.size.y || pen.x + cell->size.x > width) {
      pen = {stackWidth > 0 ? pen.x + stackWidth + gap : 0, shelfTop};
      stackWidth = 0;
      if (pen.x > 0 && pen.x + cell->size.x > width) pen = {0, shelfTop = packing.size.y + gap};
    }
    packing.places.push_back(pen);
    stackWidth = std::max(stackWidth, cell->size.x);
    packing.size = {std::max(packing.size.x, pen.x + cell->size.x), std::max(packing.size.y, pen.y + cell->size.y)};
    pen.y += cell->size.y + gap;
  }
  return packing;
}

/// A width at which the cells make a block about twice as wide as high.
float PleasantWidth(const Cells& cells) {
  float area = 0;
  for (const Element* cell : cells) area += (cell->size.x + gap) * (cell->size.y + gap);
  return std::sqrt(area * 2.6f);
}

void Place(const Cells& cells, const Packing& packing, Vec2 corner, float fit) {
  for (size_t i = 0; i < cells.size(); ++i) {
    if (std::exchange(cells[i]->wire.fit, fit) != fit) cells[i]->Repaint();
    if (!cells[i]->wire.placed) cells[i]->MoveTo(corner + packing.places[i] * fit);
  }
}

/// Shrinks the cells until they have room in the middle of `area`; answers what they cover.
Rect FitInto(const Cells& cells, Rect area) {
  constexpr float shrinkStep = 0.93f, smallestFit = 0.05f;
  float fit = 1;
  Packing packing = Pack(cells, std::min(PleasantWidth(cells), area.width));
  const auto fits = [&] { return packing.size.x * fit <= area.width && packing.size.y * fit <= area.height; };
  if (!fits()) packing = Pack(cells, area.width);
  while (!fits() && fit > smallestFit) packing = Pack(cells, area.width / (fit *= shrinkStep));
  const Vec2 size = packing.size * fit, corner = area.Center() - size / 2;
  Place(cells, packing, corner, fit);
  return {corner.x, corner.y, size.x, size.y};
}

/// What the code has laid over the cells, in their place and size, shrinks as they do.
void ShrinkOverlays(const Element& element, float fit) {
  for (const auto& child : element.children) {
    const bool overlay = child->wire.placed && !child->fullScreen && child->anchor.x != Follow::Both;
    if (overlay && std::exchange(child->wire.fit, fit) != fit) child->Repaint();
  }
}

/// Large enough for a few of its rows.
Vec2 ListSize(Element& list) {
  Vec2 row = list.virtualRows ? list.virtualRows->cell : Vec2{};
  for (const auto& child : list.children) {
    if (IsRow(*child)) row = {std::max(row.x, child->size.x), std::max(row.y, child->size.y)};
  }
  const int count = Node(list).Count();
  const int fitting = std::clamp(static_cast<int>(widestRowOfRows / (row.x + gap)), 1, std::max(count, 1));
  const int columns = list.flow->columns > 0 ? list.flow->columns : fitting, lines = (count + columns - 1) / columns;
  const Vec2 pitch = row + list.flow->gap;
  const Vec2 size =
      Vec2{pitch.x * columns, std::min(pitch.y * lines, std::max(longestList, pitch.y))} + list.padding * 2.f;
  const Vec2 least = row == blankRow ? Vec2{} : smallestList;
  return {std::max({size.x, least.x, LabelWidth(list)}), std::max(size.y, least.y)};
}

bool HoldsAUse(const Element& element) {
  return HasUseForTap(element) ||
         std::ranges::any_of(element.children, [](const auto& child) { return HoldsAUse(*child); });
}

/// Whether its middle is taken by something else than cells: a layout, rows, or the part that a window works in.
bool CellsGoToTray(const Element& element) {
  return !element.wire.invented || element.list || std::ranges::any_of(element.children, [](const auto& child) {
    return !child->wire.gridded && child->wire.invented && child->screenLayout;
  });
}

bool IsScreen(const Element& element) { return element.screenLayout || element.fullScreen; }

Color HueOf(const Element& element) {
  if (element.field || element.choice) return Color::Rgb(0xD9A441);
  if (HasUseForTap(element)) return Color::Rgb(0x4C8DFF);
  if (element.list) return Color::Rgb(0x3FB58B);
  if (element.picture || element.holder) return Color::Rgb(0xA57BE8);
  return Color::Rgb(0x76819C);
}

Rect LabelLine(const Element& element) {
  const Rect panel = element.wire.panel;
  return {panel.x + gap, panel.y, panel.width - 2 * gap, labelHeight};
}

TextLayout LaidOutLabel(const Element& element, Color color = {}) {
  const TextStyle style{.size = labelSize, .color = color, .verticalAlign = Align::Center, .shrink = true};
  return {Label(element), style, LabelLine(element).Size()};
}

}  // namespace

Element& InventChild(Element& parent, std::string_view name) {
  Element& child = Element::MakeIn(parent);
  child.name = name;
  child.kind = NodeKind::Unknown;
  child.wire.invented = child.wire.named = true;
  child.wire.omitted = Omits(parent, name);
  child.wire.gridded = !child.wire.omitted;
  return child;
}

void AdoptItem(Element& element, std::string_view address) {
  const bool untouched = element.children.empty() && !element.text && !element.picture && !element.list;
  if (untouched && Packages::Instance().ItemAt(address)) return Instantiate(element, address);
  element.item = WithoutScheme(address);
}

void JoinWireframe(Element& element) {
  const Element& parent = *element.parent;
  const bool bare = !element.wire.invented && element.layouts.empty();
  element.wire.gridded = parent.wire.invented && !parent.list && !element.wire.placed && !IsScreen(element) && !bare;
  element.wire.omitted = false;
  element.wire.fit = 1;
}

void PlaceByCode(Element& element) {
  element.wire.placed = true;
  if (element.wire.named || !std::exchange(element.wire.gridded, false)) return;
  element.Disarrange();
}

bool HasOwnCell(const Element& element) { return element.wire.gridded && element.wire.named; }

bool LeaveWireframeCell(Element& element) {
  if (HasOwnCell(element)) return false;
  element.wire.gridded = false;
  element.wire.fit = 1;
  return true;
}

bool KeepsToItsCell(const Element& holder) { return holder.holder && holder.wire.invented && holder.wire.gridded; }

void ArrangeWireframe(Element& element) {
  const Cells cells = CellsOf(element);
  Element::Wire& wire = element.wire;
  if (!wire.invented && cells.empty()) return;
  const auto before = std::pair(wire.panel, wire.veils);
  wire.veils = wire.pane && wire.invented && element.opaque.value_or(HoldsAUse(element));
  if (wire.invented && !wire.sized && element.list) element.Resize(ListSize(element));

  const Vec2 size = element.size;
  if (CellsGoToTray(element)) {
    const float height = std::min(trayHeight, size.y / 2);
    if (!cells.empty()) FitInto(cells, {0, size.y - height, size.x, height});
    wire.panel = {};
  } else if (wire.sized) {
    const float head = HeadHeight(element), rim = IsScreen(element) ? 3 * gap : 0,
                foot = IsScreen(element) && !wire.pane ? trayHeight : rim;
    const Rect area{rim + gap, rim + head, size.x - 2 * (rim + gap), size.y - rim - head - foot - gap};
    const Rect covered = FitInto(cells, area.Empty() ? element.Area() : area);
    if (!cells.empty()) ShrinkOverlays(element, cells.front()->wire.fit);
    const float width = std::max(covered.width + 2 * gap, widestText);
    wire.panel = IsScreen(element)
                     ? Rect{covered.Center().x - width / 2, covered.y - head, width, covered.height + head + gap}
                     : element.Area();
  } else {
    const Packing packing = Pack(cells, PleasantWidth(cells));
    const Vec2 own = OwnSize(element), corner{gap, HeadHeight(element)};
    Place(cells, packing, corner, 1);
    element.Resize(cells.empty() ? own
                                 : Vec2{std::max(own.x, packing.size.x + 2 * gap), corner.y + packing.size.y + gap});
    wire.panel = element.Area();
  }
  if (element.list) wire.panel = element.Area();
  if (before == std::pair(wire.panel, wire.veils)) return;
  if (element.text) element.text->layout.reset();
  element.Repaint();
}

void FlowAsWireframe(Element& list) {
  *list.flow = {FlowKind::Grid, {gap, gap}};
  list.padding = {gap, labelHeight};
}

void StyleAsWireframe(TextStyle& style) {
  constexpr float darkest = 0.5f;  // of the three channels together; darker would be lost on the wireframe
  const Color color = style.color.r + style.color.g + style.color.b < darkest ? Color{} : style.color;
  style = {.size = textSize, .color = color, .verticalAlign = Align::Center, .wrap = true, .shrink = true};
}

Rect WireframeBody(const Element& element) {
  const Rect panel = element.wire.panel.Empty() ? element.Area() : element.wire.panel;
  const float height = element.children.empty() ? panel.height : std::min(HeadHeight(element), panel.height);
  const float top = std::min(labelHeight, height / 2);  // the code may have made it lower than its label
  return {panel.x + gap, panel.y + top, panel.width - 2 * gap, std::max(height - top - gap / 2, height / 4)};
}

std::optional<std::string> ChipAt(const Element& element, Vec2 point) {
  const Rect line = LabelLine(element);
  if (!element.wire.invented || element.controllers.empty() || !line.Contains(point)) return std::nullopt;
  return LaidOutLabel(element).LinkAt(point - line.Position());
}

Rect WireframeReach(const Element& element) { return element.wire.veils ? element.Frame() : element.wire.panel; }

void PaintWireframe(const Element& element, const Canvas& canvas) {
  constexpr Color ground = Color::Rgb(0x161A26);
  if (element.wire.veils) canvas.Box(element.Frame(), {.fill = Color::Rgb(0x0B0D14, 0.72f)});
  const Rect panel = element.wire.panel;
  if (panel.Empty()) return;
  const Color hue = HueOf(element);
  const float strength = IsSelected(element) || element.pressed ? 0.6f : HasUseForTap(element) ? 0.28f : 0.08f;
  canvas.Box(panel,
             {.fill = Lerp(ground, hue, strength), .radius = gap, .border = Lerp(ground, hue, 0.7f), .borderWidth = 1});
  LaidOutLabel(element, Lerp(hue, Color{}, 0.45f))
      .Draw(Canvas(canvas).Clip(panel).Translate(LabelLine(element).Position()));

  Rect body = WireframeBody(element);
  if (element.gauge) {
    canvas.Box(body, {.fill = ground, .radius = gap / 2});
    // Without a maximum, a value up to 1 is taken for a share.
    body.width *=
        element.gauge->max || element.gauge->value > 1 ? element.Share() : std::max<float>(element.gauge->value, 0);
    canvas.Box(body, {.fill = Color::Rgb(0x2E8B6A), .radius = gap / 2});
  }
}

}  // namespace vextor
