#include "engine/ui/Text.h"

#include <algorithm>

#include "engine/ui/UiNode.h"

namespace engine
{
namespace
{

HorizontalAlign Opposite(HorizontalAlign align)
{
    return align == HorizontalAlign::Left    ? HorizontalAlign::Right
           : align == HorizontalAlign::Right ? HorizontalAlign::Left
                                             : align;
}

} // namespace

void Font::Describe(TypeBuilder<Font>& type)
{
    type.Base<Asset>();
}

// ---- Style ----------------------------------------------------------------------------------------------

void FontStyle::Describe(TypeBuilder<FontStyle>& type)
{
    type.Base<Asset>()
        .Field("face", &FontStyle::Face, Field::Main)
        .Field("outline", &FontStyle::Outline)
        .Field("outlineWidth", &FontStyle::OutlineWidth)
        .Field("underlay", &FontStyle::Underlay)
        .Field("underlayOffset", &FontStyle::UnderlayOffset)
        .Field("underlayWidth", &FontStyle::UnderlayWidth)
        .Field("underlaySoftness", &FontStyle::UnderlaySoftness)
        .Field("glow", &FontStyle::Glow)
        .Field("glowWidth", &FontStyle::GlowWidth);
}

draw::TextLook FontStyle::Look() const
{
    const auto packed = [](const Color& color) { return draw::Color32::From(color.ToVector()); };
    draw::TextLook look;
    look.Face = packed(Face);
    look.Outline = packed(OutlineWidth > 0.f ? Outline : Outline.WithAlpha(0.f));
    look.OutlineWidth = OutlineWidth;
    look.Underlay = packed(Underlay);
    look.UnderlayOffset = UnderlayOffset;
    look.UnderlayWidth = UnderlayWidth;
    look.UnderlaySoftness = UnderlaySoftness;
    look.Glow = packed(Glow);
    look.GlowWidth = GlowWidth;
    return look;
}

// ---- Text -----------------------------------------------------------------------------------------------

void AText::Describe(TypeBuilder<AText>& type)
{
    type.Base<Graphic>()
        .Implements<ILayoutElement>()
        .Property("text", &AText::GetText, &AText::SetText, Field::Main)
        .Property("size", &AText::Size, &AText::SetSize)
        .Property("autoSize", &AText::AutoSizes, &AText::SetAutoSize)
        .Property(
            "minSize", [](const AText& self) { return self._style.MinSize; },
            [](AText& self, float size) { self.SetAutoSizeRange(size, self._style.MaxSize); })
        .Property(
            "maxSize", [](const AText& self) { return self._style.MaxSize; },
            [](AText& self, float size) { self.SetAutoSizeRange(self._style.MinSize, size); })
        .Property(
            "align",
            [](const AText& self) { return self._isMirrored ? Opposite(self.Align()) : self.Align(); },
            &AText::SetAlign)
        .Property("verticalAlign", &AText::VerticalAlignment, &AText::SetVerticalAlignment)
        .Property("wrap", &AText::Wraps, &AText::SetWraps)
        .Property("richText", &AText::IsRichText, &AText::SetRichText)
        .Property("lineSpacing", &AText::LineSpacing, &AText::SetLineSpacing)
        .Property("letterSpacing", &AText::LetterSpacing, &AText::SetLetterSpacing)
        .Property(
            "font", [](const AText& self) { return self._font; }, &AText::SetFont);
}

template <class T>
void AText::Change(T& field, const T& value)
{
    if (field == value)
        return;
    field = value;
    TextChanged();
}

void AText::TextChanged()
{
    _preferredAt = -1.f;
    MarkVerticesDirty();
    if (IsActiveAndEnabled())
        Layout::Mark(Owner());
}

void AText::SetText(std::string text)
{
    Change(_text, text);
}

void AText::SetSize(float size)
{
    Change(_style.Size, size);
}

void AText::SetAutoSize(bool on)
{
    Change(_style.AutoSize, on);
}

void AText::SetAutoSizeRange(float min, float max)
{
    Change(_style.MinSize, min);
    Change(_style.MaxSize, max);
}

HorizontalAlign AText::Align() const
{
    return _style.Horizontal;
}

void AText::SetAlign(HorizontalAlign align)
{
    Change(_style.Horizontal, _isMirrored ? Opposite(align) : align);
}

void AText::SetMirrored(bool mirrored)
{
    if (std::exchange(_isMirrored, mirrored) != mirrored)
        Change(_style.Horizontal, Opposite(_style.Horizontal));
}

void AText::SetVerticalAlignment(VerticalAlign align)
{
    Change(_style.Vertical, align);
}

void AText::SetWraps(bool wraps)
{
    Change(_style.Wrap, wraps);
}

void AText::SetRichText(bool rich)
{
    Change(_style.RichText, rich);
}

void AText::SetLineSpacing(float factor)
{
    Change(_style.LineSpacing, factor);
}

void AText::SetLetterSpacing(float ems)
{
    Change(_style.LetterSpacing, ems);
}

void AText::SetFont(engine::Font* font)
{
    if (font == _font)
        return;
    _font = font;
    _style.Font = font ? &font->Face() : nullptr;
    TextChanged();
}

void AText::SetMaxVisibleCharacters(int count)
{
    if (count == _maxVisible)
        return;
    _maxVisible = count;
    MarkVerticesDirty();
}

const draw::TextLayout& AText::Letters() const
{
    _letters.Set(_text, _style, Owner().Size());
    return _letters;
}

int AText::CharacterCount() const
{
    return Letters().CharacterCount();
}

glm::vec2 AText::PreferredTextSize(float maxWidth) const
{
    if (_preferredAt != maxWidth)
    {
        _preferred = draw::TextLayout::PreferredSize(_text, _style, maxWidth);
        _preferredAt = maxWidth;
    }
    return _preferred;
}

float AText::PreferredSize(Axis axis) const
{
    if (axis == Axis::Horizontal)
        return PreferredTextSize().x;
    return _style.Wrap ? PreferredTextSize(Owner().Size().x).y : PreferredTextSize().y;
}

void AText::Fill(MeshBuffer& mesh)
{
    if (_text.empty() || GetColor().A <= 0.f)
        return;
    Letters().Write(mesh.Vertices, Look(), draw::Color32::From(GetColor().ToVector()), LocalRect().Min,
                    _maxVisible);
}

void AText::OnEnable()
{
    Graphic::OnEnable();
    UiNode::Of(Owner()).AddLayoutPart(*this);
    Layout::Mark(Owner());
}

void AText::OnDisable()
{
    Layout::Mark(Owner());
    UiNode::Of(Owner()).RemoveLayoutPart(*this);
    Graphic::OnDisable();
}

// ---- Kinds ----------------------------------------------------------------------------------------------

void Text::Describe(TypeBuilder<Text>& type)
{
    type.Base<AText>().Property(
        "style", [](const Text& self) { return self._fontStyle; }, &Text::SetStyle);
}

void Text::SetStyle(FontStyle* style)
{
    if (style == _fontStyle)
        return;
    _fontStyle = style;
    _ownsStyle = false;
    MarkVerticesDirty();
}

FontStyle& Text::OwnStyle()
{
    if (!_ownsStyle)
    {
        SetStyle(_fontStyle ? Make<FontStyle>(*_fontStyle) : Make<FontStyle>());
        _ownsStyle = true;
    }
    return *_fontStyle;
}

draw::TextLook Text::Look() const
{
    return _fontStyle ? _fontStyle->Look() : draw::TextLook::Inked();
}

void PlainText::Describe(TypeBuilder<PlainText>& type)
{
    type.Base<AText>();
}

draw::TextLook PlainText::Look() const
{
    draw::TextLook look;
    const auto* outline = Get<TextOutline>();
    if (outline && outline->IsEnabled())
    {
        look.Outline = draw::Color32::From(outline->GetColor().ToVector());
        look.OutlineWidth = std::min(outline->Width() / std::max(Size(), 1.f), draw::TextLook::MaxReach);
    }
    return look;
}

void TextOutline::Describe(TypeBuilder<TextOutline>& type)
{
    type.Base<Component>()
        .Property("color", &TextOutline::GetColor, &TextOutline::SetColor)
        .Property("width", &TextOutline::Width, &TextOutline::SetWidth);
}

void TextOutline::SetColor(const Color& color)
{
    _color = color;
    RedrawText();
}

void TextOutline::SetWidth(float width)
{
    _width = width;
    RedrawText();
}

void TextOutline::OnEnable()
{
    RedrawText();
}

void TextOutline::OnDisable()
{
    RedrawText();
}

void TextOutline::RedrawText()
{
    if (IsCreated())
        if (auto* text = Get<AText>())
            text->MarkVerticesDirty();
}

} // namespace engine
