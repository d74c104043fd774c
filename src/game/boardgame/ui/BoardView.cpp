/*
 * Draws the board from its own copy of the cells and animates the piece on it. Bind comes first,
 * since it makes the piece and the light that the rest uses; Build then fills in one board, and a
 * walk drives Hop, Transfer and LightLandmark on it. The animations are routines that wait between
 * frames, and Position() changes in StandOn alone. Icons and landmarks are drawn from the
 * counters, so a touch shows only after CountTouch.
 */
#include "game/boardgame/ui/BoardView.h"

#include <numbers>

#include "engine/Capped.h"
#include "engine/LogSystem.h"
#include "engine/Random.h"
#include "engine/draw/Transform.h"
#include "framework/audio/AudioManager.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/bag/ClientItemData.h"
#include "game/bag/ItemTips.h"
#include "game/common/ZBezier.h"
#include "game/story/StoryEnums.h"

namespace vextor {
namespace {

constexpr std::string_view boardPackage = "MonopolyWindow";
constexpr int aboveTheBoard = 1'000'000;
constexpr Vec2 gateSpot{100, -21};  // of the effects on a block

std::string CurrentURL(const std::string& picture) {
  return picture.empty() ? "" : Format("ui://{0}/{1}", boardPackage, picture);
}

// A setting of zero or less falls back to the usual speed: 80 * 0.05 gives 4 hops a second, so a
// hop lasts a quarter of one.
float HopsPerSecond() {
  constexpr float usualSpeed = 80, hopsPerUnit = 0.05f;
  const float speed = ConstantDataTool::GetFloatVal("leader_speed");
  return (speed > 0 ? speed : usualSpeed) * hopsPerUnit;
}

/// Where the board is scrolled to when it shows the piece in its middle, as far as it reaches.
Vec2 OffsetAround(const Node& piece, const Node& disc) {
  // The lower bound is applied last. With content of 800 in a view of 1000, most is -200 and the
  // outcome is still 0; std::clamp must not be given such crossed bounds.
  const Vec2 wanted = piece.Position() - piece.Size() / 2 - disc.Size() / 2, most = disc.ContentSize() - disc.Size();
  return {std::max(std::min(wanted.x, most.x), 0.f), std::max(std::min(wanted.y, most.y), 0.f)};
}

/// Lays a holder's effect from one point to the other.
void SetLineData(const Node& holder, Vec2 from, Vec2 to) {
  constexpr float effectLength = 250;
  // Taken from left to right, so the angle stays within 90 degrees either way and the effect isn't
  // turned upside down. A distance of 500 stretches it to twice its length.
  const Vec2 way = from.x <= to.x ? to - from : from - to;
  holder.Position((from + to) / 2).Turn(std::atan2(way.y, way.x) / radiansPerDegree);
  holder.Scale({way.Length() / effectLength, 1});
}

}  // namespace

void BoardView::Bind(const Node& page) {
  page_ = page;
  piece_ = page.Put(Node::Create(boardPackage, "Piece")).Rename("piece").Order(aboveTheBoard).Touchable(false).Hide();
  light_ = page.Put(Node::Create(boardPackage, "LandmarkLight")).Order(aboveTheBoard).Page("state", "light").Hide();
}

bool BoardView::Build(const MonopolyDataArgs& data) {
  blocks_.clear();
  landmarks_.clear();
  page_["LandMarkList"].Clear();
  cells_ = data.cells;
  boxState = data.boxState;
  // Comes after the clearing, so Count() is 0 from here on. Wrap() divides by it, and a caller
  // must heed the false before moving the piece.
  if (!data.boardData || cells_.empty()) return false;

  const RichManBoardTableData& board = *data.boardData;
  // Board ids count from 1 and pages from 0: board 2 has page 1 and monopolyDisc2.
  page_.Page("type", board.id - 1);
  disc_ = page_[Format("monopolyDisc{0}", board.id)];
  // At most BROCKMAX cells get a block. Count(), and with it the length of a round, follows the
  // blocks and not cells_.
  blocks_ = disc_.Family("block{0}", std::min<int>(cells_.size(), BROCKMAX));
  for (int position = 0; position < Count(); ++position) SetUpCell(position);
  RefreshBox();

  page_["cmptEvent/head"].Icon(CurrentURL(board.headResource));
  disc_.Put(piece_).Show()["icon/icon"].Icon(CurrentURL(board.heroResource));
  StandOn(Wrap(data.currentIndex), Scrolling::AtOnce);
  return true;
}

void BoardView::SetUpCell(int position) {
  const RichManCellTableData& row = RowAt(position);
  const Node& block = blocks_[position].Icon(CurrentURL(row.cellResource)).Click([this, position] {
    if (position < std::ssize(cells_) && !IsUsedUp(position)) ShowItemOf(position);  // a smaller board may have come
  });
  const Node hole = block["point"].Clear();
  if (row.eventType == CellType::Transfer) hole.Position(gateSpot).Effect("dafuwen_heidong");
  RefreshCell(position);
  if (row.eventType != CellType::Landmark) return;

  const Node mark = page_["LandMarkList"].Add().Click([this, position] {
    if (position < std::ssize(cells_)) ShowItemOf(position);
  });
  mark["icon"].Icon(CurrentURL(row.cellResource));
  landmarks_[position].mark = mark;
  SetLandMark(position, cells_[position].cellInfo.counter > 0);
}

void BoardView::ResetEffects() {
  // Ended first, or its pending timer would still play the face out later.
  expression_.End();
  light_.Hide();
  page_["flyEffect"].Clear();
  disc_["deliveryEffect1"].Clear();
  for (const Node& block : blocks_) block["effect"].Clear();
  piece_["effect"].Clear();
  piece_["expression"].Hide();
  piece_.Rewind("drop");  // it may be half way through a gate
}

const RichManCellTableData& BoardView::RowAt(int position) const {
  // Its eventType is Empty, the zero value, and materialID and des are 0, so such a cell has no
  // tip, no words and no landmark. It is static because a reference to it is returned.
  static const RichManCellTableData unknown;
  return cells_[position].cellTableData ? *cells_[position].cellTableData : unknown;
}

// The piece

void BoardView::StandOn(int position, Scrolling camera) {
  frontCurrentIndex_ = position;
  piece_.Position(blocks_[position].Position());
  disc_.ScrollOffset(OffsetAround(piece_, disc_), camera);
}

Routine BoardView::Hop(int to) {
  constexpr float height = 50, catchUp = 10;  // the second: shares of the view's lag in a second
  const Vec2 from = piece_.Position(), way = blocks_[to].Position() - from;
  const float speed = HopsPerSecond();
  piece_["icon"].Page("direction", way.x > 0 ? "right" : "left");
  // done is the share of the way covered: at 4 hops a second and frames of 0.05 seconds it grows
  // by 0.2. A way straight up or down skips the loop, and StandOn below sets the piece there in
  // one go.
  for (float done = speed * Time::Delta(); done < 1 && way.x != 0; done += speed * Time::Delta()) {
    piece_.Position(from + way * done - Vec2{0, height * std::sin(std::numbers::pi_v<float> * done)});
    // By hand, for a smooth scroll that is begun anew in every frame never gets going.
    const Vec2 view = disc_.ScrollOffset();
    // Frames of 0.02 seconds make up a fifth of the lag; the cap at 1 keeps a frame longer than
    // 0.1 seconds from overshooting.
    disc_.ScrollOffset(view + (OffsetAround(piece_, disc_) - view) * std::min(catchUp * Time::Delta(), 1.f));
    co_await NextFrame();
  }
  // Puts the piece exactly on the block, whatever share the last frame reached, and only now
  // changes Position().
  StandOn(to);
  if (blocks_[to].Play("elastic").Playing("elastic")) AudioManager::Instance().PlayUIEffectVoic("UIMonopolyBeat");
}

Routine BoardView::Transfer(int to, Gate gate) {
  // start must be fetched before StandOn below, which changes Position().
  const Node start = blocks_[Position()], end = blocks_[to], beam = disc_["deliveryEffect1"], aura = piece_["effect"];
  if (gate == Gate::BlackHole) {
    for (const Node& block : {start, end}) block["effect"].Position(gateSpot).Effect("dafuwen_xuanwo");
    SetLineData(beam.Effect("dafuwen_chuansong"), start.Position(), end.Position());
    piece_.Play("drop");
    AudioManager::Instance().PlayUIEffectVoic("UIMonopolyPortal1");
  }
  aura.Effect("dafuwen_chufa03");
  co_await Seconds(0.8);

  StandOn(to);
  co_await Seconds(0.5);

  if (gate == Gate::BlackHole) {
    for (const Node& holder : {beam, start["effect"], end["effect"]}) holder.Clear();
    AudioManager::Instance().PlayUIEffectVoic("UIMonopolyPortal2");
  }
  aura.Effect(gate == Gate::BlackHole ? "dafuwen_chufa" : "dafuwen_chufa02");
  piece_.Play(gate == Gate::BlackHole ? "comeOut" : "open");
  co_await Seconds(0.8);
  aura.Clear();
}

void BoardView::ShowExpression(Mood mood) {
  static const std::vector<std::string> gained{"biaoqing1", "biaoqing2", "biaoqing3", "biaoqing5"};
  static const std::vector<std::string> emptyHanded{"biaoqing", "biaoqing4"};
  const Node face = piece_["expression"];
  face.Icon(CurrentURL(Random::Pick(mood == Mood::Gained ? gained : emptyHanded))).Show();
  piece_.Stop("out").Play("into");
  // Cancels the hiding of an earlier face, which would cut this one short.
  expression_.End();
  expression_.After(1, [piece = piece_, face] { piece.Play("out", [face] { face.Hide(); }); });
}

// The cells

void BoardView::CountTouch(int position) {
  auto& counter = cells_[position].cellInfo.counter;
  counter = CappedSum<int>(counter, 1);
}

bool BoardView::IsUnlitLandmark(int position) const {
  return landmarks_.contains(position) && !landmarks_.at(position).isLight;
}

// ResourceRepeat cells are left out, so they keep their icon however often they are touched.
bool BoardView::IsUsedUp(int position) const {
  const CellType type = RowAt(position).eventType;
  return (type == CellType::ResourceOnce || type == CellType::Landmark) && cells_[position].cellInfo.counter > 0;
}

void BoardView::RefreshCell(int position) const {
  if (blocks_[position].HasController("icon")) blocks_[position].Page("icon", IsUsedUp(position) ? "no" : "have");
}

void BoardView::ShowItemOf(int position) const {
  if (const int item = RowAt(position).materialID) ShowTip(ClientItemData(ItemBriefInfo::Create(item, 0)));
}

void BoardView::SetLandMark(int position, bool lit) {
  // For landmark positions only: operator[] would add an entry for another one, and RefreshBox
  // would count it.
  landmarks_[position].isLight = lit;
  landmarks_[position].mark.Page("state", lit ? "light" : "unLight");
}

Routine BoardView::LightLandmark(int position) {
  constexpr Vec2 middle{60, 50}, rise{0, -200};
  constexpr float riseSeconds = 0.2f;
  const Node mark = landmarks_[position].mark, fly = page_["flyEffect"];
  LogSystem::Debug("ScrollToView:{0}", mark.RowIndex());
  page_["LandMarkList"].ScrollTo(mark.RowIndex(), Scrolling::Smoothly);

  const Vec2 start = page_.FromRoot(piece_.ToRoot()) - light_.Size() * Vec2{0.5f, 1};
  light_["icon"].Icon(CurrentURL(RowAt(position).cellResource));
  light_.Position(start).Show().Move(start + rise, riseSeconds, Ease::Linear);
  co_await Seconds(riseSeconds);

  const Vec2 from = start + rise + middle;
  fly.Position(from).Effect("dafuwen_baoxiang");
  co_await Seconds(1);

  // Read after the waits, because the list was set scrolling above and the mark moves with it.
  const Vec2 to = page_.FromRoot(mark.ToRoot()) + middle;
  light_.Hide();
  fly.Effect("ui_trail01");
  co_await Seconds(0.1);
  co_await FlyLight(from, to);
  co_await Seconds(0.2);

  // Goes by the counter, so CountTouch must have run before.
  SetLandMark(position, cells_[position].cellInfo.counter > 0);
  co_await Seconds(0.5);
  fly.Clear();
}

/// In three waves, and ever faster.
Routine BoardView::FlyLight(Vec2 from, Vec2 to) {
  constexpr float widestAt = 1200, flightTime = 0.5f;
  constexpr int samples = 20;
  // The waves grow with the distance: 600 is half of 1200, so width is 0.3 and the heights become
  // -75, 225 and -165. Below 360 the width stays at 0.18, above 1200 at 0.6.
  const float distance = (to - from).Length(), width = 0.6f * std::clamp(distance / widestAt, 0.3f, 1.f);
  LogSystem::Debug("dis:{0},perdis:{1}", distance, distance / widestAt);
  const auto wave = [=](float share, float height) { return ZBezier::GetWavePoint(from, to, share, height * width); };
  const std::array<Vec2, 5> points{from, wave(0.2f, -250), wave(0.4f, 750), wave(0.6f, -550), to};
  const ZBezier curve(points, samples);
  // Begins at one and a half times real time and gains with each frame, so the half second is
  // flown in about a third of a second or less. The min below makes the last point exactly the
  // curve's end.
  for (float time = 0, speed = 1.5f; time < flightTime; speed += 0.05f) {
    time = std::min(time + Time::Delta() * speed, flightTime);
    page_["flyEffect"].Position(curve.GetPos(time / flightTime));
    co_await NextFrame();
  }
  AudioManager::Instance().PlayUIEffectVoic("UIMonopolyLighting");
}

void BoardView::RefreshBox() {
  const auto lit = std::ranges::count_if(landmarks_, [](const auto& entry) { return entry.second.isLight; });
  page_["boxBtn/num"].Text(Format("{0}/{1}", lit, landmarks_.size()));
  // Only BOX_STATUS_NONE is raised, so a box that has been opened stays open on later calls.
  if (lit == std::ssize(landmarks_) && boxState == BOX_STATUS_NONE) boxState = BOX_STATUS_MAY;

  const Node box = page_["boxBtn/boxBtn"], glow = box["effect"];
  box.Page("state", boxState == BOX_STATUS_ALREADY ? "open" : boxState == BOX_STATUS_MAY ? "canOpen" : "close");
  if (boxState == BOX_STATUS_MAY) {
    glow.Position({30, 20}).Effect("dafuwen_baoxiang");
  } else {
    glow.Clear();
  }
}

}  // namespace vextor
