#pragma once

#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

// Its fill ends where the source's does on the screen, however different the two rectangles are.
class LinkedFill : public Component
{
public:
    static void Describe(TypeBuilder<LinkedFill>& type);
    void OnStart() override;
    void OnFrame() override;

private:
    float EdgeOf(const SceneObject& object, bool isEnd) const;
    Ref<Image> _fill, _source;
};

} // namespace game
