#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/data/storage/JsonDataStorageDirty.h"
#include "game/model/save/SlotsSO.h"

using namespace game;

namespace
{

struct SlotsTest : TestWorld
{
    SlotsTest() { TypeRegistry::Instance().Module("test").Add<UnitSO, UnitBoxSO, BoostBoxSO>(); }

    bool TakeDirty()
    {
        const bool wasDirty = Board.IsDirty();
        Board.ClearDirty();
        return wasDirty;
    }

    Ref<JsonDataStorageDirty<SlotsSO>> Store = Make<JsonDataStorageDirty<SlotsSO>>("board");
    SlotsSO& Board = Store->Data();
};

} // namespace

TEST_F(SlotsTest, BoardsAreSavedInTheFormatOfOlderVersions)
{
    auto racing = Make<UnitSO>(3);
    Board.GetOrCreateSlot(2, false);
    Board.Slots()[0]->SetContent(racing);
    racing->SetIsEarning(true);
    Board.Slots()[2]->SetContent(Make<UnitBoxSO>(2));
    const std::string text = R"({"Slots":[{"Item":{"$type":"Unit","Lvl":3,"InUse":true}},{},)"
                             R"({"Item":{"$type":"Box","Time":0,"Lvl":2,"Q":0}}],"goldboxes":0,"qub":[]})";
    EXPECT_EQ(Store->ExternalSaveData(true), text);

    Store->Save();
    auto copy = Make<JsonDataStorageDirty<SlotsSO>>("board", "", true);
    SlotsSO& read = copy->Data();
    ASSERT_EQ(read.Slots().size(), 3u);
    EXPECT_EQ(read.Slots()[1]->Content(), nullptr);
    EXPECT_TRUE(dynamic_cast<UnitBoxSO*>(read.Slots()[2]->Content()));
    read.ClearDirty();
    dynamic_cast<UnitSO&>(*read.Slots()[0]->Content()).SetIsEarning(false);
    EXPECT_TRUE(read.IsDirty()) << "what was read still asks for saving";
}

TEST_F(SlotsTest, ChangesMarkTheBoardDirtyExceptDuringSetup)
{
    SlotDataSO& last = Board.GetOrCreateSlot(5, false);
    EXPECT_EQ(Board.Slots().size(), 6u);
    EXPECT_FALSE(TakeDirty());

    auto unit = Make<UnitSO>(1);
    last.SetContent(unit);
    EXPECT_TRUE(TakeDirty());
    last.SetContent(unit);
    EXPECT_FALSE(TakeDirty()) << "nothing changed";
    unit->SetIsEarning(false);
    EXPECT_TRUE(TakeDirty());

    last.SetContent(nullptr);
    TakeDirty();
    unit->SetIsEarning(true);
    EXPECT_FALSE(TakeDirty()) << "it has left the board";

    Board.EnqueueUnitBox(Make<UnitBoxSO>(4));
    Board.EnqueueUnitBox(Make<UnitBoxSO>(5));
    EXPECT_EQ(Board.DequeueUnitBox()->UnitLevel, 4);
    Board.DequeueUnitBox();
    EXPECT_THROW(Board.DequeueUnitBox(), ArgumentOutOfRange);
    EXPECT_THROW(Board.GetOrCreateSlot(-1, true), ArgumentOutOfRange);
}

TEST_F(SlotsTest, ResettingEmptiesTheExistingBoard)
{
    SlotDataSO& slot = Board.AddSlot(true);
    slot.SetContent(Make<UnitSO>(7));
    Board.SetNumEnqueuedGoldCrates(2);
    TakeDirty();
    Store->WriteDefaults();
    EXPECT_FALSE(TakeDirty()) << "its file may just have been deleted";
    EXPECT_EQ(slot.Content(), nullptr);
    EXPECT_TRUE(Board.Slots().empty());
    EXPECT_EQ(Board.NumEnqueuedGoldCrates(), 0);
}
