#pragma once

#include "framework/effects/core/FastUpdate.h"
#include "framework/effects/material/RendererWrapper.h"

namespace velk
{

// Gives everything below its object the same alpha, whatever it was before; a `CanvasGroup` multiplies
// instead. Works outside canvases too.
class AlphaGroup : public UpdateInEditorCore
{
public:
    static void Describe(TypeBuilder<AlphaGroup>& type)
    {
        type.Base<UpdateInEditorCore>().Field("alpha", &AlphaGroup::Alpha, Field::Main);
    }

    float Alpha = 1;
    void SetAlpha(float alpha) { Alpha = alpha; } // visible from the next frame on

    void OnCreate() override
    {
        UpdateInEditorCore::OnCreate();
        _renderers.SetSceneObject(&Owner());
    }
    void OnUpdate() override
    {
        if (Alpha == _lastAlpha)
            return;
        _lastAlpha = Alpha;
        _renderers.SetAlpha(Alpha);
    }

private:
    RendererWrapperGroup _renderers;
    float _lastAlpha = -1;
};

} // namespace velk
