// The steps of a play that choose what the client runs on, look into the phone, or make it misbehave.
#include "engine/draw/Picture.h"
#include "engine/lua/LuaConvert.h"
#include "framework/script/ScriptSystem.h"
#include "game/sdk/Publisher.h"
#include "practice/Play.h"
#include "practice/PracticePhone.h"

namespace vextor::practice {

PracticePhone& Play::Phone() {
  Begin();
  return PracticePhone::Instance();
}

void Play::Bridge(Name bridge) {
  for (const PlatformKind platform : {PlatformKind::Android, PlatformKind::Ios}) {
    for (int number = 0; number <= static_cast<int>(SdkType::VarnelMyCard); ++number) {
      if (bridge.empty() || Publisher{SdkType{number}, platform}.Bridge() != bridge) continue;
      if (!world_) world_.emplace(options_);
      world_->StopClient();
      sdk_ = SdkType{number};
      Device::Facts().platform = platform;
      return Begin();
    }
  }
  throw LuaError("no publisher's bridge has that name");
}

/// As a tester does it: by the player's overlay file.
void Play::DebugConsole() {
  const EndPoint& login = Server().Address();
  const auto written = WriteFile(Files::Persistent() / "extraLoginData.json",
                                 Format(R"({{"LoginIp": "{0}", "LoginPort": {1}, "CdnUrl": "", "serverListTag": 0,
                                             "AccountLevel": -1, "debugConsole": 1}})",
                                        login.ip, login.port));
  if (!written) throw LuaError(written.error().reason);
  Restart();
}

void Play::StoreChannel(int channel) { Phone().storeChannel = channel; }

void Play::PhoneAccount(std::string uid, std::optional<bool> tell) {
  if (tell.value_or(false)) return Phone().SwitchTo(uid);
  Phone().uid = uid;
}

void Play::PhoneAnswer(std::string method, Name type, int code, std::optional<std::string> data) {
  Phone().Next(std::move(method), PracticePhone::Envelope(type, code, data.value_or("")));
}

void Play::PhoneFails(std::string method) { Phone().Next(std::move(method), std::nullopt); }

LuaValue Play::PhoneCalls(Name method) {
  const PracticePhone& phone = Phone();
  LuaEnv& env = Scripts().state;
  const auto toLua = [&]<class T>(const T& value) -> LuaValue {
    if constexpr (std::same_as<T, std::monostate> || std::same_as<T, NativeObject>) {
      return ToLua(env, std::string("object"));
    } else {
      return ToLua(env, value);
    }
  };
  std::vector<std::vector<LuaValue>> calls;
  for (const PhoneCall& call : phone.calls) {
    if (call.method != method) continue;
    auto& args = calls.emplace_back();
    for (const NativeValue& arg : call.args) args.push_back(std::visit(toLua, arg));
  }
  return ToLua(env, calls);
}

void Play::ForgetPhoneCalls() { Phone().calls.clear(); }

std::vector<std::vector<std::string>> Play::Reminders() { return Phone().reminders; }

std::vector<std::string> Play::Album() {
  std::vector<std::string> sizes;
  const auto files = FilesBelow(Phone().Album());
  for (const Path& file : files ? *files : std::vector<Path>()) {
    const auto bytes = ReadFile(PracticePhone::Album() / file);
    const auto picture = bytes && bytes->starts_with("\x89PNG") ? Picture::Decode(*bytes) : Fail("it is no PNG");
    if (!picture) throw LuaError(picture.error().reason);
    sizes.push_back(Format("{0}x{1}", picture->Size().x, picture->Size().y));
  }
  return sizes;
}

}  // namespace vextor::practice
