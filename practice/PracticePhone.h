// Stands in for a phone with the services of all publishers: it writes down every call and answers as they would.
#pragma once

#include <map>
#include <optional>

#include "engine/device/NativeServices.h"
#include "engine/files/Files.h"

namespace vextor::practice {

class PracticeServer;

struct PhoneCall {
  /// As a programmer would write it: `pay(7L, "name", 600)`; an object is `#2`.
  std::string Text() const;

  NativeTarget target;
  std::string method;
  NativeArgs args;
};

class PracticePhone : public NativeBackend, public Single<PracticePhone> {
 public:
  static constexpr char token[] = "practice-token-5f3a";

  struct Callback {
    std::string name, json;
  };
  /// As the services on Android answer.
  static Callback Envelope(std::string_view type, int code, std::string_view data = {});

  explicit PracticePhone(PracticeServer& server) : server_(server) {}

  Result<NativeValue> Call(const NativeTarget& target, std::string_view method, const NativeArgs& args) override;

  /// The next call of that method does nothing but bring this answer; without one, it fails.
  void Next(std::string method, std::optional<Callback> answer) { next_[std::move(method)] = std::move(answer); }

  /// The player changes the account on the service's own screen, on Android.
  void SwitchTo(std::string account);

  /// Where saved pictures go.
  static Path Album() { return Files::Persistent() / "Album"; }

  std::string uid = "70001";  ///< whom it signs in
  int storeChannel = 21;      ///< of joint operation
  std::vector<PhoneCall> calls;
  std::vector<std::vector<std::string>> reminders;

 private:
  Result<NativeValue> AnswerOnAndroid(const PhoneCall& call);
  Result<NativeValue> AnswerOnIos(const PhoneCall& call);
  Result<NativeValue> SaveImage(const Path& picture, const std::string& success) const;
  void Pay(const std::string& order);
  Callback AndroidLogin() const;

  PracticeServer& server_;
  std::map<std::string, std::optional<Callback>> next_;
  int64_t lastObject_ = NativeServices::activity.handle;
  bool signedIn_ = false;
};

}  // namespace vextor::practice
