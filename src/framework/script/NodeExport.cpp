/*
 * Binds Node to the scripts' class system. ExportNode opens the class, adds the tree functions
 * itself, and passes the same LuaClass by reference to three helpers that add looks, behaviour and
 * lists. Functions that need no adapting are listed as member pointers. The others go through
 * small lambdas that fix the argument types, fill in optional arguments or refuse bad ones before
 * the Node method runs.
 */
#include "framework/script/NodeExport.h"

#include "engine/lua/LuaClass.h"
#include "engine/ui/Node.h"
#include "framework/Client.h"

namespace vextor {
namespace {

using Name = Node::Name;

/// `node:Alpha()` reads and `node:Alpha(0.5)` writes.
template <class Read, class Written>
void Both(LuaClass<Node>& node, std::string_view name, Read (Node::*get)() const,
          const Node& (Node::*set)(Written) const) {
  // Two functions go in under one name, and the arguments of the script's call tell them apart.
  // Callers spell out Read and Written because `&Node::Alpha` alone names several overloads; the
  // explicit types pick one getter and one setter.
  node.Function(name, get).Function(name, set);
}

// Show is wrapped for its default: `node:Show()` passes true, and only an explicit
// `node:Show(false)` passes false.
void ExportLook(LuaClass<Node>& node) {
  node.Members<&Node::Hide, &Node::Shown, &Node::OnScreen, &Node::Gray, &Node::Grayed, &Node::Pivot, &Node::FullScreen,
               &Node::FillParent, &Node::Center, &Node::Bounds, &Node::FontSize, &Node::Stroke, &Node::OnLink>()
      .Function("Show", [](const Node& self, std::optional<bool> shown) { return self.Show(shown.value_or(true)); })
      .Function("Move", [](const Node& self, Vec2 to, float seconds) { return self.Move(to, seconds); })
      .Function("Zoom", [](const Node& self, Vec2 to, float seconds) { return self.Zoom(to, seconds); })
      .Function("Fade", [](const Node& self, float to, float seconds) { return self.Fade(to, seconds); })
      .Function("ValueTo", [](const Node& self, double to, float seconds) { return self.ValueTo(to, seconds); })
      .Function("Effect", [](const Node& self, Name name, std::optional<float> seconds, Action done) {
        // Left-out seconds become 0, so a script can name an effect alone.
        return self.Effect(name, seconds.value_or(0), std::move(done));
      });
  Both<float, float>(node, "Alpha", &Node::Alpha, &Node::Alpha);
  Both<float, float>(node, "Turn", &Node::Turn, &Node::Turn);
  Both<Color, Color>(node, "Tint", &Node::Tint, &Node::Tint);
  Both<int, int>(node, "Order", &Node::Order, &Node::Order);
  Both<Vec2, Vec2>(node, "Position", &Node::Position, &Node::Position);
  Both<Vec2, Vec2>(node, "Size", &Node::Size, &Node::Size);
  Both<Vec2, Vec2>(node, "Scale", &Node::Scale, &Node::Scale);
  // For texts the two types differ: the getter returns a std::string of its own, the setter takes
  // a Name.
  Both<std::string, Name>(node, "Text", &Node::Text, &Node::Text);
  Both<std::string, Name>(node, "Icon", &Node::Icon, &Node::Icon);
  Both<std::string, Name>(node, "Prompt", &Node::Prompt, &Node::Prompt);
  Both<double, double>(node, "Value", &Node::Value, &Node::Value);
  Both<double, double>(node, "Max", &Node::Max, &Node::Max);
}

// Page has three forms under one name. With a controller alone it takes one argument; with a
// second one, a whole number and a text lead to different overloads, as in `Page("tab", 2)` and
// `Page("tab", "shop")`.
void ExportBehaviour(LuaClass<Node>& node) {
  node.Members<&Node::PageName, &Node::HasPage, &Node::PageCount, &Node::OnPage, &Node::Stop, &Node::Skip,
               &Node::Rewind, &Node::Click, &Node::AlsoClick, &Node::Press, &Node::Hold, &Node::On, &Node::Enable,
               &Node::Enabled, &Node::Select, &Node::Selected, &Node::Focus>()
      .Function("Page", [](const Node& self, Name controller) { return self.Page(controller); })
      .Function("Page", [](const Node& self, Name controller, int page) { return self.Page(controller, page); })
      .Function("Page", [](const Node& self, Name controller, Name page) { return self.Page(controller, page); })
      .Function("Play", [](const Node& self, Name transition, Action done) { return self.Play(transition, done); });
  Both<bool, bool>(node, "Touchable", &Node::Touchable, &Node::Touchable);
}

void ExportLists(LuaClass<Node>& node) {
  // Refuses an empty draw function while the script is still inside its own call, so the error
  // points at that call and not at a later drawing of a row. The lambdas below capture it by value
  // because they outlive this function.
  const auto needed = [](const Node::DrawRow& draw) {
    return draw ? draw : throw LuaError("the rows need a function");
  };
  // Add without an item passes an empty text. Rows counts in 16 bits, so 65535 is its largest
  // count, while VirtualRows takes 32 bits.
  node.Members<&Node::Clear, &Node::Redraw, &Node::Count, &Node::RowIndex, &Node::Pick, &Node::Options>()
      .Function("Add", [](const Node& self, std::optional<std::string> item) { return self.Add(item.value_or("")); })
      .Function("Rows",
                [=](const Node& self, uint16_t count, Node::DrawRow draw) { return self.Rows(count, needed(draw)); })
      .Function("VirtualRows",
                [=](const Node& self, uint32_t count, Node::DrawRow draw, Node::RowItem item) {
                  // Only the draw function is required; `item` is handed on unchecked and may be
                  // empty.
                  return self.VirtualRows(count, needed(draw), std::move(item));
                })
      .Function("ScrollTo", [](const Node& self, int row) { return self.ScrollTo(row); });
  Both<int, int>(node, "Index", &Node::Index, &Node::Index);
}

}  // namespace

void ExportNode(Client& client) {
  auto node = client.Export<Node>();
  // Child returns whatever the path yields, which a script can test with Exists. Find tests the
  // node first and gives an empty optional in place of one that does not exist.
  node.Members<&Node::Children, &Node::Parent, &Node::OwnName, &Node::Rename, &Node::Detach, &Node::Dispose>()
      .Function("Create", [](Name address) { return Node::Create(address); })
      .Function("Child", [](const Node& self, Name path) { return self[path]; })
      .Function("Find", [](const Node& self,
                           Name path) { return self.Find(path) ? std::optional(self.Find(path)) : std::nullopt; })
      .Function("Exists", [](const Node& self) { return bool(self); })
      .Function("Put", [](const Node& self, const Node& child) { return self.Put(child); });
  // The helpers extend this same `node`, so their order does not matter as long as the class has
  // been opened above.
  ExportLook(node);
  ExportBehaviour(node);
  ExportLists(node);
  client.Export<NodeEvent>().Values<NodeEvent::ScrollEnd>();
  client.Export<Tween>().Members<&Tween::Delay, &Tween::Then, &Tween::Kill, &Tween::Finish, &Tween::Running>();
}

}  // namespace vextor
