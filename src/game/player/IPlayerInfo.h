// What heads, player menus, chat and rank lists show of any player: oneself, a friend, a member of a room.
#pragma once

#include <cstdint>
#include <string>

namespace vextor {

class IPlayerInfo {
 public:
  virtual ~IPlayerInfo() = default;

  virtual std::string name() const = 0;
  virtual int64_t guid() const = 0;
  virtual int portrait() const = 0;
  virtual int portraitFrame() const = 0;
  virtual int level() const = 0;
  virtual int status() const = 0;       ///< 1 online, 0 offline, -1 neither
  virtual int64_t guildid() const = 0;  ///< 0 for none
};

/// The same as a plain record.
struct PlayerCard {
  std::string name;
  int64_t guid = 0;
  int portrait = 0, portraitFrame = 0, level = 0, status = 0;
  int64_t guildid = 0;
};

}  // namespace vextor
