#include "framework/view/paint/PaintAnim.h"

namespace velk
{
namespace
{
constexpr draw::PropertyId BlendParam = draw::PropertyIdOf("_BlendParam");
constexpr draw::PropertyId BlendRadius = draw::PropertyIdOf("_BlendRadius");
constexpr draw::PropertyId BlendMap = draw::PropertyIdOf("_BlendMap");
} // namespace

void PaintMaterialsManager::Describe(TypeBuilder<PaintMaterialsManager>& type)
{
    type.Base<ABaseServiceManager<PaintMaterialsManager>>()
        .Field("paintMaterial", &PaintMaterialsManager::PaintMaterial)
        .Field("colorizedMaterial", &PaintMaterialsManager::UIColorizedMaterial);
}

Ref<Material> PaintMaterialsManager::GetPaintMaterialInstance()
{
    if (_pooledInstances.empty())
        return Make<Material>(*PaintMaterial);
    Ref<Material> oldest = _pooledInstances.front();
    _pooledInstances.pop_front();
    return oldest;
}

engine::Image* BasePaintAnim::Image()
{
    if (!_image)
        _image = Get<engine::Image>();
    return _image;
}

void BasePaintAnim::UpdateMaterial()
{
    Ref<PaintMaterialsManager> manager = AGame::Service<PaintMaterialsManager>();
    if (!Image() || !manager)
        return;
    const bool isPainted = PaintParameter() >= 1;
    if (isPainted && _materialState != MaterialState::Idle)
    {
        if (_materialState == MaterialState::Instantiated)
            manager->ReturnPaintMaterialInstance(_image->GetMaterial());
        _image->SetMaterial(manager->GetUIColorizedMaterial());
        _materialState = MaterialState::Idle;
    }
    else if (!isPainted && _materialState != MaterialState::Instantiated)
    {
        Ref<Material> material = manager->GetPaintMaterialInstance();
        material->SetTexture(BlendMap, PaintMap());
        material->SetFloat(BlendRadius, PaintRadius());
        _image->SetMaterial(material);
        _materialState = MaterialState::Instantiated;
    }
}

void BasePaintAnim::OnEnable()
{
    Component::OnEnable();
    UpdateMaterial();
}

void BasePaintAnim::OnFrame()
{
    if (!Image())
        return;
    UpdateMaterial();
    if (Material* material = _image->GetMaterial())
        material->SetFloat(BlendParam, PaintParameter());
}

void BasePaintAnim::OnDisable()
{
    // Otherwise the picture would stay half-painted for ever.
    ReturnMaterial();
    Component::OnDisable();
}

void BasePaintAnim::ReturnMaterial()
{
    if (_materialState == MaterialState::Instantiated && _image)
    {
        if (Ref<PaintMaterialsManager> manager = AGame::Service<PaintMaterialsManager>())
            manager->ReturnPaintMaterialInstance(_image->GetMaterial());
        _image->SetMaterial(nullptr);
    }
    _materialState = MaterialState::Undefined;
}

void PaintAnim::Describe(TypeBuilder<PaintAnim>& type)
{
    type.Base<BasePaintAnim>()
        .Field("paint", &PaintAnim::_paintParameter, Field::Main)
        .Field("radius", &PaintAnim::_paintRadius)
        .Field("map", &PaintAnim::_paintMap);
}

void LinkedPaintAnim::Describe(TypeBuilder<LinkedPaintAnim>& type)
{
    type.Base<BasePaintAnim>().Field("source", &LinkedPaintAnim::ParamSource, Field::Main);
}

void LinkedPaintAnim::Link(PaintAnim* source)
{
    ParamSource = source;
    OnFrame();
}

void LinkedPaintAnim::SetPaintMap(Texture* map)
{
    if (ParamSource)
        ParamSource->SetPaintMap(map);
}

void LinkedPaintAnim::SetPaintParameter(float parameter)
{
    if (ParamSource)
        ParamSource->SetPaintParameter(parameter);
}

void LinkedPaintAnim::SetPaintRadius(float radius)
{
    if (ParamSource)
        ParamSource->SetPaintRadius(radius);
}

void LinkedPaintAnim::OnFrame()
{
    if (ParamSource)
        BasePaintAnim::OnFrame();
}

} // namespace velk
