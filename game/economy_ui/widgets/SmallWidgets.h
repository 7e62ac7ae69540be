#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Framework.h"

namespace game
{

// A number after a prefix: "x3".
class ValueDisplay : public Component
{
public:
    static void Describe(TypeBuilder<ValueDisplay>& type);
    void UpdateAmountText(int amount);

private:
    Ref<AText> _amountText;
    std::string _prefix;
};

// The remote value "ui_scale" makes the interface smaller.
class AUIScaleApplier : public Component
{
public:
    static void Describe(TypeBuilder<AUIScaleApplier>& type) { type.Base<Component>(); }
    static float Scale(); // above 0, up to 1
    void OnStart() override;

protected:
    virtual void Apply(float scale) = 0;
};

class UICanvasScaleApplier : public AUIScaleApplier
{
public:
    static void Describe(TypeBuilder<UICanvasScaleApplier>& type);

protected:
    void Apply(float scale) override;

private:
    Ref<CanvasScaler> _targetCanvasScaler;
    glm::vec2 _baseRefSize{720, 1280};
};

class UITransformScaleApplier : public AUIScaleApplier
{
protected:
    void Apply(float scale) override { Owner().SetLocalScale(scale); }
};

// Its fill ends where the source's does on the screen, however different the two rectangles are.
class LinkedFill : public Component
{
public:
    static void Describe(TypeBuilder<LinkedFill>& type);
    void OnStart() override;
    void OnFrame() override;

private:
    float EdgeOf(const SceneObject& object, bool isEnd) const;
    Ref<Image> _fill, _source;
};

// Active only while a rewarded video is ready.
class ShowOnlyWhenRewardedAdAvailable : public Component
{
public:
    void OnCreate() override;

private:
    void Show(bool isAvailable) { Owner().SetActive(isAvailable); }
};

class OpenURLButton : public Component
{
public:
    static void Describe(TypeBuilder<OpenURLButton>& type);
    const std::string& GetURL() const { return _androidURL; }
    void OnEnable() override;
    void OnDisable() override;

private:
    void Open();
    Ref<Button> _button; // if null, the one on the same object
    std::string _androidURL, _iosURL;
};

} // namespace game
