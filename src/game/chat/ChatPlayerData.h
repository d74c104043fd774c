// A player as chats and player menus know them: a copy, made from any record of a player. Scripts can replace each of
// its functions.
#pragma once

#include <memory>

#include "game/player/IPlayerInfo.h"

namespace vextor {

struct SChatPlayerData;
struct chatplayerinfo;
struct guildmemberInfo;

class ChatPlayerData : public IPlayerInfo, public std::enable_shared_from_this<ChatPlayerData> {
 public:
  enum class Naming { Plain, WithGuildTitle };

  using Card = PlayerCard;

  explicit ChatPlayerData(Card card) : card_(std::move(card)) { Complete(); }
  explicit ChatPlayerData(const IPlayerInfo& player);
  explicit ChatPlayerData(const SChatPlayerData& saved);
  explicit ChatPlayerData(const guildmemberInfo& member);  ///< always named with the title

  /// Only the titles of some roles are shown.
  explicit ChatPlayerData(const chatplayerinfo& speaker, Naming naming = Naming::Plain);

  /// Every constructor ends with it, so that a script can mend what has been made.
  void Complete();

  std::string name() const override;
  int64_t guid() const override;
  int portrait() const override;
  int portraitFrame() const override;
  int level() const override;
  int status() const override;  ///< a PlayerOnlineStatus
  int64_t guildid() const override;

  void SetName(std::string name);
  void SetLevel(int level);
  void SetPortrait(int portrait);
  void SetStatus(int status);

  // Of the private chat with them: whether a line is unread, and when the last was written.
  bool GetRedPoint() const;
  void SetRedPoint(bool unread);
  int64_t GetLastChatTime() const;
  void SetLastChatTime(int64_t seconds);

  SChatPlayerData Saved() const;

 private:
  Card card_;
  bool redPoint_ = false;
  int64_t lastChatTime_ = 0;
};

using ChatPlayerPtr = std::shared_ptr<ChatPlayerData>;

}  // namespace vextor
