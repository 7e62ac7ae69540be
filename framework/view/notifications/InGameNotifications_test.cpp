#include <gmock/gmock.h>

#include "engine/ui/CanvasGroup.h"
#include "framework/view/ViewWorld.h"
#include "framework/view/notifications/InGameNotificationManager.h"

using namespace velk;
using testing::ElementsAre;
using testing::IsEmpty;
using namespace std::chrono_literals;

namespace
{

// Cards 100 high, each visible for two and a half seconds. Two fit.
struct Notifications : ViewWorld
{
    Notifications()
    {
        AddContent("templates/Card.json", R"({
            "size": [300, 100], "CanvasGroup": {},
            "FadingNotificationController": { "view": ".", "canvasGroup": ".", "fadeDuration": 0.5, "stayDuration": 1 },
            "InGameNotificationView": { "icon": "Picture", "iconBackground": "Icon", "iconTransform": "Icon",
                "title": "Title", "description": "Description", "info": "Info" },
            "/Icon": { "Image": {}, "/Picture": { "Image": {} } },
            "/Title": { "Text": "", "Localize": {}, "LocalizationUniversalParamProvider": {} },
            "/Description": { "Text": "", "Localize": {}, "LocalizationUniversalParamProvider": {} },
            "/Info": { "Text": "", "Localize": {}, "LocalizationUniversalParamProvider": {} } })");
        AddContent("scenes/Cards.json", R"({ "/Services": { "RegisterISequencer": {} }, "/Cards": {
            "size": [0, 0], "InGameNotificationManager": { "template": "Card", "regInGlobalManager": true, "maxActive": 2 } } })");
        Localization::AddText("English", "hello", "Hello {[NAME]}");
        Localization::AddText("English", "news", "News");
        Scenes::Load("Cards");
        Frame();
        Frame();
        _manager = Scenes::FindComponent<InGameNotificationManager>();
    }
    void Say(const std::string& title, const std::string& text)
    {
        _events.Trigger(CustomNotificationEvent(title, text, nullptr, {}));
    }
    void Show(Ref<IInGameNotification> notification)
    {
        AGame::Service<IInGameNotificationManager>()->ShowNotification(std::move(notification));
    }
    // The visible texts, from top to bottom.
    std::vector<std::string> Cards() const
    {
        std::vector<std::string> cards;
        for (const SceneObject* card : _manager->Owner().Children())
            if (card->Get<CanvasGroup>()->Alpha() > 0)
            {
                std::string& lines = cards.emplace_back();
                for (const AText* line : card->GetAllInChildren<AText>())
                    lines += (lines.empty() ? "" : ": ") + line->GetText();
            }
        return cards;
    }
    float Height(int card) const { return _manager->Owner().Child(card).AnchoredPosition().y; }

    EventAggregator _events;
    Ref<InGameNotificationManager> _manager;
};

} // namespace

TEST_F(Notifications, WaitForRoomAndMoveUpWhenOneDisappears)
{
    _manager->RegisterListeners(_events);
    Say("Quest", "done");
    Run(1s);
    Say("", "Hello");
    Say("", "I wait");
    Run(0.1s);
    EXPECT_THAT(Cards(), ElementsAre("Quest: done", "Hello"));
    EXPECT_EQ(Height(1), -110);
    Run(1.8s); // the second card rises by 6 per frame, and the third appears below it
    EXPECT_THAT(Cards(), testing::UnorderedElementsAre("Hello", "I wait"));
    EXPECT_EQ(Height(1), 0);
    EXPECT_EQ(Height(0), -110);
    Run(3s);
    EXPECT_THAT(Cards(), IsEmpty());

    _manager->UnRegisterListeners(_events);
    Say("", "Too late");
    Run(0.1s);
    EXPECT_THAT(Cards(), IsEmpty());
}

TEST_F(Notifications, EachKindShowsItsTitleAndText)
{
    const LocalizationUniversalTranslation hello{.Term = "hello",
                                                 .Params = {Make<StringLocalizeParam>("NAME", "Maya")}};
    const std::pair<Ref<IInGameNotification>, const char*> kinds[] = {
        {Make<InGameNotification>("hello", "news", Color(), nullptr), "hello: news"},
        {Make<LocalizedInGameInfoNotification>("news"), "News"},
        {Make<UniversalInGameNotification>(hello, "news", Color(), nullptr), "Hello Maya: News"},
        {Make<LocalizedInGameNotification>("news", "news", Color(), nullptr), "News: News"},
        {Make<UniversalDescInGameNotification>("news", hello, Color(), nullptr), "News: Hello Maya"},
        {Make<InGameInfoNotification>("news"), "news"},
        {Make<UniversalInGameInfoNotification>(hello), "Hello Maya"},
    };
    for (const auto& [notification, text] : kinds) // all on the same card
    {
        Show(notification);
        Run(1s);
        EXPECT_THAT(Cards(), ElementsAre(text));
        Run(2s);
    }
    EXPECT_EQ(_manager->Owner().ChildCount(), 1);
}

TEST_F(Notifications, ContinueWhenCardsAreDestroyed)
{
    _manager->RegisterListeners(_events);
    for (const char* text : {"1", "2", "3", "4"})
        Say("", text);
    Run(1s);
    for (auto* card : _manager->Owner().GetAllInChildren<AInGameNotificationController>())
        Destroy(&card->Owner());
    Say("", "5");
    Run(0.6s);
    EXPECT_THAT(Cards(), ElementsAre("3", "4"));
    Run(2.5s);
    EXPECT_THAT(Cards(), ElementsAre("5"));
}

TEST_F(Notifications, CanTriggerAnotherOnCompletion)
{
    _manager->RegisterListeners(_events);
    Say("", "1");
    Run(0.1s);
    _manager->Owner().Child(0).Get<AInGameNotificationController>()->OnComplete.AddOnce(
        [this](AInGameNotificationController&) { Say("", "and another"); });
    Run(3s);
    EXPECT_THAT(Cards(), ElementsAre("and another"));
    Run(3s);
    EXPECT_THAT(Cards(), IsEmpty());
}
