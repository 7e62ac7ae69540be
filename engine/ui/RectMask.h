#pragma once

#include <glm/vec4.hpp>

#include "engine/base/Rect.h"
#include "engine/core/Component.h"

namespace engine
{

// Limits everything below its object to its rectangle, both what is drawn and what pointers can hit. Nested
// masks show only their common part. Works only for rectangles that aren't rotated.
class RectMask : public Component
{
public:
    static void Describe(TypeBuilder<RectMask>& type);

    const glm::vec4& Padding() const { return _padding; } // left, bottom, right, top; inwards
    void SetPadding(const glm::vec4& padding);

    Rect LocalRect() const; // without the padding
    Rect MaskRect() const;  // the same in the canvas's world space

    void OnEnable() override;
    void OnDisable() override;

private:
    glm::vec4 _padding{0.f};
};

} // namespace engine
