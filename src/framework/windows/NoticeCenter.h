// Decides where a red dot or a "new" badge shows. The notices form one tree: a leaf asks the check of its kind, a
// branch is due when any of its children is.
#pragma once

#include <optional>

#include "engine/Signal.h"
#include "engine/Single.h"
#include "framework/windows/NoticeEnum.h"

namespace vextor {

class NoticeCenter : public Single<NoticeCenter> {
 public:
  using Receiver = std::function<void(bool have)>;

  NoticeCenter();

  /// Builds the tree from the tables and the player's state as they are now. Later calls do nothing.
  void Init();

  /// Builds the branch of activities and announcements anew.
  void RefreshActivityNode();

  /// Asks for a pass before this frame is drawn; any number of calls cause one. Messages do so by themselves.
  void SetUpdate() { needUpdate_ = true; }

  /// The receiver is told the node's answer in this frame and at every later pass, changed or not. It is never called
  /// while the tree has no such node.
  Subscription RegisterReceiver(Receiver receiver, NoticeEnum kind, NoticeParam param = {});

  /// The parameters of the node that scripts mean by its kind and first parameter: of several, the last. None if the
  /// tree lacks it.
  std::optional<NoticeParam> FindNode(NoticeEnum kind, int first) const;

  /// Asks the kind's check directly; false for a kind without one.
  bool CheckHaveNotice(NoticeEnum kind, NoticeParam param = {}) const;

 private:
  using Key = std::pair<NoticeEnum, NoticeParam>;
  using Answers = std::map<Key, bool>;

  struct NoticeNode {
    NoticeEnum type;
    NoticeParam param;
    std::vector<NoticeNode> children;
  };

  void Grow(NoticeNode& node) const;
  void Update();
  bool Heard(const NoticeNode& node) const;
  void UpdateNode(const NoticeNode& node, Answers& answers) const;
  bool CheckNode(const NoticeNode& node, Answers& answers) const;

  const NoticeRules& rules_;
  NoticeNode root_{NoticeEnum::TBRoot, {}, {}};
  std::map<Key, Signal<bool>> receivers_;
  bool needUpdate_ = false;
  Subscription frame_;
};

}  // namespace vextor
