// What the scripted pages of real-time battles hand to a player's head.
#pragma once

#include "game/player/IPlayerInfo.h"

namespace vextor {

// Holds copies of the values that a head shows, behind IPlayerInfo. Until Init has run, the name
// is empty and the numbers are 0.
class PVPPlayerHeadData : public IPlayerInfo {
 public:
  // The frame comes last, after the level. Portrait, level and frame are all int, so the compiler
  // does not notice a swap.
  void Init(std::string playerName, int64_t guid, int portrait, int level, int portraitFrame) {
    name_ = std::move(playerName);
    guid_ = guid;
    portrait_ = portrait;
    level_ = level;
    portraitFrame_ = portraitFrame;
  }

  std::string name() const override { return name_; }
  int64_t guid() const override { return guid_; }
  int portrait() const override { return portrait_; }
  int portraitFrame() const override { return portraitFrame_; }
  int level() const override { return level_; }
  // Init takes neither a status nor a guild, so both are fixed.
  int status() const override { return 1; }
  int64_t guildid() const override { return 0; }

 private:
  std::string name_;
  int64_t guid_ = 0;
  int portrait_ = 0, portraitFrame_ = 0, level_ = 0;
};

}  // namespace vextor
