#pragma once

#include <map>
#include <optional>
#include <vector>

#include "engine/base/Rect.h"
#include "engine/draw/Renderer.h"

// Internal to engine/ui.
namespace engine
{

class Canvas;
class CanvasGroup;
class Graphic;
class Material;
class RectMask;
class SceneObject;

// The buffers of one root canvas, or of everything outside canvases. They stay on the GPU from frame to
// frame. Each graphic has its own range of vertices, in world space; only what has changed is written again.
// The order of the indices alone determines the drawing order.
class DrawList
{
public:
    explicit DrawList(Canvas* root);
    ~DrawList();
    DrawList(const DrawList&) = delete;

    // The list of the object's canvas, never null for live objects on a canvas; else the one for everything
    // outside canvases.
    static DrawList* Of(const SceneObject& object);
    static DrawList& OutsideCanvases();

    // Something was added, removed, moved among its siblings, enabled or disabled.
    static void OrderChanged(const SceneObject& object);
    // A canvas was added or removed: everything below it now belongs to another list.
    static void CanvasesChanged(SceneObject& object);
    static void MasksChanged(const SceneObject& object);
    static void FadesChanged(const SceneObject& object);
    // Pictures have moved to other places in their textures: every mesh must be filled again.
    static void PicturesMoved();
    // Another renderer draws from now on, and has none of the buffers yet.
    static void RendererChanged();

    void AddOutsider(Graphic& graphic);
    void RemoveOutsider(Graphic& graphic);
    void Queue(Graphic& graphic);
    void Remove(Graphic& graphic);

    // Brings the buffers up to date.
    void Update();

    // A run of indices that one draw call can draw.
    struct Batch
    {
        int SortingLayer, SortingOrder;
        float Distance; // of the first graphic, along the z axis
        int ObjectLayer;
        draw::TextureId Texture;
        const engine::Material* Material;
        uint32_t FirstIndex, IndexCount;
    };
    const std::vector<Batch>& Batches() const { return _batches; }
    // Whether it hides everything behind its canvas.
    bool CoversScreen() const { return _cover && _vertices[*_cover].Color.A == 255; }
    draw::MeshId Mesh() const { return _mesh; }
    Canvas* Root() const { return _root; }

private:
    struct Clip
    {
        const RectMask* Mask;
        int Parent;
        Rect Area;
        bool HasChanged = false;
    };
    struct Fade
    {
        const CanvasGroup* Group;
        int Parent;
        float Alpha;
        bool HasChanged = false;
    };
    struct Section // what is sorted as one, such as a nested canvas that sorts itself
    {
        int SortingLayer, SortingOrder;
    };
    struct Context
    {
        int Clip = 0, Fade = 0, Section = 0;
        bool IsFadedOut = false; // only what ignores the groups above is visible
    };

    void FillAllAgain();
    void SendAllAgain();
    void RebuildOrder();
    void Walk(SceneObject& object, Context context);
    void List(Graphic& graphic, Context context);
    void SortSections();
    void SortOutsiders();
    bool HasDistanceChanged() const;
    Rect AreaOf(const Clip& clip) const;
    float AlphaOf(const Fade& fade) const;
    void RefreshClipsAndFades();

    void Refresh(Graphic& graphic);
    void FillMesh(Graphic& graphic);
    void CutToMask(Graphic& graphic);
    void Write(Graphic& graphic);
    void WriteExtras(const Graphic& graphic, const std::vector<draw::VertexExtras>& extras, size_t count);
    void MakeRoom(Graphic& graphic, uint32_t quads);
    void FreeRoom(Graphic& graphic);
    void RebuildIndices();
    void Send();

    Canvas* _root;
    std::vector<Graphic*> _outsiders; // in the order they were enabled
    std::vector<Graphic*> _order;     // of drawing; null where a graphic has been removed since
    std::vector<Graphic*> _queue, _refreshing;
    std::vector<Clip> _clips;
    std::vector<Fade> _fades;
    std::vector<Section> _sections;
    uint32_t _stamp = 0;
    bool _orderDirty = true;
    bool _indicesDirty = true;
    bool _clipsDirty = false;
    bool _fadesDirty = false;

    draw::MeshId _mesh = draw::MeshId::None;
    uint32_t _rendererVersion; // of the renderer that has the mesh
    std::vector<draw::Vertex> _vertices;
    std::vector<draw::VertexExtras> _extras; // empty until a graphic needs them
    std::vector<draw::Vertex> _scratch;
    std::vector<draw::VertexExtras> _scratchExtras;
    std::vector<uint32_t> _indices;
    std::vector<Batch> _batches;
    std::optional<uint32_t> _cover;                      // a vertex of the graphic that covers the screen
    std::map<uint32_t, std::vector<uint32_t>> _freeRoom; // by size
    uint32_t _usedQuads = 0, _freeQuads = 0;

    struct Range
    {
        uint32_t First, End; // vertices
        bool HasExtras;
    };
    std::vector<Range> _changed;
    size_t _sentVertices = 0;
};

} // namespace engine
