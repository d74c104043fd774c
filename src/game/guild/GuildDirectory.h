// The guilds that the player is browsing: the pages fetched so far, or what a search has found.
#pragma once

#include <optional>

#include "game/guild/GuildRecords.h"

namespace vextor {

class GuildDirectory {
 public:
  enum class Column { None, Id, Level, Members };

  static constexpr int pageSize = 10;

  /// Back to before the first page; a search is over.
  void Reset();

  /// The last page, fetched again, replaces its rows.
  void StorePage(int page, const std::vector<guildInfo>& guilds);
  /// What to ask for at the end of the list; nothing while a search is shown.
  std::optional<int> NextPage() const;

  void ShowSearch(std::vector<guildInfo> found);
  void ShowPages();

  /// Upwards, or the other way if it was the last column sorted by. Pages that arrive later are sorted in.
  void OrderGuildsBy(Column column);
  /// None while the guilds stand as the server has sent them.
  Column Order() const { return sorted_ ? column_ : Column::None; }
  bool Ascending() const { return ascending_; }

  void SetApplied(int64_t guid, bool applied);
  static bool HasApplied(const guildInfo& guild) { return guild.role == 0; }

  bool HasPages() const { return !paged_.empty(); }
  const std::vector<guildInfo>& Shown() const { return shown_; }
  /// Among those shown; null if it is not.
  const guildInfo* Find(int64_t guid) const;

 private:
  void Sort();

  std::vector<guildInfo> shown_, paged_;
  int page_ = 1;
  bool searching_ = false, sorted_ = false;
  Column column_ = Column::None;
  bool ascending_ = true;
};

}  // namespace vextor
