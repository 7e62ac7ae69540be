#include <gmock/gmock.h>

#include "framework/view/ViewWorld.h"
#include "framework/view/notifications/InGameNotificationManager.h"

using namespace velk;
using testing::ElementsAre;
using testing::IsEmpty;
using namespace std::chrono_literals;

namespace
{

// Cards 100 high, seen for two seconds. Two fit.
struct Notifications : ViewWorld
{
    Notifications()
    {
        TypeRegistry::Instance().Add<SpawnPool>();
        AddContent("templates/Card.json", R"({
            "size": [300, 100], "CanvasGroup": {},
            "InGameNotificationView": { "icon": "Icon", "title": "Title", "description": "Description", "info": "Info",
                "canvasGroup": ".", "fadeDuration": 0.5, "stayDuration": 1 },
            "/Icon": { "Image": {} }, "/Title": { "Text": "" }, "/Description": { "Text": "" }, "/Info": { "Text": "" } })");
        AddContent("scenes/Cards.json", R"({ "/Cards": {
            "size": [0, 0], "SpawnPool": {}, "InGameNotificationManager": { "template": "Card", "pool": ".", "maxActive": 2 } } })");
        Scenes::Load("Cards");
        Frame();
        _manager = Scenes::FindComponent<InGameNotificationManager>();
    }
    void Say(const std::string& title, const std::string& text)
    {
        AGame::Service<IInGameNotificationManager>()->ShowNotification({.Title = title, .Description = text});
    }
    // What can be read, from above.
    std::vector<std::string> Cards() const
    {
        std::vector<std::string> cards;
        for (const SceneObject* card : _manager->Owner().Children())
            if (card->IsActive())
            {
                std::string& lines = cards.emplace_back();
                for (const AText* line : card->GetAllInChildren<AText>())
                    lines += (lines.empty() ? "" : ": ") + line->GetText();
            }
        return cards;
    }
    float Height(int card) const { return _manager->Owner().Child(card).AnchoredPosition().y; }

    Ref<InGameNotificationManager> _manager;
};

} // namespace

TEST_F(Notifications, WaitUntilThereIsRoomAndRiseWhenOneLeaves)
{
    Say("Quest", "done");
    Run(1s);
    Say("", "Hello");
    Say("", "I wait");
    EXPECT_THAT(Cards(), ElementsAre("Quest: done", "Hello"));
    EXPECT_EQ(Height(1), -110);
    Run(1.1s);
    EXPECT_THAT(Cards(), testing::UnorderedElementsAre("Hello", "I wait"));
    Run(1s);
    EXPECT_THAT(Cards(), ElementsAre("I wait"));
    Run(2s);
    EXPECT_THAT(Cards(), IsEmpty());
}
