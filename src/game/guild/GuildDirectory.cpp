#include "game/guild/GuildDirectory.h"

#include <algorithm>

namespace vextor {

void GuildDirectory::Reset() {
  paged_.clear();
  page_ = 1;
  ShowPages();
}

void GuildDirectory::StorePage(int page, const std::vector<guildInfo>& guilds) {
  if (page == page_) paged_.resize(std::clamp<int64_t>((int64_t{page} - 1) * pageSize, 0, std::ssize(paged_)));
  paged_.insert(paged_.end(), guilds.begin(), guilds.end());
  page_ = page;
  if (searching_) return;
  shown_ = paged_;
  if (sorted_) Sort();
}

std::optional<int> GuildDirectory::NextPage() const {
  if (searching_) return std::nullopt;
  const bool lastIsFull = std::ssize(shown_) == int64_t{page_} * pageSize;
  return lastIsFull ? page_ + 1 : page_;
}

void GuildDirectory::ShowSearch(std::vector<guildInfo> found) {
  shown_ = std::move(found);
  searching_ = ascending_ = true;
  sorted_ = false;
}

void GuildDirectory::ShowPages() {
  shown_ = paged_;
  searching_ = sorted_ = false;
  ascending_ = true;
}

void GuildDirectory::OrderGuildsBy(Column column) {
  ascending_ = column != column_ || !ascending_;
  column_ = column;
  sorted_ = true;
  Sort();
}

void GuildDirectory::Sort() {
  std::ranges::stable_sort(shown_, {}, [&](const guildInfo& guild) {
    const int64_t key = column_ == Column::Id ? *guild.guid : column_ == Column::Level ? *guild.level : *guild.member;
    return std::pair(ascending_ ? key : ~key, *guild.guid);
  });
}

void GuildDirectory::SetApplied(int64_t guid, bool applied) {
  for (auto* guilds : {&shown_, &paged_}) {
    for (guildInfo& guild : *guilds) {
      if (guild.guid == guid) guild.role = applied ? 0 : -1;
    }
  }
}

const guildInfo* GuildDirectory::Find(int64_t guid) const {
  const auto guild = std::ranges::find(shown_, guid, &guildInfo::guid);
  return guild == shown_.end() ? nullptr : &*guild;
}

}  // namespace vextor
