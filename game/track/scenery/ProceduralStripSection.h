#pragma once

#include "engine/core/Signal.h"
#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

// A piece of scenery that drifts past from left to right and is then reused with another look. Lengths are in
// canvas units; positions are measured from the left edge of its parent.
class ProceduralStripSection : public Component
{
public:
    static void Describe(TypeBuilder<ProceduralStripSection>& type);

    Signal<> SignalOnResetState; // when it comes into sight again
    float SpeedMultiplier = 1;   // relative to the ground's speed; walking figures have their own

    float Width() const { return Owner().SizeDelta().x; }
    float RightEdgePosition() const { return Owner().AnchoredPosition().x; }
    float LeftEdgePosition() const { return RightEdgePosition() - Width(); }
    void SetRightEdgePosition(float x);
    void MoveRightBy(float distance);

    // Uses the sprite's own size unless another is given.
    void SetTexture(Sprite& sprite, bool useSpritePivot, std::optional<glm::vec2> size = std::nullopt);
    void ResetState() { SignalOnResetState.Dispatch(); }

    void OnCreate() override;

private:
    Ref<Image> _image; // may be null: then its look never changes
    glm::vec2 _initialPivot{0.5f};
};

} // namespace game
