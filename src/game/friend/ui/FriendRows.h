// The rows of the four lists of players on the social page. Their buttons hold guids.
#pragma once

#include "engine/ui/Node.h"
#include "game/friend/ServerFriendData.h"

namespace vextor {

void FillFriendItem(const Node& row, const FriendPtr& player);
void FillFriendApplyItem(const Node& row, const FriendPtr& player);
void FillFriendSearchItem(const Node& row, const FriendPtr& player);
void FillAccuseItem(const Node& row, const FriendPtr& player);

}  // namespace vextor
