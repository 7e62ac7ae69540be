#include "engine/ui/Compositor.h"

#include <algorithm>
#include <tuple>

#include "engine/draw/Graphics.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DrawList.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Material.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Texture.h"

namespace engine
{
namespace
{

struct Visible
{
    const DrawList* List;
    const DrawList::Batch* Batch;
    float Distance; // along the z axis
};

// Reused from frame to frame; passes don't nest.
std::vector<Visible>& VisibleNow()
{
    static std::vector<Visible> visible;
    visible.clear();
    return visible;
}

void Collect(const DrawList& list, uint32_t mask, std::vector<Visible>& visible)
{
    // Inside a canvas, only tree order counts.
    const Canvas* canvas = list.Root();
    const float distance = canvas ? canvas->Owner().Position().z : 0.f;
    for (const DrawList::Batch& batch : list.Batches())
        if (mask >> batch.ObjectLayer & 1u)
            visible.push_back({&list, &batch, canvas ? distance : batch.Distance});
}

// Sorts canvases and the graphics between them; equal ones keep their order.
void Sort(std::vector<Visible>& visible)
{
    const auto sortKey = [](const Visible& one) {
        return std::make_tuple(one.Batch->SortingLayer, one.Batch->SortingOrder, -one.Distance);
    };
    if (!std::ranges::is_sorted(visible, {}, sortKey)) // stable_sort allocates
        std::ranges::stable_sort(visible, {}, sortKey);
}

void DrawAll(const std::vector<Visible>& visible, const draw::Material* replacement = nullptr)
{
    draw::IRenderer& renderer = draw::Graphics::Renderer();
    for (const Visible& one : visible)
    {
        draw::DrawCall call;
        call.Mesh = one.List->Mesh();
        call.FirstIndex = one.Batch->FirstIndex;
        call.IndexCount = one.Batch->IndexCount;
        call.Texture = one.Batch->Texture;
        call.Material = replacement ? replacement : one.Batch->Material;
        renderer.Draw(call);
    }
}

void Update(DrawList& list)
{
    list.Update();
    for (const DrawList::Batch& batch : list.Batches())
        if (batch.Material)
            batch.Material->UseArt();
}

void UpdateAll()
{
    Update(DrawList::OutsideCanvases());
    for (const Canvas* canvas : Canvas::Roots())
        Update(*DrawList::Of(canvas->Owner()));
}

glm::vec2 TargetPixels(const Texture* target)
{
    return target ? glm::vec2(target->Size()) : glm::vec2(draw::Graphics::Renderer().WindowSize());
}

// The last camera that hides what earlier ones show. Null if everything is visible.
const Camera* FrontCamera()
{
    const Camera* front = nullptr;
    for (const Camera* camera : Camera::All())
        for (const Canvas* canvas : Canvas::Roots())
            if (canvas->WorldCamera() == camera && !camera->TargetTexture() &&
                DrawList::Of(canvas->Owner())->CoversScreen())
                front = camera;
    return front;
}

void DrawThrough(const Camera& camera, bool clearFirst, const draw::Material* replacement = nullptr,
                 bool isHidden = false)
{
    const Texture* target = camera.TargetTexture();
    draw::PassSetup pass;
    pass.Target = target ? target->View().Texture : draw::TextureId::None;
    const glm::vec2 pixels = TargetPixels(target);
    pass.Viewport = Rect{camera.Viewport().Min * pixels, camera.Viewport().Size * pixels};
    if (isHidden)
        pass.Viewport = Rect{}; // fills no pixels, but keeps the textures in memory
    if (camera.HasBackground())
        pass.Clear = camera.Background().ToVector();
    else if (clearFirst)
        pass.Clear = glm::vec4(0.f, 0.f, 0.f, target ? 0.f : 1.f);
    pass.ViewProjection = camera.ViewProjection();

    std::vector<Visible>& visible = VisibleNow();
    Collect(DrawList::OutsideCanvases(), camera.CullingMask(), visible);
    for (const Canvas* canvas : Canvas::Roots())
    {
        const CanvasMode mode = canvas->Mode();
        if (mode == CanvasMode::World || (mode == CanvasMode::Camera && canvas->WorldCamera() == &camera))
            Collect(*DrawList::Of(canvas->Owner()), camera.CullingMask(), visible);
    }
    Sort(visible);

    draw::Graphics::Renderer().BeginPass(pass);
    DrawAll(visible, replacement);
    draw::Graphics::Renderer().EndPass();
}

void DrawOverlays(bool clearFirst)
{
    std::vector<Visible>& visible = VisibleNow();
    for (const Canvas* canvas : Canvas::Roots())
        if (canvas->Mode() == CanvasMode::Overlay)
            Collect(*DrawList::Of(canvas->Owner()), ~0u, visible);
    if (visible.empty() && !clearFirst)
        return;
    Sort(visible);

    draw::PassSetup pass;
    if (clearFirst)
        pass.Clear = glm::vec4(0.f, 0.f, 0.f, 1.f);
    const glm::vec2 size = Screen::Size(); // an overlay's world is the screen
    pass.ViewProjection[0][0] = 2.f / size.x;
    pass.ViewProjection[1][1] = 2.f / size.y;
    pass.ViewProjection[2][2] = 0.f;
    pass.ViewProjection[3] = glm::vec4(-1.f, -1.f, 0.f, 1.f);
    draw::Graphics::Renderer().BeginPass(pass);
    DrawAll(visible);
    draw::Graphics::Renderer().EndPass();
}

} // namespace

void Compositor::BringUpToDate()
{
    Canvas::FollowCameras();
    Layout::ResolveAll();
    UpdateAll();
    // Which pictures are still visible is known only after every graphic has asked for its own again: then
    // the others can make room.
    for (int attempt = 0; attempt < 2 && draw::Graphics::MakeRoom(); ++attempt)
    {
        DrawList::PicturesMoved();
        UpdateAll();
    }
    draw::Graphics::Upload();
}

void Compositor::DrawFrame()
{
    BringUpToDate();
    draw::Graphics::Renderer().BeginFrame();
    bool drawn = false;
    const Camera* front = FrontCamera();
    for (const Camera* camera : Camera::All())
    {
        if (camera == front)
            front = nullptr;
        const bool isHidden = front && !camera->TargetTexture();
        DrawThrough(*camera, camera->TargetTexture() || !drawn, nullptr, isHidden);
        drawn |= !camera->TargetTexture() && !isHidden;
    }
    DrawOverlays(!drawn);
}

void Compositor::RenderNow(Camera& camera, bool clearFirst, const draw::Material* material)
{
    BringUpToDate();
    DrawThrough(camera, clearFirst, material);
}

} // namespace engine
