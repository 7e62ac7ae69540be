#include "framework/effects/material/SharedMaterial.h"

#include "engine/base/EnumNames.h"
#include "engine/core/Assets.h"
#include "engine/core/RunStatic.h"

namespace velk
{
namespace
{
RunStatic<std::unique_ptr<SharedMaterial>> TheMaterials;
} // namespace

SharedMaterial& SharedMaterial::Instance()
{
    if (!*TheMaterials)
        TheMaterials = std::make_unique<SharedMaterial>();
    return **TheMaterials;
}

SharedMaterial::SharedMaterial()
{
    for (size_t i = 0; i < _fast.size(); ++i)
    {
        const std::string mode = EnumName(BlendModeFast::BlendMode(i));
        _fast[i] = Assets::Load<Material>("Materials/Default/" + mode);
        _tint[i] = Assets::Load<Material>("Materials/Tint/" + mode + "Tint");
        _maskTint[i] = Assets::Load<Material>("Materials/Tint/Mask/" + mode + "Mask");
    }
}

bool SharedMaterial::IsPlain(const Material* material) const
{
    constexpr auto alpha = BlendModeFast::BlendMode::Alpha;
    return material == GetFast(alpha) || material == GetTint(alpha) || material == GetMaskTint(alpha);
}

} // namespace velk
