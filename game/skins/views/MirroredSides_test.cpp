#include <gmock/gmock.h>

#include "engine/ui/UiWorld.h"
#include "game/skins/views/MirroredSides.h"

using namespace game;

namespace
{

class MirroredSidesTest : public UiWorld
{
protected:
    MirroredSidesTest() { _sides.Picture = Box("Picture", {0, 0}, {1080, 2400}).Get<Image>(); }

    // How far the picture and its sides reach from the middle of the screen. 0 if the sides show nothing.
    float Reach()
    {
        Frame();
        MeshBuffer mesh;
        _sides.Fill(mesh);
        float left = 0, right = 0;
        for (const draw::Vertex& corner : mesh.Vertices)
        {
            left = std::max(left, -corner.Position.x);
            right = std::max(right, corner.Position.x);
        }
        EXPECT_EQ(left, right);
        return right;
    }

    MirroredSides& _sides = Box("Sides", {0, 0}, {1080, 2400}).Add<MirroredSides>();
};

} // namespace

TEST_F(MirroredSidesTest, ThePictureExtendsToTheEdgesOfWiderScreens)
{
    EXPECT_EQ(Reach(), 0);
    Screen::FitToWindow({720, 960});
    EXPECT_GE(Reach(), 720);
    Screen::FitToWindow({2400, 1080}); // a phone held sideways
    EXPECT_GE(Reach(), 2133);
    Screen::FitToWindow({540, 1200});
    EXPECT_EQ(Reach(), 0);
}
