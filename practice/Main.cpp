// The program that ./run starts.
#include "engine/LogSystem.h"
#include "practice/PracticeWorld.h"

int main() {
  vextor::practice::PracticeWorld world({.headless = false});
  if (const auto started = world.StartClient(); !started) {
    vextor::LogSystem::Error("{0}", started.error().reason);
    return 2;
  }
  vextor::Loop::Instance().Run();
}
