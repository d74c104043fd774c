/*
 * Registers the engine root as a class for scripts: its methods and fields, and small adapters
 * where a script's call differs from the native one. ExportGameEngine opens one class handle, and
 * the helpers for memory figures and logging add their functions to it. The types of the root's
 * settings and saved client data are exported beside it. The lambdas run when a script calls them,
 * so they look up managers such as the network at that time.
 */
#include "framework/script/GameEngineExport.h"

#include "engine/LogPlace.h"
#include "engine/LogSystem.h"
#include "engine/lua/LuaClass.h"
#include "engine/net/Sockets.h"
#include "framework/GameEngine.h"
#include "framework/MemoryStatus.h"
#include "framework/network/NetworkSystem.h"
#include "framework/resources/ResourceLoader.h"
#include "framework/script/ScriptSystem.h"

namespace vextor {
namespace {

// Gives two functions for each name: the plain one turns a value of whatever type into text, the
// other fills a format with its arguments first. Both end in the same `log`.
void ExportLog(LuaClass<GameEngine>& engine, std::string_view name, LogType type) {
  // Captures by value, since the registered functions are called long after ExportLog has returned
  // and its parameters are gone.
  const auto log = [=](const std::string& line) {
    const LogPlace none({});  // a script's own words stay as they are
    GameEngine::Instance().ApplyLogSwitches();
    LogSystem::Output(type, line);
  };
  engine.Function(name, [log](const LuaValue& message) { log(message.ToString()); });
  engine.Function(Format("{0}Format", name),
                  [log](std::string_view format, LuaArgs args) { log(FormatScriptValues(format, args)); });
}

// Expands to one static for each member pointer, under the member's own name. The pointer is a
// template argument, so the lambda needs no capture.
template <auto... figures>
void ExportMemory(LuaClass<GameEngine>& engine) {
  (engine.Static(nameOf<figures>, [] { return MemoryStatus::Instance().*figures; }), ...);
}

/// Whether the host has an address, and that address, or `ip` as it was.
LuaResults ResolveDomain(GameEngine&, const std::optional<std::string>& host, const LuaValue& ip) {
  // Nil for the host is looked up as an empty name. Since a failure hands `ip` back, a script can
  // assign both results and keep the address it had.
  const auto found = Sockets::ResolveDomainNow(host.value_or(""));
  return {{found.has_value(), found ? LuaValue(*found) : ip}};
}

}  // namespace

void ExportGameEngine(Client& client) {
  using Root = GameEngine;
  client.Export<SystemConfig>();
  client.Export<ModType>().Values<ModType::Battle_PVEPlot, -1>();

  auto engine = client.Export<Root>();
  engine
      .Members<&Root::InitOther, &Root::BattleFinish, &Root::IsInMainCity, &Root::SetDesignContentScale, &Root::Tick,
               &Root::LoadSystemConfig, &Root::RefixSystemConfig, &Root::SetUIFps, &Root::SetBattleFps,
               &Root::SetMaincityFps>()
      .Members<&Root::config, &Root::clientData, &Root::loginURL, &Root::loginIp, &Root::loginPort, &Root::gateIp,
               &Root::gatePort, &Root::serverlistTag, &Root::extraCdnUrl, &Root::extraAccountLevel,
               &Root::bundleVersion, &Root::DebugMode, &Root::gameAnnounced, &Root::firstEnterMainCity,
               &Root::useShareService, &Root::isClosePayHoldUp, &Root::luaDebug, &Root::showDebugInfo,
               &Root::UnchangeName, &Root::ToTraditional, &Root::uiFps, &Root::maincityFps, &Root::battleFps>()
      .Property("lowMemory", [](const Root& root) { return root.lowMemory; })
      .Property("luaEnv", [](const Root&) { return Scripts().state.Globals(); })
      .Function("AfterUpdate", [](Root&) {})  // nothing is left to do by then, but scripts may call it
      .Function("ForceCtrlTransmitOnce",
                [](Root& root) {
                  // The call changes nothing in the game: in a battle it writes a debug line,
                  // otherwise it does nothing.
                  if (IsBattle(root.GetModType())) LogSystem::Debug("Two");
                })
      .Function("SetGateIP",
                [](Root& root, std::string ip, int port) {
                  root.gateIp = std::move(ip);
                  root.gatePort = port;
                })
      .Function("GetGateIP",
                [](const Root& root) {
                  // Two results, not a table, so a script takes them as `local ip, port =
                  // root:GetGateIP()`.
                  return LuaResults{{root.gateIp, root.gatePort}};
                })
      .Function("GetLoginIP",
                [](const Root& root) {
                  // An address that the network has for loginURL goes before the fixed loginIp;
                  // the port is loginPort in both cases.
                  const auto named = NetworkSystem::Instance().AddressOf(root.loginURL);
                  return LuaResults{{named.value_or(root.loginIp), root.loginPort}};
                })
      .Function("ResolveDomain", ResolveDomain)
      .Function("LoadClientData", [](Root& root) { root.clientData = ClientData::Load(); })
      .Function("SaveClientData", [](Root& root) { root.clientData.Save(); })
      .Function("LoadXML", [](Root&, std::string_view name) { return ResourceLoader::LoadXML(name); })
      .Function("LoadByteFile", [](Root&, std::string_view name) { return ResourceLoader::LoadByteFile(name); })
      .Function("DoLuaFile", [](Root&, std::string_view module) { return Scripts().state.Require(module); });
  client.Export<ClientData>();

  // Scripts read these figures as statics of the root, though MemoryStatus keeps them; its own
  // export below names three methods and none of the figures.
  ExportMemory<&MemoryStatus::TotalReservedMemory, &MemoryStatus::TotalAllocatedMemory,
               &MemoryStatus::TotalUnusedReservedMemory, &MemoryStatus::HeapSize, &MemoryStatus::HeapUsedSize,
               &MemoryStatus::TotalNonHeapAllocatedMemory>(engine);
  client.Export<MemoryStatus>()
      .Members<&MemoryStatus::InitMemoryStatus, &MemoryStatus::StarUpdataMemoryStatus,
               &MemoryStatus::StopUpdataMemoryStatus>();

  // With the Format variants these three lines make six functions, from Log and LogFormat to
  // LogError and LogErrorFormat.
  ExportLog(engine, "Log", LogType::Info);
  ExportLog(engine, "LogWarning", LogType::Warn);
  ExportLog(engine, "LogError", LogType::Error);
}

}  // namespace vextor
