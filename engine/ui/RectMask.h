#pragma once

#include <glm/vec4.hpp>

#include "engine/base/Rect.h"
#include "engine/core/Component.h"

namespace engine
{

// Shows and hits only what lies inside its rectangle, of everything below its object. Masks inside one
// another show what they have in common. Upright rectangles only.
class RectMask : public Component
{
public:
    static void Describe(TypeBuilder<RectMask>& type);

    const glm::vec4& Padding() const { return _padding; } // left, bottom, right, top; inwards
    void SetPadding(const glm::vec4& padding);

    Rect LocalRect() const; // without the padding
    Rect MaskRect() const;  // the same in its canvas's world

    void OnEnable() override;
    void OnDisable() override;

private:
    glm::vec4 _padding{0.f};
};

} // namespace engine
