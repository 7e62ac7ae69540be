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

// What a graphic is made of: quads, four corners each, in order round the quad. A triangle repeats its last
// corner. Positions are in the object's local space.
class MeshBuffer
{
public:
    std::vector<draw::Vertex> Vertices;

    void Clear();
    bool IsEmpty() const { return Vertices.empty(); }

    void AddQuad(const Rect& place, const Rect& uv, draw::Color32 color, uint8_t page = 0);
    void AddPlain(const Rect& place, draw::Color32 color); // without a picture
    void AddQuad(const draw::Vertex (&corners)[4]);
    void AddTriangle(const draw::Vertex& a, const draw::Vertex& b, const draw::Vertex& c);

    // Normal, tangent and the further texture coordinates, one for each vertex. Made at the first use.
    std::vector<draw::VertexExtras>& Extras();
    bool HasExtras() const { return !_extras.empty(); }

private:
    std::vector<draw::VertexExtras> _extras;
};

// Changes the mesh of the graphic on its object each time that one is rebuilt. The effect's own changes
// call `Graphic::MarkVerticesDirty`.
class IMeshEffect
{
public:
    virtual ~IMeshEffect() = default;
    virtual void ModifyMesh(MeshBuffer& mesh) = 0;
};

// Everything that can be seen: pictures, labels, trails, particles. On a canvas it is drawn in the order of
// the tree, elsewhere by sorting layer, order and distance. It is rebuilt only after it was marked.
class Graphic : public Component
{
public:
    static void Describe(TypeBuilder<Graphic>& type);

    const Color& GetColor() const { return _color; }
    void SetColor(const Color& color);
    void SetAlpha(float alpha) { SetColor(_color.WithAlpha(alpha)); }

    // None: the standard one, which shares its draw call with everything around it.
    Material* GetMaterial() const { return _material; }
    void SetMaterial(Material* material);
    // An independent copy of its material, made at the first call.
    Material& OwnMaterial();

    // Stops pointers, also when it draws nothing.
    bool IsRaycastTarget() const { return _raycastTarget; }
    void SetRaycastTarget(bool target) { _raycastTarget = target; }
    // Asked for points inside its rectangle.
    virtual bool Raycast(glm::vec2, const Camera*) const { return true; }

    // Outside a canvas.
    int SortingLayer() const { return _sortingLayer; }
    int SortingOrder() const { return _sortingOrder; }
    void SetSorting(int layer, int order);

    Canvas* GetCanvas() const; // the nearest active one
    Graphic* NextOnObject() const { return _next; }

    // Its mesh is filled anew before the next drawing.
    void MarkVerticesDirty();

    // For subclasses: fills the empty buffer in local space, colour included. Group alpha comes later.
    virtual void Fill(MeshBuffer& mesh) = 0;
    // What its quads are textured with; by default the pages that hold all art and glyphs.
    virtual draw::TextureView TextureOfMesh() const;

    void OnEnable() override;
    void OnDisable() override;
    void OnParentChanged() override;

protected:
    Rect LocalRect() const; // the object's rectangle, resolved
    // The rectangle got another size or pivot: by default its mesh is marked.
    virtual void OnSizeChanged() { MarkVerticesDirty(); }

private:
    friend class DrawList;
    friend class UiNode;

    // Where it stands in the buffers of a DrawList.
    struct Listing
    {
        DrawList* List = nullptr; // null: not drawn
        MeshBuffer Mesh;          // in local space
        Rect BuiltRect{0.f, 0.f, -1.f, -1.f};
        float Distance = 0.f;         // outside canvases: where it stood when they were sorted
        uint32_t First = 0, Room = 0; // quads
        uint32_t Written = 0;         // corners there that may not be empty
        uint32_t OrderIndex = 0, QueueIndex = 0;
        uint32_t Stamp = 0;
        uint32_t PictureAge = 0; // of its mesh, see DrawList
        uint16_t Clip = 0, Fade = 0, Section = 0;
        bool VerticesDirty = true;
        bool Queued = false;
        bool Altered = false;  // cut by a mask or faded by a group
        bool Outsider = false; // on no canvas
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
