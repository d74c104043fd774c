// The reminders that the phone shows while the game is closed. They are set anew after every fetch of the player's
// state and whenever the server names the stamina.
#pragma once

#include <map>

#include "engine/Single.h"
#include "engine/time/Lifetime.h"
#include "framework/time/TimeDataTool.h"

namespace vextor {

enum class NotificationType { EnergeFull = 0, Noon = 1, Night = 2, ThreeDay = 3, ServenDay = 7 };

struct LocalNotification {
  std::string title, content;
  /// On the device's wall clock, like `now`; none if it is not to be shown.
  std::function<std::optional<DateTime>(DateTime now)> GetPushTime;
};

class LocalNotificationManager : public Single<LocalNotificationManager> {
 public:
  LocalNotificationManager();

  /// Registers the five kinds.
  void Init();
  /// Forgets them. What the phone holds stays.
  void Release() { notificationMap_.clear(); }
  /// The first of a type counts.
  void RegistNotification(NotificationType type, LocalNotification notification);

  void PushLocalNotification(NotificationType type) const;
  void PushAll() const;
  void ClearAll() const;

 private:
  void Reschedule() const;

  std::map<NotificationType, LocalNotification> notificationMap_;
  Lifetime life_;
};

}  // namespace vextor
