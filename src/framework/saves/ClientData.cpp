#include "framework/saves/ClientData.h"

#include "framework/LocalizationPath.h"
#include "framework/saves/SaveHelper.h"

namespace vextor {
namespace {

Path SettingsFile() { return Files::Persistent() / "Client.data"; }

float Share(int percent) { return static_cast<float>(percent) / 100; }

// Cut off, but not by the float's own error: 0.53f is 53.
int Percent(float share) { return static_cast<int>(share * 100 + 0.001f); }

}  // namespace

ClientData ClientData::Load() {
  const bool firstStart = !IsFile(SettingsFile());
  auto data =
      SaveHelper::LoadOrReset<ClientData>(SettingsFile(), SaveForm::Enciphered, "本地存储数据解析失败，重置为默认");
  if (firstStart && LocalizationPath::IsKorea()) data.UpdateDanmuEnable(false);
  return data;
}

void ClientData::Save() const { SaveHelper::SetData(SettingsFile(), *this, SaveForm::Enciphered); }

void ClientData::UpdateDanmuEnable(bool enable) { Store(danmuEnable, enable); }
void ClientData::UpdateLastUser(const std::string& user) { Store(lastUser, user); }
void ClientData::UpdateAutoPlayStory(bool on) { Store(autoPlayStory, on); }
void ClientData::EnableFriendSwitch(bool on) { Store(friendSwitch, on); }
void ClientData::UpdateChangeMoneyType(int type) { Store(changeMoneyType, type); }
void ClientData::EnableInstallObb(bool on) { Store(installObb, on); }

void ClientData::EnableMusicSwitch(bool on) { Store(musicSwitch, on); }
void ClientData::EnableEffectSwitch(bool on) { Store(effectSwitch, on); }
void ClientData::EnableVoiceSwitch(bool on) { Store(voiceSwitch, on); }

float ClientData::GetMusicVolume() const { return Share(musicVolume); }
float ClientData::GetEffectVolume() const { return Share(effectVolume); }
float ClientData::GetVoiceVolume() const { return Share(voiceVolume); }

void ClientData::UpdateMusicVolume(float volume) { Store(musicVolume, Percent(volume)); }
void ClientData::UpdateEffectVolume(float volume) { Store(effectVolume, Percent(volume)); }
void ClientData::UpdateVoiceVolume(float volume) { Store(voiceVolume, Percent(volume)); }

}  // namespace vextor
