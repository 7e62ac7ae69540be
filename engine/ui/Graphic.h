#pragma once

#include <vector>

#include <glm/vec2.hpp>
#include <glm/vec3.hpp>

#include "engine/base/Color.h"
#include "engine/base/Rect.h"
#include "engine/core/Component.h"
#include "engine/draw/Texture.h"
#include "engine/draw/Vertex.h"

namespace engine
{

class Camera;
class Canvas;
class DrawList;
class Material;

// What a graphic is made of: quads, four corners each, in order around the quad. A triangle repeats its last
// corner. Positions are in the object's local space.
class MeshBuffer
{
public:
    std::vector<draw::Vertex> Vertices;

    void Clear();
    bool IsEmpty() const { return Vertices.empty(); }

    void AddQuad(const Rect& rect, const Rect& uv, draw::Color32 color, uint8_t page = 0);
    void AddPlain(const Rect& rect, draw::Color32 color); // without a picture
    void AddQuad(const draw::Vertex (&corners)[4]);
    void AddTriangle(const draw::Vertex& a, const draw::Vertex& b, const draw::Vertex& c);

    // Normals, tangents and further texture coordinates, one entry per vertex. Created on first use.
    std::vector<draw::VertexExtras>& Extras();
    bool HasExtras() const { return !_extras.empty(); }

private:
    std::vector<draw::VertexExtras> _extras;
};

// Changes the mesh of the graphic on its object each time it is rebuilt. When the effect itself changes, it
// must call `Graphic::MarkVerticesDirty`.
class IMeshEffect
{
public:
    virtual ~IMeshEffect() = default;
    virtual void ModifyMesh(MeshBuffer& mesh) = 0;
};

// Base of everything visible: pictures, labels, trails, particles. On a canvas, graphics are drawn in tree
// order, elsewhere by sorting layer, order and distance. A graphic is rebuilt only after it was marked.
class Graphic : public Component
{
public:
    static void Describe(TypeBuilder<Graphic>& type);

    const Color& GetColor() const { return _color; }
    void SetColor(const Color& color);
    void SetAlpha(float alpha) { SetColor(_color.WithAlpha(alpha)); }

    // Null: the standard material, which shares its draw call with everything around it.
    Material* GetMaterial() const { return _material; }
    void SetMaterial(Material* material);
    // An independent copy of its material, made on the first call.
    Material& OwnMaterial();

    // Whether it stops pointers, even if it draws nothing.
    bool IsRaycastTarget() const { return _raycastTarget; }
    void SetRaycastTarget(bool target) { _raycastTarget = target; }
    // Called only for points inside its rectangle.
    virtual bool Raycast(glm::vec2, const Camera*) const { return true; }

    // Set this for an opaque picture that fills its camera's view, such as a window's background: while it
    // isn't faded, what earlier cameras show isn't drawn.
    bool CoversScreen = false;

    // Used only outside canvases.
    int SortingLayer() const { return _sortingLayer; }
    int SortingOrder() const { return _sortingOrder; }
    void SetSorting(int layer, int order);

    Canvas* GetCanvas() const; // the nearest active one
    Graphic* NextOnObject() const { return _next; }

    // Its mesh will be filled again before it is next drawn.
    void MarkVerticesDirty();

    // For subclasses: fills the empty buffer in local space, colours included. Group alpha is applied later.
    virtual void Fill(MeshBuffer& mesh) = 0;
    // The texture of its quads; by default the pages that hold all art and glyphs.
    virtual draw::TextureView TextureOfMesh() const;

    void OnEnable() override;
    void OnDisable() override;
    void OnParentChanged() override;

protected:
    Rect LocalRect() const; // the object's rectangle, after layout
    // Called when the size or pivot of the rectangle has changed; by default marks the mesh.
    virtual void OnSizeChanged() { MarkVerticesDirty(); }

private:
    friend class DrawList;
    friend class UiNode;

    // Its place in the buffers of a DrawList.
    struct Listing
    {
        DrawList* List = nullptr; // null: not drawn
        MeshBuffer Mesh;          // in local space
        Rect BuiltRect{0.f, 0.f, -1.f, -1.f};
        float Distance = 0.f;         // outside canvases: its z position when they were last sorted
        uint32_t First = 0, Room = 0; // quads
        uint32_t Written = 0;         // vertices there that may not be empty
        uint32_t OrderIndex = 0, QueueIndex = 0;
        uint32_t Stamp = 0;
        uint32_t PictureVersion = 0; // of its mesh, see DrawList
        uint16_t Clip = 0, Fade = 0, Section = 0;
        bool VerticesDirty = true;
        bool Queued = false;
        bool Altered = false;  // cut by a mask or faded by a group
        bool Outsider = false; // not on a canvas
        draw::TextureId Texture = draw::TextureId::None;
        const engine::Material* Material = nullptr;
    };
    void QueueForDrawing();
    void Unlist();

    Listing _listing;
    Graphic* _next = nullptr; // on the same object

    Color _color;
    Ref<Material> _material;
    bool _ownsMaterial = false;
    bool _raycastTarget = true;
    int _sortingLayer = 0;
    int _sortingOrder = 0;
};

} // namespace engine
