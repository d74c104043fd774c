#include "engine/scene/Scene.h"
#include "framework/tables/ConstantTables.h"
#include "framework/tables/LoadedTable.h"
#include "game/common/ZBezier.h"
#include "game/common/ui/ShowUIRTTCamera.h"
#include "game/common/ui/SmallWidgets.h"
#include "game/sdk/ui/Sharing.h"
#include "tests/support/EmptyStageTest.h"

namespace vextor {
namespace {

using SmallWidgets = EmptyStageTest;

TEST_F(SmallWidgets, TheCountDownFollowsItsEventsAndMayGoBeforeItsOwner) {
  Lifetime owner;
  auto& countDown = CountDownComponent::Create(Stage::Root(), {});
  countDown.RegisterEvent(owner);
  const Node label = countDown.ui["countDownLabel"];
  EXPECT_FALSE(label.Shown());

  int64_t left = -1;
  InvokeEvent(MessageDefine::UpdateCountDown, CountDownArgs{5, [&](int64_t seconds) { left = seconds; }});
  Advance(2.1);
  EXPECT_TRUE(label.Shown());
  EXPECT_EQ(label.Text(), "3");

  countDown.ui.Dispose();
  Frame();
  InvokeEvent(MessageDefine::UpdateCountDown, CountDownArgs{9});
  Advance(2);
  EXPECT_EQ(left, 3);
}

TEST_F(SmallWidgets, TheShareButtonIsThereOnlyWhereTheEditionAllowsIt) {
  for (const auto& [rows, allowed] : {std::pair{R"({"name": "switch_share_button", "value": "1"})", true},
                                      {R"({"name": "switch_share_button", "value": "0"})", false},
                                      {"", false}}) {
    const LoadedTable<ConstantDataSet> constants{Format(R"({{"constantLocalDatas": [{0}]}})", rows)};
    bool shared = false;
    auto& button = Widget::Create<ShareButton>();
    button.Init([&] { shared = true; });
    EXPECT_EQ(Stage::Instance().Tap(Stage::Root().Put(button.ui)).has_value(), allowed) << rows;
    EXPECT_EQ(shared, allowed) << rows;
    button.ui.Dispose();
  }
}

TEST_F(SmallWidgets, TypingTakesAnIntervalALetter) {
  Lifetime typing;
  bool ended = false;
  typing.Run(TypeOut(Node::Create()["line"].Text("云开月明"), 0.5f, [&] { ended = true; }));
  Advance(1.9);
  EXPECT_FALSE(ended);
  Advance(0.3);
  EXPECT_TRUE(ended);
}

TEST_F(SmallWidgets, TheCameraStaysOnUntilAMomentAfterTheLastPhoto) {
  SceneObject& camera = Scene::Instance().Root().AddChild("camera");
  camera.Parent()->AddChild("switch").Add<ShowUIRTTCamera>(&camera);
  for (int photo = 0; photo < 2; ++photo) {
    InvokeEvent(MessageDefine::ShowUIRTTCamera);
    Advance(0.2);
  }
  EXPECT_TRUE(camera.active);
  Advance(0.2);
  EXPECT_FALSE(camera.active);
}

TEST(ZBezier, BendsTowardsItsControlPoints) {
  const Vec2 from{0, 0}, to{100, 0}, wave = ZBezier::GetWavePoint(from, to, 0.5f, 40);
  EXPECT_EQ(wave, (Vec2{50, -40}));
  EXPECT_EQ(ZBezier::GetWavePoint(from, from, 0.5f, 40), from);

  const ZBezier way(std::array{from, wave, to}, 20);
  EXPECT_EQ(way.GetPos(-1), from);
  EXPECT_EQ(way.GetPos(0.5f), (Vec2{50, -20}));
  EXPECT_NEAR(way.GetPos(7).x, 100, 0.2);
}

}  // namespace
}  // namespace vextor
