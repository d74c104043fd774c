#include "engine/Crypto.h"
#include "tests/support/FrameworkTest.h"

namespace vextor {
namespace {

using testing::Contains;
using testing::HasSubstr;

class DeviceSettings : public FrameworkTest {
 protected:
  ClientData& Restarted() {
    engine.emplace(client, settings);
    return engine->clientData;
  }
  std::string Enciphered(std::string_view text) const { return ToBase64(AesEncrypt(text, settings.saveKey).value()); }

  const Path file = Files::Persistent() / "Client.data";
};

TEST_F(DeviceSettings, AreWrittenOnlyOnceChangedAndComeBackAtTheNextStart) {
  Restarted().UpdateDanmuEnable(true);
  EXPECT_FALSE(IsFile(file));

  engine->clientData.UpdateLastUser("云中客");
  engine->clientData.UpdateMusicVolume(0.555f);
  EXPECT_THAT(AesDecrypt(FromBase64(ReadFile(file).value()).value(), settings.saveKey).value(),
              HasSubstr(R"("musicVolume":55,)"));
  EXPECT_EQ(Restarted().lastUser, "云中客");
  EXPECT_FLOAT_EQ(engine->clientData.GetMusicVolume(), 0.55f);
}

TEST_F(DeviceSettings, AVolumeThatIsReadAndSetAgainDoesNotSink) {
  ClientData& data = Restarted();
  for (const int percent : {29, 53, 57, 59}) {
    data.voiceVolume = percent;
    data.UpdateVoiceVolume(data.GetVoiceVolume());
    EXPECT_EQ(data.voiceVolume, percent);
  }
}

TEST_F(DeviceSettings, AFileOfAnotherVersionIsReadAsFarAsItGoes) {
  WriteFile(file, Enciphered(R"({"lastUser":null,"effectSwitch":false,"newer":[1]})")).value();
  EXPECT_FALSE(Restarted().effectSwitch);
  EXPECT_EQ(engine->clientData.effectVolume, 100);
}

TEST_F(DeviceSettings, KoreaBeginsWithoutBulletCommentsButNotAfterADamagedFile) {
  settings.languageType = LocationType::Korea;
  EXPECT_FALSE(Restarted().danmuEnable);
  const std::string sound = ReadFile(file).value();

  for (const std::string& damaged :
       {std::string(), std::string("no Base64!"), sound.substr(0, 64), Enciphered("{\"a\"")}) {
    WriteFile(file, damaged).value();
    log.complaints.clear();
    EXPECT_TRUE(Restarted().danmuEnable);
    EXPECT_THAT(log.complaints, Contains(HasSubstr("本地存储数据解析失败，重置为默认")));
    EXPECT_FALSE(IsFile(file));
    EXPECT_EQ(ReadFile(Path(file) += ".damaged").value(), damaged);
  }
}

TEST_F(DeviceSettings, AFullDiskLeavesTheFileBeforeWhole) {
  Restarted().UpdateLastUser("before");
  create_symlink("/dev/full", Path(file) += ".tmp");
  engine->clientData.UpdateLastUser("after");
  EXPECT_THAT(log.complaints, Contains(HasSubstr("Client.data is not saved")));
  EXPECT_EQ(Restarted().lastUser, "before");
}

}  // namespace
}  // namespace vextor
