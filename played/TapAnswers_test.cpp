#include "played/PlayedGame.h"

namespace played
{

class TapAnswers : public PlayedGame
{
};

// What is no button gets tapped all the same.
TEST_F(TapAnswers, SayWhatAThingIs)
{
    const std::pair<const char*, const char*> things[] = {
        {"BoardNextSlot/Locked", "Opens at player level 2!"},
        {"slot:2", "Room for one more!"},
        {"MainButtons/ProgressTouch", "Merge two of your best for a new one!"},
        {"MainButtons/Best", "Pip, your best so far!"}};
    for (const auto& [thing, answer] : things)
    {
        Do(std::string("tap ") + thing);
        EXPECT_EQ(Do("text HintMessage")["text"].AsText(), answer);
        Do("run 2");
    }
}

} // namespace played
