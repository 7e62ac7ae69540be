#include "framework/effects/material/AlphaMaskBasic.h"

#include "framework/effects/material/BlendModeFast.h"

namespace velk
{

void AlphaMaskBasic::Describe(TypeBuilder<AlphaMaskBasic>& type)
{
    type.Base<UpdateInEditorCore>()
        .Field("mask", &AlphaMaskBasic::_mask, Field::Main)
        .Field("speedX", &AlphaMaskBasic::_offsetXSpeed)
        .Field("speedY", &AlphaMaskBasic::_offsetYSpeed)
        .Field("offsetX", &AlphaMaskBasic::_offsetX)
        .Field("offsetY", &AlphaMaskBasic::_offsetY)
        .Field("additive", &AlphaMaskBasic::_blendModeAdd);
}

void AlphaMaskBasic::OnEnable()
{
    UpdateInEditorCore::OnEnable();
    if (!_material)
        _material = Make<Material>("pw/AlphaMaskRepeat");
    _renderer.SetSceneObject(&Owner());
    _renderer.SetMaterial(_material);
    Refresh();
}

void AlphaMaskBasic::OnDisable()
{
    UpdateInEditorCore::OnDisable();
    _renderer.SetMaterialDefault();
}

void AlphaMaskBasic::Refresh()
{
    if (!_material)
        return;
    _material->SetTexture(draw::PropertyIdOf("_MainTex2"), _mask);
    _material->SetVector(draw::PropertyIdOf("_TexcoordAtlas"), _renderer.GetTextureCoords());
    BlendModeFast::SetBlendMode(*_material, _blendModeAdd ? BlendModeFast::BlendMode::Additive
                                                          : BlendModeFast::BlendMode::Alpha);
}

void AlphaMaskBasic::SetMask(Texture* mask)
{
    _mask = mask;
    Refresh();
}

void AlphaMaskBasic::SetBlendModeAdd(bool add)
{
    _blendModeAdd = add;
    Refresh();
}

void AlphaMaskBasic::OnUpdate()
{
    _offsetX += _offsetXSpeed * GetDeltaTime();
    _offsetY += _offsetYSpeed * GetDeltaTime();
    _material->SetFloat(draw::PropertyIdOf("_OffestX"), _offsetX);
    _material->SetFloat(draw::PropertyIdOf("_OffestY"), _offsetY);
}

} // namespace velk
