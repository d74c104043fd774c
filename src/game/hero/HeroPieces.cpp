#include "game/hero/HeroPieces.h"

#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/player/MirrorOverride.h"

namespace vextor {

std::vector<HeroPiece> ListHeroPieces(int quality) {
  const std::vector<itemInfo> inBag = ItemSetMsgCtrl::GetHeroPieceList();
  std::vector<HeroPiece> pieces;
  for (const itemInfo& item : inBag) {
    const HeroPiece piece{Table<HeroDataSet>().GetHeroPieceData(item.id),
                          ItemSetMsgCtrl::GetItemTableData(item.id).value_or(IItem{}), item.nums};
    if (piece.row && piece.held > 0 && (quality == 0 || piece.item.quality == quality)) pieces.push_back(piece);
  }
  constexpr size_t fewestToSort = 3;  // two keep the order of the bag
  if (inBag.size() < fewestToSort) return pieces;
  std::ranges::sort(pieces, std::greater(), [](const HeroPiece& piece) {
    return std::tuple(piece.Enough(), piece.item.quality, piece.held, -piece.row->id);
  });
  return pieces;
}

int CompareIteminfo(const itemInfo& first, const itemInfo& second) {
  const auto one = ItemSetMsgCtrl::GetItemTableData(first.id), other = ItemSetMsgCtrl::GetItemTableData(second.id);
  return one && other && std::pair(one->quality, *first.nums) < std::pair(other->quality, *second.nums) ? -1 : 1;
}

bool HaveEnoughHeroPiece() {
  if (const auto have = OverriddenOnMirror<HaveEnoughHeroPiece>()) return *have;
  return std::ranges::any_of(Table<HeroDataSet>().heroPiecelist, [](const HeroPieceTableData& piece) {
    return Mirror<ServerBagData>().GetItemCount(piece.id) > piece.needNum;
  });
}

}  // namespace vextor
