#pragma once

#include <array>

#include "engine/ui/Material.h"
#include "framework/effects/material/BlendModeFast.h"

namespace velk
{

// The ready-made materials of plain, tinted and masked pictures, shared by all that look alike.
class SharedMaterial
{
public:
    static SharedMaterial& Instance();
    SharedMaterial();

    Material* GetFast(BlendModeFast::BlendMode mode) const { return _fast[size_t(mode)]; }
    Material* GetTint(BlendModeFast::BlendMode mode) const { return _tint[size_t(mode)]; }
    Material* GetMaskTint(BlendModeFast::BlendMode mode) const { return _maskTint[size_t(mode)]; }

    // True if it looks like no material at all, but would cost an extra draw call.
    bool IsPlain(const Material* material) const;

private:
    using Family = std::array<Ref<Material>, 5>; // in the order of `BlendMode`
    Family _fast, _tint, _maskTint;
};

} // namespace velk
