#include "engine/ui/DrawList.h"

#include <algorithm>
#include <cfloat>
#include <span>
#include <tuple>

#include "engine/core/RunStatic.h"
#include "engine/draw/ClipToRect.h"
#include "engine/draw/Graphics.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Material.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/UiNode.h"

namespace engine
{
namespace
{

// Increases when pictures and glyphs have moved. Graphics that are hidden at that time notice when they are
// listed again.
uint32_t CurrentPictureVersion = 1;
uint32_t CurrentRendererVersion = 1; // increases with every new renderer

RunStatic<std::unique_ptr<DrawList>> Outside;

// Sending a few unchanged vertices costs less than another call.
constexpr uint32_t MergedGap = 128;
constexpr uint32_t MinFreeQuadsToRepack = 4096;

} // namespace

DrawList::DrawList(Canvas* root) : _root(root), _rendererVersion(CurrentRendererVersion) {}

DrawList::~DrawList()
{
    if (_mesh != draw::MeshId::None && _rendererVersion == CurrentRendererVersion &&
        draw::Graphics::IsRunning())
        draw::Graphics::Renderer().DestroyMesh(_mesh);
}

DrawList& DrawList::OutsideCanvases()
{
    if (!*Outside)
        Outside = std::make_unique<DrawList>(nullptr);
    return **Outside;
}

DrawList* DrawList::Of(const SceneObject& object)
{
    const Canvas* root = nullptr;
    for (const SceneObject* above = &object; above; above = above->Parent())
        if (const UiNode* node = UiNode::Find(*above); node && node->Canvas)
            root = node->Canvas;
    return root ? root->_drawList.get() : &OutsideCanvases();
}

// ---- What changed ---------------------------------------------------------------------------------------

void DrawList::OrderChanged(const SceneObject& object)
{
    if (DrawList* list = Of(object))
        list->_orderDirty = true;
}

void DrawList::CanvasesChanged(SceneObject& object)
{
    if (UiNode* node = UiNode::Find(object))
        for (Graphic* graphic = node->FirstGraphic; graphic; graphic = graphic->_next)
            graphic->OnParentChanged();
    for (SceneObject* child : object.Children())
        CanvasesChanged(*child);
}

void DrawList::MasksChanged(const SceneObject& object)
{
    if (DrawList* list = Of(object))
        list->_clipsDirty = true;
}

void DrawList::FadesChanged(const SceneObject& object)
{
    if (DrawList* list = Of(object))
        list->_fadesDirty = true;
}

void DrawList::PicturesMoved()
{
    ++CurrentPictureVersion;
    OutsideCanvases().FillAllAgain();
    for (const Canvas* canvas : Canvas::Roots())
        canvas->_drawList->FillAllAgain();
}

void DrawList::RendererChanged()
{
    ++CurrentPictureVersion;
    ++CurrentRendererVersion;
}

void DrawList::SendAllAgain()
{
    _mesh = draw::MeshId::None;
    _sentVertices = 0;
    _indicesDirty = true;
    FillAllAgain();
}

void DrawList::FillAllAgain()
{
    for (Graphic* graphic : _order)
        if (graphic)
            graphic->MarkVerticesDirty();
}

void DrawList::AddOutsider(Graphic& graphic)
{
    if (graphic._listing.Outsider)
        return;
    graphic._listing.Outsider = true;
    _outsiders.push_back(&graphic);
    _orderDirty = true;
}

void DrawList::RemoveOutsider(Graphic& graphic)
{
    if (!graphic._listing.Outsider)
        return;
    graphic._listing.Outsider = false;
    std::erase(_outsiders, &graphic);
}

void DrawList::Queue(Graphic& graphic)
{
    Graphic::Listing& listing = graphic._listing;
    if (listing.Queued)
        return;
    listing.Queued = true;
    listing.QueueIndex = uint32_t(_queue.size());
    _queue.push_back(&graphic);
}

void DrawList::Remove(Graphic& graphic)
{
    Graphic::Listing& listing = graphic._listing;
    if (listing.Queued)
        _queue[listing.QueueIndex] = nullptr;
    if (listing.OrderIndex < _order.size() && _order[listing.OrderIndex] == &graphic)
        _order[listing.OrderIndex] = nullptr;
    FreeRoom(graphic);
    listing.Queued = false;
    listing.List = nullptr;
    _orderDirty = true;
}

// ---- Order ----------------------------------------------------------------------------------------------

void DrawList::RebuildOrder()
{
    _orderDirty = false;
    _indicesDirty = true;
    _clipsDirty = _fadesDirty = false;

    if (_freeQuads > MinFreeQuadsToRepack && _freeQuads > _usedQuads / 2)
    {
        _freeRoom.clear();
        _usedQuads = _freeQuads = 0;
        for (Graphic* graphic : _order)
            if (graphic)
            {
                graphic->_listing.Room = 0;
                Queue(*graphic);
            }
    }

    ++_stamp;
    std::vector<Graphic*> before;
    before.swap(_order);
    _order.reserve(before.size());
    _clips.assign(1, {});
    _fades.assign(1, {nullptr, 0, 1.f});
    _sections.clear();
    if (_root)
    {
        _sections.push_back({_root->SortingLayer(), _root->SortingOrder()});
        Walk(_root->Owner(), {});
        SortSections();
    }
    else
        SortOutsiders();

    for (Graphic* graphic : before)
        if (graphic && graphic->_listing.List == this && graphic->_listing.Stamp != _stamp)
        {
            // Hidden, not destroyed: it is written again once it is visible.
            if (graphic->_listing.Queued)
                _queue[graphic->_listing.QueueIndex] = nullptr;
            FreeRoom(*graphic);
            graphic->_listing.Queued = false;
            graphic->_listing.List = nullptr;
        }
}

void DrawList::Walk(SceneObject& object, Context context)
{
    if (!object.IsActiveSelf() || object.IsDestroyMarked())
        return;
    if (UiNode* node = UiNode::Find(object))
    {
        if (Canvas* canvas = node->Canvas)
        {
            if (!canvas->IsEnabled())
                return;
            if (canvas != _root && canvas->OverridesSorting())
            {
                context.Section = int(_sections.size());
                _sections.push_back({canvas->SortingLayer(), canvas->SortingOrder()});
            }
        }
        if (node->Group)
        {
            Fade fade{node->Group, node->Group->IgnoresParentGroups() ? 0 : context.Fade, 1.f};
            fade.Alpha = AlphaOf(fade);
            context.IsFadedOut = fade.Alpha <= 0.f;
            if (context.IsFadedOut && !CanvasGroup::AnyIgnoresParents())
                return;
            context.Fade = int(_fades.size());
            _fades.push_back(fade);
        }
        for (Graphic* graphic = node->FirstGraphic; graphic && !context.IsFadedOut; graphic = graphic->_next)
            List(*graphic, context);
        if (node->Mask)
        {
            Clip clip{node->Mask, context.Clip, {}};
            clip.Area = AreaOf(clip);
            context.Clip = int(_clips.size());
            _clips.push_back(clip);
        }
    }
    for (SceneObject* child : object.Children())
        Walk(*child, context);
}

void DrawList::List(Graphic& graphic, Context context)
{
    Graphic::Listing& listing = graphic._listing;
    if (listing.List != this)
    {
        if (listing.List)
            listing.List->Remove(graphic);
        listing.List = this;
        listing.Room = 0;
    }
    if (listing.PictureVersion != CurrentPictureVersion)
        graphic.MarkVerticesDirty();
    listing.Stamp = _stamp;
    listing.Clip = uint16_t(context.Clip);
    listing.Fade = uint16_t(context.Fade);
    listing.Section = uint16_t(context.Section);
    listing.OrderIndex = uint32_t(_order.size());
    _order.push_back(&graphic);
    // Masks and groups have new indices, so whatever they cut or fade is written again.
    if (listing.Room == 0 || context.Clip != 0 || _fades[size_t(context.Fade)].Alpha < 1.f || listing.Altered)
        Queue(graphic);
}

void DrawList::SortSections()
{
    if (_sections.size() == 1)
        return;
    std::ranges::stable_sort(_order, [this](const Graphic* a, const Graphic* b) {
        const int left = a->_listing.Section, right = b->_listing.Section;
        const Section &first = _sections[size_t(left)], &second = _sections[size_t(right)];
        return std::tie(first.SortingLayer, first.SortingOrder, left) <
               std::tie(second.SortingLayer, second.SortingOrder, right);
    });
    for (size_t i = 0; i < _order.size(); ++i)
        _order[i]->_listing.OrderIndex = uint32_t(i);
}

// Distance affects the drawing order only outside canvases.
bool DrawList::HasDistanceChanged() const
{
    return !_root && std::ranges::any_of(_queue, [](const Graphic* graphic) {
        return graphic && graphic->_listing.Distance != graphic->Owner().Position().z;
    });
}

// By sorting layer, then order, then farthest first.
void DrawList::SortOutsiders()
{
    struct Key
    {
        int Layer, Order;
        float Nearness;
        Graphic* Item;
    };
    std::vector<Key> keys;
    keys.reserve(_outsiders.size());
    for (Graphic* graphic : _outsiders)
    {
        const float distance = graphic->_listing.Distance = graphic->Owner().Position().z;
        keys.push_back({graphic->SortingLayer(), graphic->SortingOrder(), -distance, graphic});
    }
    std::ranges::stable_sort(keys, [](const Key& a, const Key& b) {
        return std::tie(a.Layer, a.Order, a.Nearness) < std::tie(b.Layer, b.Order, b.Nearness);
    });
    for (const Key& key : keys)
    {
        if (_sections.empty() || _sections.back().SortingLayer != key.Layer ||
            _sections.back().SortingOrder != key.Order)
            _sections.push_back({key.Layer, key.Order});
        List(*key.Item, {0, 0, int(_sections.size()) - 1});
    }
}

// ---- Masks and groups -----------------------------------------------------------------------------------

Rect DrawList::AreaOf(const Clip& clip) const
{
    const Rect area = clip.Mask->MaskRect();
    return clip.Parent ? area.Intersection(_clips[size_t(clip.Parent)].Area) : area;
}

float DrawList::AlphaOf(const Fade& fade) const
{
    return fade.Group->Alpha() * _fades[size_t(fade.Parent)].Alpha;
}

void DrawList::RefreshClipsAndFades()
{
    for (size_t i = 1; i < _clips.size() && _clipsDirty; ++i)
    {
        const Rect area = AreaOf(_clips[i]);
        _clips[i].HasChanged = area != _clips[i].Area;
        _clips[i].Area = area;
    }
    for (size_t i = 1; i < _fades.size() && _fadesDirty; ++i)
    {
        const float alpha = AlphaOf(_fades[i]);
        _fades[i].HasChanged = alpha != _fades[i].Alpha;
        _fades[i].Alpha = alpha;
    }
    for (Graphic* graphic : _order)
        if (graphic &&
            (_clips[graphic->_listing.Clip].HasChanged || _fades[graphic->_listing.Fade].HasChanged))
            Queue(*graphic);
    for (Clip& clip : _clips)
        clip.HasChanged = false;
    for (Fade& fade : _fades)
        fade.HasChanged = false;
    _clipsDirty = _fadesDirty = false;
}

// ---- Vertices -------------------------------------------------------------------------------------------

void DrawList::Update()
{
    if (std::exchange(_rendererVersion, CurrentRendererVersion) != CurrentRendererVersion)
        SendAllAgain();
    if (_orderDirty || HasDistanceChanged())
        RebuildOrder();
    if (_clipsDirty || _fadesDirty)
        RefreshClipsAndFades();

    // Graphics that mark themselves while being filled wait for the next frame.
    _refreshing.clear();
    _refreshing.swap(_queue);
    for (Graphic* graphic : _refreshing)
        if (graphic)
        {
            graphic->_listing.Queued = false;
            Refresh(*graphic);
        }

    if (_indicesDirty)
        RebuildIndices();
    Send();
}

void DrawList::Refresh(Graphic& graphic)
{
    Graphic::Listing& listing = graphic._listing;
    const SceneObject& object = graphic.Owner();
    if (object.IsRectangle())
    {
        const Rect rect = object.GetRect();
        if (rect != listing.BuiltRect)
        {
            listing.BuiltRect = rect;
            graphic.OnSizeChanged();
        }
    }
    if (listing.VerticesDirty)
        FillMesh(graphic);
    Write(graphic);
}

void DrawList::FillMesh(Graphic& graphic)
{
    Graphic::Listing& listing = graphic._listing;
    listing.VerticesDirty = false;
    listing.PictureVersion = CurrentPictureVersion;
    listing.Mesh.Clear();
    try
    {
        graphic.Fill(listing.Mesh);
        const SceneObject& object = graphic.Owner();
        if (object.Components().size() > 1 && object.Get<IMeshEffect>())
            for (IMeshEffect* effect : object.GetAll<IMeshEffect>())
                if (dynamic_cast<Component*>(effect)->IsEnabled())
                    effect->ModifyMesh(listing.Mesh);
    }
    catch (...) // the others are still drawn
    {
        listing.Mesh.Clear();
        detail::LogCallbackError(graphic.GetType().Name().c_str(), std::current_exception());
    }

    const draw::TextureId texture = graphic.TextureOfMesh().Texture;
    if (texture != listing.Texture || graphic.GetMaterial() != listing.Material)
    {
        listing.Texture = texture;
        listing.Material = graphic.GetMaterial();
        _indicesDirty = true;
    }
}

namespace
{

void ToWorld(const glm::mat4& world, const std::vector<draw::Vertex>& from, std::span<draw::Vertex> corners)
{
    const glm::vec3 x(world[0]), y(world[1]), z(world[2]), origin(world[3]);
    draw::Vertex* to = corners.data();
    for (const draw::Vertex& vertex : from)
    {
        *to = vertex;
        const glm::vec3& p = vertex.Position;
        to->Position = x * p.x + y * p.y + origin;
        if (p.z != 0.f)
            to->Position += z * p.z;
        ++to;
    }
}

} // namespace

// Writes to `_scratch` and `_scratchExtras`. Most graphics lie entirely inside or entirely outside their
// mask.
void DrawList::CutToMask(Graphic& graphic)
{
    MeshBuffer& mesh = graphic._listing.Mesh;
    const std::vector<draw::Vertex>& local = mesh.Vertices;
    if (mesh.HasExtras())
        _scratchExtras = mesh.Extras();
    _scratch.resize(local.size());
    ToWorld(graphic.Owner().LocalToWorld(), local, _scratch);
    const Rect& area = _clips[graphic._listing.Clip].Area;
    glm::vec2 min(FLT_MAX), max(-FLT_MAX);
    for (const draw::Vertex& vertex : _scratch)
    {
        min = glm::min(min, glm::vec2(vertex.Position));
        max = glm::max(max, glm::vec2(vertex.Position));
    }
    const Rect bounds = Rect::Between(min, max);
    if (!bounds.Overlaps(area))
        _scratch.clear();
    else if (area.Intersection(bounds) != bounds)
        draw::ClipToRect(_scratch, 0, area, mesh.HasExtras() ? &_scratchExtras : nullptr);
}

void DrawList::Write(Graphic& graphic)
{
    Graphic::Listing& listing = graphic._listing;
    const float alpha = _fades[listing.Fade].Alpha;
    listing.Altered = alpha < 1.f || listing.Clip;

    const bool masked = listing.Clip && !listing.Mesh.IsEmpty();
    if (masked)
        CutToMask(graphic);
    const size_t count = masked ? _scratch.size() : listing.Mesh.Vertices.size();
    if (count / 4 > listing.Room)
        MakeRoom(graphic, uint32_t(count / 4));
    // Read even if the mesh is empty, or the next change wouldn't be reported.
    const glm::mat4& world = graphic.Owner().LocalToWorld();
    if (listing.Room == 0)
        return;

    const uint32_t first = listing.First * 4;
    const uint32_t end = first + std::max(uint32_t(count), std::exchange(listing.Written, uint32_t(count)));
    const std::span<draw::Vertex> corners(&_vertices[first], count);
    if (masked)
        std::ranges::copy(_scratch, corners.begin());
    else
        ToWorld(world, listing.Mesh.Vertices, corners);
    if (alpha < 1.f)
        for (draw::Vertex& corner : corners)
        {
            // Outlines and shadows fade faster, or they would show through the letters.
            const bool isBelowLetter = corner.Kind == draw::Fill::Distance && corner.Edge < 128;
            corner.Color = corner.Color.Faded(isBelowLetter ? alpha * alpha : alpha);
        }
    // Quads without an area draw nothing. Transparent ones don't count as covering the screen either.
    std::fill(_vertices.begin() + first + long(count), _vertices.begin() + end,
              draw::Vertex{.Color = {.A = 0}});
    if (listing.Mesh.HasExtras())
        WriteExtras(graphic, masked ? _scratchExtras : listing.Mesh.Extras(), count);
    _changed.push_back({first, end, listing.Mesh.HasExtras()});
}

void DrawList::WriteExtras(const Graphic& graphic, const std::vector<draw::VertexExtras>& extras,
                           size_t count)
{
    if (_extras.empty())
        _sentVertices = 0; // everything is sent again, so that the buffer has extras for all vertices
    _extras.resize(_vertices.size());
    std::copy_n(extras.begin(), count, _extras.begin() + long(graphic._listing.First) * 4);
}

void DrawList::MakeRoom(Graphic& graphic, uint32_t quads)
{
    Graphic::Listing& listing = graphic._listing;
    // What has grown once will grow again.
    const uint32_t room = listing.Room ? quads + quads / 2 : quads;
    FreeRoom(graphic);
    auto free = _freeRoom.find(room);
    if (free != _freeRoom.end() && !free->second.empty())
    {
        listing.First = free->second.back();
        free->second.pop_back();
        _freeQuads -= room;
    }
    else
    {
        listing.First = _usedQuads;
        _usedQuads += room;
        if (size_t(_usedQuads) * 4 > _vertices.size())
            _vertices.resize(std::max(size_t(_usedQuads) * 4, _vertices.size() * 3 / 2));
    }
    listing.Room = room;
    listing.Written = room * 4; // earlier owners may have left vertices in all of it
    _indicesDirty = true;
}

void DrawList::FreeRoom(Graphic& graphic)
{
    Graphic::Listing& listing = graphic._listing;
    if (listing.Room == 0)
        return;
    _freeRoom[listing.Room].push_back(listing.First);
    _freeQuads += listing.Room;
    listing.Room = 0;
}

// ---- Draw calls -----------------------------------------------------------------------------------------

void DrawList::RebuildIndices()
{
    _indicesDirty = false;
    _indices.clear();
    _batches.clear();
    _cover.reset();
    for (const Graphic* graphic : _order)
    {
        if (!graphic || graphic->_listing.Room == 0)
            continue;
        const Graphic::Listing& listing = graphic->_listing;
        if (graphic->CoversScreen)
            _cover = listing.First * 4;
        const Section& section = _sections[listing.Section];
        const int layer = graphic->Owner().Layer();
        const bool joins = !_batches.empty() && _batches.back().Texture == listing.Texture &&
                           _batches.back().Material == listing.Material &&
                           _batches.back().ObjectLayer == layer &&
                           _batches.back().SortingLayer == section.SortingLayer &&
                           _batches.back().SortingOrder == section.SortingOrder;
        if (!joins)
            _batches.push_back({section.SortingLayer, section.SortingOrder, graphic->Owner().Position().z,
                                layer, listing.Texture, listing.Material, uint32_t(_indices.size()), 0});
        for (uint32_t quad = listing.First; quad < listing.First + listing.Room; ++quad)
        {
            const uint32_t corner = quad * 4;
            const uint32_t triangles[] = {corner, corner + 1, corner + 2, corner, corner + 2, corner + 3};
            _indices.insert(_indices.end(), std::begin(triangles), std::end(triangles));
        }
        _batches.back().IndexCount = uint32_t(_indices.size()) - _batches.back().FirstIndex;
    }
    if (_mesh == draw::MeshId::None)
        _mesh = draw::Graphics::Renderer().CreateMesh();
    draw::Graphics::Renderer().UpdateIndices(_mesh, 0, _indices);
}

void DrawList::Send()
{
    if (_changed.empty())
        return;
    draw::IRenderer& renderer = draw::Graphics::Renderer();
    if (_sentVertices != _vertices.size())
    {
        _sentVertices = _vertices.size();
        _changed.assign(1, {0, uint32_t(_vertices.size()), !_extras.empty()});
    }
    std::ranges::sort(_changed, {}, &Range::First);
    for (size_t i = 0; i < _changed.size();)
    {
        Range range = _changed[i++];
        for (; i < _changed.size() && _changed[i].First <= range.End + MergedGap; ++i)
        {
            range.End = std::max(range.End, _changed[i].End);
            range.HasExtras |= _changed[i].HasExtras;
        }
        const size_t count = range.End - range.First;
        renderer.UpdateVertices(_mesh, range.First, std::span(_vertices).subspan(range.First, count));
        if (range.HasExtras)
        {
            _extras.resize(_vertices.size());
            renderer.UpdateExtras(_mesh, range.First, std::span(_extras).subspan(range.First, count));
        }
    }
    _changed.clear();
}

} // namespace engine
