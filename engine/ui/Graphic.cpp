#include "engine/ui/Graphic.h"

#include "engine/draw/Graphics.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DrawList.h"
#include "engine/ui/Material.h"
#include "engine/ui/UiNode.h"

namespace engine
{

// ---- Mesh -----------------------------------------------------------------------------------------------

void MeshBuffer::Clear()
{
    Vertices.clear();
    _extras.clear();
}

void MeshBuffer::AddQuad(const Rect& rect, const Rect& uv, draw::Color32 color, uint8_t page)
{
    const glm::vec2 min = rect.Min, max = rect.Max(), from = uv.Min, to = uv.Max();
    Vertices.push_back({{min, 0.f}, from, color, page});
    Vertices.push_back({{max.x, min.y, 0.f}, {to.x, from.y}, color, page});
    Vertices.push_back({{max, 0.f}, to, color, page});
    Vertices.push_back({{min.x, max.y, 0.f}, {from.x, to.y}, color, page});
}

void MeshBuffer::AddPlain(const Rect& rect, draw::Color32 color)
{
    AddQuad(rect, {}, color);
    for (size_t i = Vertices.size() - 4; i < Vertices.size(); ++i)
        Vertices[i].Kind = draw::Fill::Plain;
}

void MeshBuffer::AddQuad(const draw::Vertex (&corners)[4])
{
    Vertices.insert(Vertices.end(), std::begin(corners), std::end(corners));
}

void MeshBuffer::AddTriangle(const draw::Vertex& a, const draw::Vertex& b, const draw::Vertex& c)
{
    AddQuad({a, b, c, c});
}

std::vector<draw::VertexExtras>& MeshBuffer::Extras()
{
    _extras.resize(Vertices.size());
    return _extras;
}

// ---- Graphic --------------------------------------------------------------------------------------------

void Graphic::Describe(TypeBuilder<Graphic>& type)
{
    type.Base<Component>()
        .Property("color", &Graphic::GetColor, &Graphic::SetColor)
        .Property(
            "material", [](const Graphic& self) { return self._material; }, &Graphic::SetMaterial)
        .Property("raycastTarget", &Graphic::IsRaycastTarget, &Graphic::SetRaycastTarget)
        .Field("coversScreen", &Graphic::CoversScreen)
        .Field("sortingLayer", &Graphic::_sortingLayer)
        .Field("order", &Graphic::_sortingOrder);
}

void Graphic::SetColor(const Color& color)
{
    if (color == _color)
        return;
    _color = color;
    MarkVerticesDirty();
}

void Graphic::SetMaterial(engine::Material* material)
{
    if (material == _material)
        return;
    _material = material;
    _ownsMaterial = false;
    MarkVerticesDirty();
}

engine::Material& Graphic::OwnMaterial()
{
    if (!_ownsMaterial)
    {
        SetMaterial(_material ? Make<engine::Material>(*_material) : Make<engine::Material>());
        _ownsMaterial = true;
    }
    return *_material;
}

void Graphic::SetSorting(int layer, int order)
{
    if (layer == _sortingLayer && order == _sortingOrder)
        return;
    _sortingLayer = layer;
    _sortingOrder = order;
    if (IsActiveAndEnabled())
        DrawList::OrderChanged(Owner());
}

Canvas* Graphic::GetCanvas() const
{
    return Canvas::Of(Owner());
}

draw::TextureView Graphic::TextureOfMesh() const
{
    return {draw::Graphics::Pages()};
}

Rect Graphic::LocalRect() const
{
    return Owner().GetRect();
}

void Graphic::MarkVerticesDirty()
{
    _listing.VerticesDirty = true;
    QueueForDrawing();
}

void Graphic::QueueForDrawing()
{
    if (_listing.List)
        _listing.List->Queue(*this);
}

void Graphic::Unlist()
{
    if (_listing.List)
        _listing.List->Remove(*this);
    DrawList::OutsideCanvases().RemoveOutsider(*this);
}

void Graphic::OnEnable()
{
    Graphic** link = &UiNode::Of(Owner()).FirstGraphic;
    while (*link)
        link = &(*link)->_next;
    *link = this;
    OnParentChanged();
}

void Graphic::OnDisable()
{
    Graphic** link = &UiNode::Of(Owner()).FirstGraphic;
    while (*link && *link != this)
        link = &(*link)->_next;
    if (*link)
        *link = std::exchange(_next, nullptr);
    Unlist();
}

// Also called when a canvas above was added or removed.
void Graphic::OnParentChanged()
{
    if (!IsActiveAndEnabled())
        return;
    DrawList* list = DrawList::Of(Owner());
    if (_listing.List && _listing.List != list)
        Unlist();
    DrawList& outside = DrawList::OutsideCanvases();
    if (list == &outside)
        outside.AddOutsider(*this);
    else
        outside.RemoveOutsider(*this);
    DrawList::OrderChanged(Owner());
}

} // namespace engine
