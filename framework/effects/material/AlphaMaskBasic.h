#pragma once

#include "framework/effects/core/FastUpdate.h"
#include "framework/effects/material/RendererWrapper.h"

namespace velk
{

// Shows its picture through a mask that scrolls over it and repeats: gleams, clouds, fading edges.
class AlphaMaskBasic : public UpdateInEditorCore
{
public:
    static void Describe(TypeBuilder<AlphaMaskBasic>& type);

    void Refresh(); // call after changing the mask, the blend mode or the picture
    void SetMask(Texture* mask);
    void SetBlendModeAdd(bool add);
    Material* GetMaterial() const { return _material; }

    void OnUpdate() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    Ref<Texture> _mask;
    float _offsetXSpeed = 0, _offsetYSpeed = 0; // masks a second
    float _offsetX = 0, _offsetY = 0;
    bool _blendModeAdd = false; // brightens what lies below

    RendererWrapper _renderer;
    Ref<Material> _material;
};

} // namespace velk
