#include "framework/network/GameMessageDispatcher.h"

#include "engine/LogSystem.h"
#include "framework/GameEngine.h"
#include "framework/event/EventSystem.h"
#include "framework/network/PendingRequests.h"
#include "framework/tables/TextTables.h"

namespace vextor {

bool GameMessageDispatcher::Dispatch(GameMessageDefine id, const EventArgs& message, const EventArgs& attach) const {
  const auto found = handlers_.find(id);
  if (found == handlers_.end()) return false;
  const GameEngine* const engine = GameEngine::Find();  // under an EngineBehaviour there is none, nor any manager
  if (!engine || (!engine->InSecondStage() && !duringUpdate.contains(id))) return false;

  if (!message) {
    LogSystem::Error("Message {0} has a handler, but no door names its family", id);
    return false;
  }

  const Handler& handler = found->second;
  if (const int32_t result = handler.resultOf ? handler.resultOf(message) : 0; result != 0) {
    ShowError(result);
    return true;
  }
  if (handler.call) handler.call(message, attach);
  if (handler.event) PostEvent(*handler.event, message);
  return true;
}

void ShowError(int32_t result, std::initializer_list<FormatArg> args) {
  const auto* refused = EventSystem::Instance().cause.As<PendingRequest>();
  if (refused && !refused->prompted) return;
  const std::string text = Table<ServerErrorDataSet>().GetServerErrorMsg(result);
  Client::Instance().dispatcher.showWarning(args.size() > 0 ? FormatList(text, {args.begin(), args.size()}) : text);
}

}  // namespace vextor
