#pragma once

#include <deque>

#include "engine/ui/Image.h"
#include "engine/ui/Material.h"
#include "engine/ui/Texture.h"
#include "framework/core/AServiceManager.h"

namespace velk
{

// The materials for painted pictures. Each picture that is being painted needs its own, which is then reused.
class PaintMaterialsManager : public AServiceManager<PaintMaterialsManager>
{
public:
    static void Describe(TypeBuilder<PaintMaterialsManager>& type);

    Ref<Material> PaintMaterial, UIColorizedMaterial;

    Ref<Material> GetPaintMaterialInstance();
    void ReturnPaintMaterialInstance(Ref<Material> material)
    {
        _pooledInstances.push_back(std::move(material));
    }
    Material* GetUIColorizedMaterial() const { return UIColorizedMaterial; }

private:
    std::deque<Ref<Material>> _pooledInstances;
};

// Lets the paint of its picture appear, from 0 (bare) to 1 (painted).
class BasePaintAnim : public Component
{
public:
    static void Describe(TypeBuilder<BasePaintAnim>& type) { type.Base<Component>(); }

    engine::Image* Image();

    virtual Texture* PaintMap() const = 0; // dark places are painted first
    virtual void SetPaintMap(Texture* map) = 0;
    virtual float PaintParameter() const = 0;
    virtual void SetPaintParameter(float parameter) = 0;
    virtual float PaintRadius() const = 0;
    virtual void SetPaintRadius(float radius) = 0;

    void OnEnable() override;
    void OnFrame() override;
    void OnDisable() override;

protected:
    void UpdateMaterial();

private:
    void ReturnMaterial();

    enum class MaterialState
    {
        Undefined,
        Instantiated, // being painted, with a material of its own
        Idle          // painted, with the shared one
    };

    Ref<engine::Image> _image;
    MaterialState _materialState = MaterialState::Undefined;
};

class PaintAnim : public BasePaintAnim
{
public:
    static void Describe(TypeBuilder<PaintAnim>& type);

    Texture* PaintMap() const override { return _paintMap; }
    void SetPaintMap(Texture* map) override { _paintMap = map; }
    float PaintParameter() const override { return _paintParameter; }
    void SetPaintParameter(float parameter) override { _paintParameter = parameter; }
    float PaintRadius() const override { return _paintRadius; }
    void SetPaintRadius(float radius) override { _paintRadius = radius; }

private:
    float _paintParameter = 1;
    float _paintRadius = 0.067f;
    Ref<Texture> _paintMap;
};

// Paints its picture in step with another one.
class LinkedPaintAnim : public BasePaintAnim
{
public:
    static void Describe(TypeBuilder<LinkedPaintAnim>& type);

    Ref<PaintAnim> ParamSource;
    void Link(PaintAnim* source);

    Texture* PaintMap() const override { return ParamSource ? ParamSource->PaintMap() : nullptr; }
    void SetPaintMap(Texture* map) override;
    float PaintParameter() const override { return ParamSource ? ParamSource->PaintParameter() : 0; }
    void SetPaintParameter(float parameter) override;
    float PaintRadius() const override { return ParamSource ? ParamSource->PaintRadius() : 0; }
    void SetPaintRadius(float radius) override;

    void OnFrame() override;
};

} // namespace velk
