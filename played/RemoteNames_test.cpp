#include "played/PlayedGame.h"

namespace played
{
namespace
{

using testing::HasSubstr;

class RemoteNames : public PlayedGame
{
};

} // namespace

// The game can't use them, and otherwise nobody would notice.
TEST_F(RemoteNames, UnknownOnesAreLogged)
{
    Do(R"(remote unlock_lvls {"Shop": [1], "Quest": [4]})");
    Do(R"(remote event_priority_order ["reef", "zooo"])");
    Do(R"(remote cross_promo_order [{"ID": "cars"}, {"ID": "reef"}, {"ID": "fodo"}])");
    Do(R"(remote economy_definition {"FreeUnitLvls": [1, 1]})");
    RestartGame();
    Do("run 1");
    std::vector<std::string> lines;
    for (const LogLine& line : log::TakeLines())
        lines.push_back(line.Text);
    EXPECT_THAT(lines, testing::UnorderedElementsAre(HasSubstr("unlock_lvls.Quest"),
                                                     HasSubstr("event_priority_order.zooo"),
                                                     HasSubstr("cross_promo_order.fodo"),
                                                     HasSubstr("economy_definition.FreeUnitLvls")));
}

} // namespace played
