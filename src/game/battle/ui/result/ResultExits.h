// The ways from a result back to the city.
#pragma once

#include "framework/event/EventArgs.h"
#include "framework/windows/WindowPage.h"

namespace vextor {

class PageWindow;
struct TestStagegMsg;

/// The city's mode reads `way` to find what to open; see city/CityArgs.h.
void LeaveForCity(EventArgs way);

/// The page that offers the instance that has been fought, unless scripts have named another for it.
WindowPage PageOfInstance();

/// Back to that page, to start the level anew.
void FightInstanceAgain(int levelId);

/// After a hero's trial back to the page that offered it; after any other test battle to the city.
void OnBattleTest();

/// On that page: presses the buttons that lead to where the player was.
void SetOfUIProcess(const TestStagegMsg& trial, PageWindow& page);

}  // namespace vextor
