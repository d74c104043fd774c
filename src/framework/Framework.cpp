// What the framework adds to the client, in the order in which it starts.
#include "framework/Framework.h"

#include "engine/scene/ComponentKinds.h"
#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "framework/MemoryStatus.h"
#include "framework/animation/AnimControl.h"
#include "framework/audio/AudioManager.h"
#include "framework/audio/SoundCues.h"
#include "framework/movies/MovieVideoTool.h"
#include "framework/movies/VideoTool.h"
#include "framework/network/NetworkSystem.h"
#include "framework/resources/ResourceLoader.h"
#include "framework/script/ScriptedWindows.h"
#include "framework/script/Scripts.h"
#include "framework/tables/Tables.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/WindowsDoor.h"

namespace vextor {

void AddFramework(Client& client) {
  // PreInit: bundles, the device's settings, sound and movies.
  client.Manager<ResourceLoader>(Phase::PreInit);
  client.Step(Phase::PreInit, [] { GameEngine::Instance().clientData = ClientData::Load(); });
  client.Manager<AudioManager>(Phase::PreInit);
  client.Manager<MovieVideoTool>(Phase::PreInit);
  client.Manager<VideoTool>(Phase::PreInit);
  client.Manager<TimeDataTool>(Phase::PreInit);
  client.Manager<MemoryStatus>(Phase::PreInit);
  client.Manager<AnimEvents>(Phase::PreInit);
  client.Step(Phase::PreInit, [] { ComponentKinds::Instance().Add<AnimControl, AnimSetup>("AnimControl"); });
  client.Step(Phase::PreInit, AddSoundComponents);

  // InitModule: network, scripts.
  client.Manager<NetworkSystem>(Phase::InitModule);
  AddScripts(client);

  // PostInit: the script "Main".
  client.Step(Phase::PostInit, RunMainScript);

  // InitOther: tables, then windows.
  AddTables(client);
  AddWindows(client);
  AddScriptedWindows(client);

  // PostInitOther: the hot fixes.
  client.Step(Phase::PostInitOther, RunHotFixes);
}

}  // namespace vextor
