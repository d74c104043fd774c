// The player's own guild on the social page: its card and members, its welfare, and its activities.
#pragma once

#include <set>

#include "engine/ui/Widget.h"
#include "game/guild/GuildPeople.h"

namespace vextor {

class SmartResWindow;
struct RefreshGuildData;

class MyGuildWindowCmpt : public Widget {
 public:
  static constexpr std::string_view item = "ui://GuildWindow/MyGuildWindow";

  // It hears the server between these two. `mother` is the page that it lies in.
  void OnShow(SmartResWindow& mother);
  void OnHide() { shown_.End(); }

  enum class Record { ToBeFetched, JustReceived };
  void Init(Record record);

 private:
  void OnInit() override;
  Node Info() const { return ui["guildInfoPage"]; }

  void RefreshGuild();
  void ShowCard() const;
  void RefreshBonus() const;
  void RefreshGuildEntrance(SmartResWindow& mother, const RefreshGuildData& duty);
  void OpenGuildDuty();

  void ReloadMembers();
  void ShowMembers() const;
  void DrawMembers() const;
  void SortBy(MemberColumn column);
  void SortAgain() const;
  void OpenMenuOf(const guildmemberInfo& member) const;

  std::set<MemberColumn> nextDownwards_;
  std::optional<std::pair<MemberColumn, bool>> order_;  // the player's, and whether it ascends
  bool hasMembers_ = false;
  bool isDutyOut_ = false;  // the player comes back to the activities
  Lifetime shown_;
};

}  // namespace vextor
