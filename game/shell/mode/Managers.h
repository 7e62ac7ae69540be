#pragma once

// Every manager that a game mode holds.
#include "game/economy_ui/buying/UnitInstantBuyController.h"
#include "game/shell/mode/ManagerStandIns.h"
#include "game/shell/statistics/StatisticsManager.h"
