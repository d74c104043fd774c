// Ways to watch the mirror from outside: through its events, its red dots and the scripts.
#pragma once

#include "framework/event/EventSystem.h"
#include "framework/script/ScriptSystem.h"
#include "framework/windows/NoticeCenter.h"

namespace vextor {

/// What has come with an event while this lives.
struct HeardEvent {
  explicit HeardEvent(MessageDefine event)
      : hearing(RegisterEvent(event, [this](const EventArgs& args) { all.push_back(args); })) {}

  /// The record of the latest; throws if there was none of that type.
  template <class T>
  const T& Last() const {
    const T* record = all.empty() ? nullptr : all.back().As<T>();
    return record ? *record : throw std::runtime_error("no such event has come");
  }

  std::vector<EventArgs> all;
  Subscription hearing;
};

/// A red dot as a window that stays open sees it: it changes only when somebody has asked for a pass.
struct ShownDot {
  explicit ShownDot(NoticeEnum kind, NoticeParam param = {}) {
    NoticeCenter::Instance().Init();
    hearing = NoticeCenter::Instance().RegisterReceiver([this](bool have) { lit = have; }, kind, param);
  }

  bool lit = false;
  Subscription hearing;
};

/// A script knows the mirror as `mirror`.
inline Result<LuaValue> RunScript(const std::string& code) {
  return Scripts().state.Run("local mirror = ServerDataManager.Instance\n" + code);
}

/// What it returns, or its error.
inline std::string AskScript(const std::string& code) {
  const auto result = RunScript(code);
  return result ? result->ToString() : result.error().reason;
}

}  // namespace vextor
