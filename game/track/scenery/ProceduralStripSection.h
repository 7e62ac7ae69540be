#pragma once

#include "engine/core/Signal.h"
#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

// A piece of scenery that drifts past from left to right and comes back as another one. Lengths are canvas
// units; places are counted from the left edge of what it lies on.
class ProceduralStripSection : public Component
{
public:
    static void Describe(TypeBuilder<ProceduralStripSection>& type);

    Signal<> SignalOnResetState; // it comes into sight again
    float SpeedMultiplier = 1;   // of the ground's speed; whoever walks has one of his own

    float Width() const { return Owner().SizeDelta().x; }
    float RightEdgePosition() const { return Owner().AnchoredPosition().x; }
    float LeftEdgePosition() const { return RightEdgePosition() - Width(); }
    void SetRightEdgePosition(float x);
    void MoveRightBy(float distance);

    // In its own size unless another is given.
    void SetTexture(Sprite& sprite, bool useSpritePivot, std::optional<glm::vec2> size = std::nullopt);
    void ResetState() { SignalOnResetState.Dispatch(); }

    void OnCreate() override;

private:
    Ref<Image> _image; // may be none: then it stays as it was made
    glm::vec2 _initialPivot{0.5f};
};

} // namespace game
