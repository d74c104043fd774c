// Lets the bullet comments fly over a story, and the player write one.
#pragma once

#include <deque>

#include "framework/windows/EnforceWindow.h"
#include "game/comment/DanmuSchedule.h"

namespace vextor {

class DanmuWindow : public EnforceWindow {
 public:
  void ShowDanmu(const StoryMoment& moment, const std::vector<DanmuLine>& lines);
  void OpenSendWindow(const StoryMoment& moment);

  bool isPlaying = true;  ///< off: its clock and its texts stand still

 private:
  struct DanmuText {
    Node text;
    double age = 0;   ///< milliseconds
    float speed = 0;  ///< units a millisecond; below 0, for it flies to the left
  };
  using Rail = std::deque<DanmuText>;  ///< the oldest first

  /// Whole crowds may write at the same moment of a story. What finds no room is passed over.
  static constexpr size_t mostFlying = 200;

  void OnInit() override;
  void SetData(const EventArgs&) override;
  void OnHide() override { HideDanmu(); }
  void Update() override;

  void InsertRail(const DanmuLine& line, float delta);
  /// The first in which it cannot run into the text ahead, or else the emptiest.
  size_t ChooseRail(float x, float speed) const;
  void Retire(Rail& rail);
  void HideDanmu();
  size_t Flying() const;

  Node SendPanel() const { return ui["danmuSendOutWindow"]; }
  Node InputBox() const { return SendPanel()["InputBoxComponent/n1"]; }
  void ShowSendPanel(bool shown) const;
  void CloseSendWindow();
  void CountInput() const;
  void OnSwitch();
  void OnSend();

  DanmuSchedule schedule_;
  std::vector<Rail> rails_;
  std::vector<Node> pool_;
  float alive_ = 1;  // milliseconds in which a text crosses the screen
  StoryMoment writingAt_;
};

}  // namespace vextor
