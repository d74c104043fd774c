// Covers each window from the moment its door names it, and writes down what the code asks of the layouts.
#include "engine/ui/Contract.h"
#include "engine/ui/Widget.h"
#include "framework/windows/LoadingManager.h"
#include "tests/support/EmptyStageTest.h"

namespace vextor {
namespace {

using testing::IsEmpty;

class EveryWindowTest : public EmptyStageTest {
 protected:
  /// The second time the window comes out of the pool.
  template <class Number>
  static void OpenAndCloseEachTwice(const std::function<SmartResWindow*(Number)>& open) {
    std::vector<Number> numbers;
    for (int value = 0; value < static_cast<int>(Number::Length); ++value) numbers.push_back(Number{value});
    for (const int value : OwnNumbers::Of<Number>() | std::views::keys) numbers.push_back(Number{value});
    for (const Number number : numbers) {
      if (!IsWindow(number)) continue;
      SCOPED_TRACE(NameOf(number));
      for (int time = 0; time < 2; ++time) {
        const SmartResWindow* window = open(number);
        ASSERT_NE(window, nullptr);
        EXPECT_TRUE(window->pane) << "it has no content";
        Advance(0.25);
        Windows().CloseAllEnforceWindow();
        if (PageWindow* page = Windows().GetCurPageWindow()) page->Close();
      }
      Windows().ClearAllUI();
      Frame();
      EXPECT_THAT(Stage::Root().Children(), IsEmpty()) << "it has left something on the stage";
    }
  }
};

TEST_F(EveryWindowTest, OpensAndClosesTwiceForAPlayerWhoHasNothing) {
  Contract contract;
  OpenAndCloseEachTwice<WindowPage>([](WindowPage page) { return Windows().GoToPage(page); });
  OpenAndCloseEachTwice<EnforceWindowPage>([](EnforceWindowPage popup) { return Windows().OpenEnforceWindow(popup); });

  for (const auto& [type, make] : world.client.windows.covers) {
    const auto cover = make();
    cover->SetData({.transmitType = type, .type = ModType::MainCity});
    Windows().OpenWindow(cover);
    bool covered = false;
    cover->StartPlayTransmit([&] { covered = true; });
    EXPECT_TRUE(AdvanceUntil([&] { return covered; })) << cover->Name();
    cover->Dispose();
  }
  for (const auto& [address, type] : world.client.windows.components) {
    const Node component = Stage::Root().Put(Node::Create(address));
    Frame();
    component.Dispose();
  }

  EXPECT_THAT(contract.Gaps(), IsEmpty());
  EXPECT_THAT(log.complaints, testing::Not(testing::Contains(testing::HasSubstr("UIRes/")))) << "a layout is broken";
  EXPECT_TRUE(WriteFile(practice::PracticeWorld::Folder().parent_path() / "build/contract.json", contract.ToJson()));
}

}  // namespace
}  // namespace vextor
