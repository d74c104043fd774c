// Writes the descriptors from which protoc makes the classes that CodecBench.cpp measures against.
#include <fstream>

#include "game/battle/BattleMessages.h"
#include "game/hero/HeroRecords.h"
#include "game/player/PlayerRecords.h"
#include "tests/support/ProtoPeer.h"

int main(int count, char** arguments) {
  using namespace vextor;
  if (count != 2) return 2;
  google::protobuf::FileDescriptorSet files;
  *files.add_file() = DescribeToPeer({&TypeOf<summonerInfo>(), &TypeOf<HeroInfo>(), &TypeOf<GameBattle_RoundStart>(),
                                      &TypeOf<GameBattle_RoundLogic>()});
  std::ofstream out(arguments[1], std::ios::binary);
  return files.SerializeToOstream(&out) ? 0 : 1;
}
