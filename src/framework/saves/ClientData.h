// The settings of the device, whoever plays on it. GameEngine holds them; they are kept in "Client.data".
#pragma once

#include <optional>
#include <string>

namespace vextor {

/// Read the fields; change them through the operations, which save at once what is new. The field names are the file's
/// keys.
struct ClientData {
  static ClientData Load();
  void Save() const;

  void UpdateDanmuEnable(bool enable);
  void UpdateLastUser(const std::string& user);
  void UpdateAutoPlayStory(bool on);
  void EnableFriendSwitch(bool on);
  void EnableInstallObb(bool on);
  void UpdateChangeMoneyType(int type);

  void EnableMusicSwitch(bool on);
  void EnableEffectSwitch(bool on);
  void EnableVoiceSwitch(bool on);

  // From 0 to 1.
  float GetMusicVolume() const;
  float GetEffectVolume() const;
  float GetVoiceVolume() const;
  void UpdateMusicVolume(float volume);
  void UpdateEffectVolume(float volume);
  void UpdateVoiceVolume(float volume);

  bool danmuEnable = true;              ///< bullet comments are shown
  std::optional<std::string> lastUser;  ///< of the development sign-in
  int musicVolume = 100;                ///< per cent
  int effectVolume = 100;
  int voiceVolume = 100;
  bool musicSwitch = true;
  bool effectSwitch = true;
  bool voiceSwitch = true;
  bool autoPlayStory = true;  ///< story dialogs advance by themselves
  bool friendSwitch = true;
  bool installObb = false;  ///< the unpacking of the movies has begun and not ended
  int changeMoneyType = 0;  ///< the currency in which the recharge page names its prices

 private:
  void Store(auto& field, const auto& value) {
    if (field == value) return;
    field = value;
    Save();
  }
};

}  // namespace vextor
