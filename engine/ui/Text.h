#pragma once

#include <limits>
#include <string>

#include "engine/draw/TextLayout.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layout.h"

namespace engine
{

using draw::HorizontalAlign;
using draw::VerticalAlign;

// A typeface by name: "Fredoka-700". It has fallbacks for every other script.
class Font : public Asset
{
public:
    static void Describe(TypeBuilder<Font>& type);

    Font() = default;
    explicit Font(const draw::Font& face) : _face(&face) {}
    const draw::Font& Face() const { return *_face; }

private:
    const draw::Font* _face = &draw::Fonts::Default();
};

// What a label's letters look like: face, outline, underlay, glow. Widths and offsets are fractions of the
// text size. Example: content/data/FontStyle/money.json
class FontStyle : public Asset
{
public:
    static void Describe(TypeBuilder<FontStyle>& type);

    Color Face;
    Color Outline{0.18f, 0.1f, 0.28f, 1.f};
    float OutlineWidth = 0.085f; // 0: no outline
    Color Underlay{0.18f, 0.1f, 0.28f, 1.f};
    glm::vec2 UnderlayOffset{0.f, -0.07f};
    float UnderlayWidth = 0.085f;
    float UnderlaySoftness = 0.f;
    Color Glow{1.f, 1.f, 1.f, 0.f};
    float GlowWidth = 0.12f;

    draw::TextLook Look() const;
};

// What both kinds of text have in common.
//
// Tags: <b>, <i>, <color=#FFE169>, <size=48>, <sprite name="coin" color=#FFFFFF>.
class AText : public Graphic, public ILayoutElement
{
public:
    static void Describe(TypeBuilder<AText>& type);

    const std::string& GetText() const { return _text; }
    void SetText(std::string text);

    float Size() const { return _style.Size; }
    void SetSize(float size);
    // The largest size between the two at which everything fits.
    bool AutoSizes() const { return _style.AutoSize; }
    void SetAutoSize(bool on);
    void SetAutoSizeRange(float min, float max);

    HorizontalAlign Align() const; // as shown, after mirroring
    void SetAlign(HorizontalAlign align);
    // For languages that are read from right to left: swaps left and right alignment.
    void SetMirrored(bool mirrored);
    VerticalAlign VerticalAlignment() const { return _style.Vertical; }
    void SetVerticalAlignment(VerticalAlign align);
    bool Wraps() const { return _style.Wrap; }
    void SetWraps(bool wraps);
    // If false, tags are shown as typed, as players' names must be.
    bool IsRichText() const { return _style.RichText; }
    void SetRichText(bool rich);
    float LineSpacing() const { return _style.LineSpacing; }
    void SetLineSpacing(float factor);
    float LetterSpacing() const { return _style.LetterSpacing; }
    void SetLetterSpacing(float ems);

    Font* GetFont() const { return _font; }
    void SetFont(Font* font);

    // For typing effects. Tags don't count.
    int MaxVisibleCharacters() const { return _maxVisible; }
    void SetMaxVisibleCharacters(int count);
    int CharacterCount() const;

    // On one line, or wrapped at a width.
    glm::vec2 PreferredTextSize(float maxWidth = std::numeric_limits<float>::infinity()) const;
    // As laid out in its rectangle.
    const draw::TextLayout& Letters() const;

    void Fill(MeshBuffer& mesh) override;

    // As wide as its longest line; as high as its lines at the width it has.
    float MinSize(Axis) const override { return 0.f; }
    float PreferredSize(Axis axis) const override;
    float FlexibleSize(Axis) const override { return -1.f; }

    void OnEnable() override;
    void OnDisable() override;

protected:
    virtual draw::TextLook Look() const = 0;
    void TextChanged(); // call after any change that moves letters

private:
    template <class T>
    void Change(T& field, const T& value);

    std::string _text;
    draw::TextStyle _style;
    bool _isMirrored = false;
    Ref<Font> _font;
    int _maxVisible = std::numeric_limits<int>::max();
    mutable draw::TextLayout _letters;
    mutable glm::vec2 _preferred{0.f}; // at the width in `_preferredAt`
    mutable float _preferredAt = -1.f; // -1: not measured yet
};

// A label with a style: the usual text.
class Text : public AText
{
public:
    static void Describe(TypeBuilder<Text>& type);

    // Null: white letters with an ink outline.
    FontStyle* Style() const { return _fontStyle; }
    void SetStyle(FontStyle* style);
    // An independent copy of its style, made on the first call. Call `MarkVerticesDirty` after changes.
    FontStyle& OwnStyle();

protected:
    draw::TextLook Look() const override;

private:
    Ref<FontStyle> _fontStyle;
    bool _ownsStyle = false;
};

// Letters in one colour, with an outline if there is a `TextOutline` next to it.
class PlainText : public AText
{
public:
    static void Describe(TypeBuilder<PlainText>& type);

protected:
    draw::TextLook Look() const override;
};

class TextOutline : public Component
{
public:
    static void Describe(TypeBuilder<TextOutline>& type);

    const Color& GetColor() const { return _color; }
    void SetColor(const Color& color);
    float Width() const { return _width; } // canvas units
    void SetWidth(float width);

    void OnEnable() override;
    void OnDisable() override;

private:
    void RedrawText();

    Color _color{0.f, 0.f, 0.f, 0.5f};
    float _width = 2.f;
};

} // namespace engine
