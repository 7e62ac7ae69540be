#pragma once

// Every manager that a game mode holds.
#include "game/board/UnitStore.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/drag/SlotInteractionManager.h"
#include "game/board/slots/RoadSlotManager.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/economy_ui/buying/UnitInstantBuyController.h"
#include "game/economy_ui/level/XPChunksManager.h"
#include "game/guidance/hands/AutoHandManager.h"
#include "game/guidance/hands/HelpHandManager.h"
#include "game/shell/mode/ManagerStandIns.h"
#include "game/shell/statistics/StatisticsManager.h"
#include "game/track/AEarningArea.h"
#include "game/track/OfflineEarnings.h"
#include "game/track/effects/UpgradesDisplayController.h"
