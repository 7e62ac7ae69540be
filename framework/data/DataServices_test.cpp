#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "framework/core/CoreTypes.h"
#include "framework/data/DataTypes.h"
#include "framework/data/regeneration/RegeneratingCurrency.h"
#include "framework/data/timers/TimerManager.h"

using namespace velk;

using DataServicesTest = TestWorld;

TEST_F(DataServicesTest, OneTemplateCreatesAllDataServices)
{
    RegisterCoreTypes(TypeRegistry::Instance());
    RegisterDataTypes(TypeRegistry::Instance());
    Instantiate(*FindTemplate("DataServices"));
    auto spins = Make<RegeneratingCurrency>("spins", 3, 3, 24);
    for (int i = 0; i < 5; ++i)
        Frame();
    EXPECT_EQ(spins->CurrentValue(), 3);
    Scenes::Unload("Test");
    Frame();
    EXPECT_TRUE(TimerManager::Instance()->tm->CreateTimer("offer", 60));
}
