#include "engine/ui/Image.h"

#include <algorithm>
#include <cmath>

#include <glm/trigonometric.hpp>

#include "engine/draw/ClipToRect.h"
#include "engine/draw/SpriteImage.h"
#include "engine/ui/UiNode.h"

namespace engine
{
namespace
{

constexpr int MaxTiles = 4096; // a tiny picture on a large rectangle would cost too much

// From pixels of the whole picture to texture coordinates.
glm::vec2 UvAt(const Sprite& sprite, glm::vec2 pixel)
{
    const Rect& shown = sprite.Image().Trimmed;
    return sprite.View().Area.Lerp((pixel - shown.Min) / shown.Size);
}

// The part of `rect` where the picture has pixels.
Rect ShownPart(const Sprite& sprite, const Rect& rect)
{
    const Rect& shown = sprite.Image().Trimmed;
    const glm::vec2 scale = rect.Size / sprite.Size();
    return {rect.Min + shown.Min * scale, shown.Size * scale};
}

} // namespace

void Image::Describe(TypeBuilder<Image>& type)
{
    type.Base<Graphic>()
        .Implements<ILayoutElement>()
        .Property(
            "sprite", [](const Image& self) { return self._sprite; }, &Image::SetSprite, Field::Main)
        .Property("kind", &Image::Kind, &Image::SetKind)
        .Property("preserveAspect", &Image::PreservesAspect, &Image::SetPreservesAspect)
        .Property("bleed", &Image::Bleed, &Image::SetBleed)
        .Property("fillCenter", &Image::FillsCenter, &Image::SetFillsCenter)
        .Property("pixelScale", &Image::PixelScale, &Image::SetPixelScale)
        .Property("fillMethod", &Image::Method, &Image::SetMethod)
        .Property("fillOrigin", &Image::FillOrigin, &Image::SetFillOrigin)
        .Property("fillClockwise", &Image::FillsClockwise, &Image::SetFillsClockwise)
        .Property("fill", &Image::FillAmount, &Image::SetFillAmount);
}

template <class T>
bool Image::Change(T& field, const T& value)
{
    if (field == value)
        return false;
    field = value;
    MarkVerticesDirty();
    return true;
}

void Image::SizeHintsChanged()
{
    if (IsActiveAndEnabled())
        Layout::Mark(Owner());
}

void Image::SetSprite(Sprite* sprite)
{
    if (sprite == _sprite)
        return;
    const bool sameSize = sprite && _sprite && sprite->Size() == _sprite->Size();
    _sprite = sprite;
    MarkVerticesDirty();
    if (!sameSize)
        SizeHintsChanged();
}

void Image::SetKind(ImageKind kind)
{
    Change(_kind, kind);
}

void Image::SetPreservesAspect(bool preserve)
{
    Change(_preserveAspect, preserve);
}

void Image::SetFillsCenter(bool fill)
{
    Change(_fillCenter, fill);
}

void Image::SetPixelScale(float scale)
{
    if (Change(_pixelScale, scale))
        SizeHintsChanged();
}

void Image::SetBleed(float bleed)
{
    if (Change(_bleed, bleed))
        SizeHintsChanged();
}

void Image::SetMethod(FillMethod method)
{
    Change(_fillMethod, method);
}

void Image::SetFillOrigin(int origin)
{
    Change(_fillOrigin, origin);
}

void Image::SetFillsClockwise(bool clockwise)
{
    Change(_fillClockwise, clockwise);
}

void Image::SetFillAmount(float amount)
{
    Change(_fillAmount, std::clamp(amount, 0.f, 1.f));
}

void Image::SetNativeSize()
{
    if (_sprite)
        Owner().SetSize(_sprite->Size() * _pixelScale - 2.f * _bleed);
}

void Image::OnEnable()
{
    Graphic::OnEnable();
    UiNode::Of(Owner()).AddLayoutPart(*this);
    Layout::Mark(Owner());
}

void Image::OnDisable()
{
    Layout::Mark(Owner());
    UiNode::Of(Owner()).RemoveLayoutPart(*this);
    Graphic::OnDisable();
}

float Image::PreferredSize(Axis axis) const
{
    return _sprite ? _sprite->Size()[int(axis)] * _pixelScale - 2.f * _bleed : -1.f;
}

// ---- Vertices -------------------------------------------------------------------------------------------

ImageKind Image::ShownKind() const
{
    if (_kind != ImageKind::Auto)
        return _kind;
    return _sprite && _sprite->Border() != glm::vec4(0.f) ? ImageKind::Sliced : ImageKind::Simple;
}

Rect Image::OuterRect() const
{
    const Rect rect = LocalRect();
    return {rect.Min - _bleed, rect.Size + 2.f * _bleed};
}

Rect Image::DrawingRect() const
{
    const Rect rect = OuterRect();
    if (!_preserveAspect || !_sprite || rect.Size.x <= 0.f || rect.Size.y <= 0.f)
        return rect;
    const glm::vec2 picture = _sprite->Size();
    const glm::vec2 size = picture * std::min(rect.Size.x / picture.x, rect.Size.y / picture.y);
    return {rect.Min + (rect.Size - size) * Owner().Pivot(), size};
}

draw::TextureView Image::TextureOfMesh() const
{
    return _sprite ? _sprite->View() : Graphic::TextureOfMesh();
}

void Image::Fill(MeshBuffer& mesh)
{
    const Rect rect = DrawingRect();
    if (rect.Size.x <= 0.f || rect.Size.y <= 0.f || GetColor().A <= 0.f)
        return;
    switch (ShownKind())
    {
    case ImageKind::Sliced:
        if (_sprite)
            return FillSliced(mesh, rect);
        break;
    case ImageKind::Tiled:
        if (_sprite)
            return FillTiled(mesh, rect);
        break;
    case ImageKind::Filled:
        return FillPart(mesh, rect);
    default:
        break;
    }
    FillSimple(mesh, rect);
}

void Image::FillSimple(MeshBuffer& mesh, const Rect& rect) const
{
    const auto color = draw::Color32::From(GetColor().ToVector());
    if (_sprite)
        mesh.AddQuad(ShownPart(*_sprite, rect), _sprite->View().Area, color, _sprite->View().Page);
    else
        mesh.AddPlain(rect, color);
}

void Image::FillSliced(MeshBuffer& mesh, const Rect& rect) const
{
    const auto color = draw::Color32::From(GetColor().ToVector());
    const glm::vec2 picture = _sprite->Size();
    const Rect& shown = _sprite->Image().Trimmed;
    const glm::vec4 border = _sprite->Border();

    // Four lines on each axis: in pixels of the picture and in the rectangle.
    float pixels[2][4], lines[2][4];
    for (int axis = 0; axis < 2; ++axis)
    {
        const float low = border[axis], high = border[axis + 2];
        const float borderScale =
            low + high > 0.f ? std::min(_pixelScale, rect.Size[axis] / (low + high)) : 1.f;
        const float from = shown.Min[axis], to = shown.Max()[axis];
        const float cuts[] = {from, std::clamp(low, from, to), std::clamp(picture[axis] - high, from, to),
                              to};
        for (int i = 0; i < 4; ++i)
        {
            pixels[axis][i] = cuts[i];
            const float fromEnd = picture[axis] - cuts[i];
            if (cuts[i] <= low)
                lines[axis][i] = rect.Min[axis] + cuts[i] * borderScale;
            else if (fromEnd <= high)
                lines[axis][i] = rect.Max()[axis] - fromEnd * borderScale;
            else
            {
                const float stretch = (rect.Size[axis] - (low + high) * borderScale) /
                                      std::max(picture[axis] - low - high, 1e-6f);
                lines[axis][i] = rect.Min[axis] + low * borderScale + (cuts[i] - low) * stretch;
            }
        }
    }
    for (int y = 0; y < 3; ++y)
        for (int x = 0; x < 3; ++x)
        {
            const Rect part = Rect::Between({lines[0][x], lines[1][y]}, {lines[0][x + 1], lines[1][y + 1]});
            if (part.Size.x <= 0.f || part.Size.y <= 0.f || (x == 1 && y == 1 && !_fillCenter))
                continue;
            const glm::vec2 from(pixels[0][x], pixels[1][y]);
            glm::vec2 to(pixels[0][x + 1], pixels[1][y + 1]);
            // A middle with less room than pixels is cut. Shrunk to a line, it would be drawn from a small
            // copy of the page, where neighbouring pictures run into each other.
            if (x == 1)
                to.x = std::min(to.x, from.x + part.Size.x / _pixelScale);
            if (y == 1)
                to.y = std::min(to.y, from.y + part.Size.y / _pixelScale);
            mesh.AddQuad(part, Rect::Between(UvAt(*_sprite, from), UvAt(*_sprite, to)), color,
                         _sprite->View().Page);
        }
}

void Image::FillTiled(MeshBuffer& mesh, const Rect& rect) const
{
    const auto color = draw::Color32::From(GetColor().ToVector());
    glm::vec2 tile = _sprite->Size() * std::max(_pixelScale, 1e-3f);
    while ((rect.Size.x / tile.x + 1.f) * (rect.Size.y / tile.y + 1.f) > float(MaxTiles))
        tile *= 2.f;
    const size_t first = mesh.Vertices.size();
    for (float y = rect.Min.y; y < rect.Max().y; y += tile.y)
        for (float x = rect.Min.x; x < rect.Max().x; x += tile.x)
            mesh.AddQuad(ShownPart(*_sprite, {{x, y}, tile}), _sprite->View().Area, color,
                         _sprite->View().Page);
    draw::ClipToRect(mesh.Vertices, first, rect);
}

void Image::FillPart(MeshBuffer& mesh, const Rect& rect) const
{
    if (_fillAmount <= 0.f)
        return;
    if (_fillAmount >= 1.f)
        return FillSimple(mesh, rect);

    if (_fillMethod == FillMethod::Horizontal || _fillMethod == FillMethod::Vertical)
    {
        const int axis = _fillMethod == FillMethod::Horizontal ? 0 : 1;
        Rect part = rect;
        part.Size[axis] *= _fillAmount;
        if (_fillOrigin != 0)
            part.Min[axis] = rect.Max()[axis] - part.Size[axis];
        const size_t first = mesh.Vertices.size();
        FillSimple(mesh, rect);
        draw::ClipToRect(mesh.Vertices, first, part);
        return;
    }
    FillPie(mesh, rect);
}

namespace
{

// A fan around a point of the unit square. Angles are measured as if `Reach` were the same on both axes.
struct Pie
{
    glm::vec2 Center, Reach;
    float Clockwise, CounterClockwise; // where the sweep begins, degrees
    float Sweep;
};

const Pie& PieOf(FillMethod method, int origin)
{
    static constexpr Pie quarters[] = {{{0, 0}, {1, 1}, 90, 0, 90},
                                       {{0, 1}, {1, 1}, 360, 270, 90},
                                       {{1, 1}, {1, 1}, 270, 180, 90},
                                       {{1, 0}, {1, 1}, 180, 90, 90}};
    static constexpr Pie halves[] = {{{0.5f, 0}, {0.5f, 1}, 180, 0, 180},
                                     {{0, 0.5f}, {1, 0.5f}, 90, -90, 180},
                                     {{0.5f, 1}, {0.5f, 1}, 360, 180, 180},
                                     {{1, 0.5f}, {1, 0.5f}, 270, 90, 180}};
    static constexpr Pie wholes[] = {{{0.5f, 0.5f}, {0.5f, 0.5f}, 270, 270, 360},
                                     {{0.5f, 0.5f}, {0.5f, 0.5f}, 0, 0, 360},
                                     {{0.5f, 0.5f}, {0.5f, 0.5f}, 90, 90, 360},
                                     {{0.5f, 0.5f}, {0.5f, 0.5f}, 180, 180, 360}};
    const Pie* pies = method == FillMethod::Radial90    ? quarters
                      : method == FillMethod::Radial180 ? halves
                                                        : wholes;
    return pies[std::clamp(origin, 0, 3)];
}

} // namespace

void Image::FillPie(MeshBuffer& mesh, const Rect& rect) const
{
    const Pie& pie = PieOf(_fillMethod, _fillOrigin);
    const auto color = draw::Color32::From(GetColor().ToVector());
    const auto corner = [&](glm::vec2 at) {
        draw::Vertex vertex;
        vertex.Position = glm::vec3(rect.Lerp(at), 0.f);
        vertex.Color = color;
        if (_sprite)
        {
            vertex.UV = UvAt(*_sprite, at * _sprite->Size());
            vertex.Page = _sprite->View().Page;
        }
        else
            vertex.Kind = draw::Fill::Plain;
        return vertex;
    };
    const auto rim = [&](float degrees) {
        const glm::vec2 direction(std::cos(glm::radians(degrees)), std::sin(glm::radians(degrees)));
        return corner(pie.Center +
                      pie.Reach * direction / std::max(std::abs(direction.x), std::abs(direction.y)));
    };

    const float length = pie.Sweep * _fillAmount;
    const float from = _fillClockwise ? pie.Clockwise - length : pie.CounterClockwise;
    const size_t first = mesh.Vertices.size();
    const draw::Vertex middle = corner(pie.Center);
    float angle = from;
    while (angle < from + length - 1e-3f)
    {
        const float nextCorner = std::floor((angle + 45.f + 1e-3f) / 90.f) * 90.f + 45.f;
        const float next = std::min(nextCorner, from + length);
        mesh.AddTriangle(middle, rim(angle), rim(next));
        angle = next;
    }
    if (_sprite)
        draw::ClipToRect(mesh.Vertices, first, ShownPart(*_sprite, rect));
}

} // namespace engine
