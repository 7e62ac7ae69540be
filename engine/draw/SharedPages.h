#pragma once

#include <cstdint>
#include <functional>
#include <vector>

#include "engine/draw/Texture.h"

namespace engine::draw
{

// The one texture whose pages hold atlases and glyphs, so that everything on them is drawn together.
// A page gets its place at once and its pixels at the next upload; headless it never needs any.
class SharedPages
{
public:
    static constexpr int Size = 1024; // reference pixels
    static constexpr int Levels = 3;  // areas are laid out so that these don't bleed into each other
    // New pages take the places of those that nobody sees. More room is only needed when all are seen, and
    // means that all are read again, which holds up a slow phone for a moment. Only boards full of tanks need
    // it.
    static constexpr size_t FirstRoom = 24, MoreRoom = 8;

    // Sends all levels of the page. Called again when the pages change their scale.
    using Loader = std::function<void(uint8_t page)>;
    uint8_t Add(Loader loader);
    void Remove(uint8_t page);
    int Missing() const { return int(_pages.size()) - int(_room); } // places
    bool HasRoomFor(uint8_t page) const { return page < _room; }

    TextureId Texture();
    void Upload();

    // 1: every page is kept at half its size, because the window shows nothing larger.
    int SkippedLevels() const { return _skippedLevels; }
    void SetSkippedLevels(int levels);
    // Such a window is drawn by a computer's processor more often than not. Choosing among levels at every
    // pixel would cost it a sixth of its speed, and there are few pictures so small that one sees the
    // difference.
    int KeptLevels() const { return _skippedLevels > 0 ? 1 : Levels; }

    void Clear();

private:
    TextureSpec Spec() const;
    void ReadAgain();

    struct Page
    {
        Loader Load; // none: the place is free
        bool IsLoaded = false;
    };
    std::vector<Page> _pages;
    TextureId _texture = TextureId::None;
    size_t _room = 0; // pages the texture has
    int _skippedLevels = 0;
};

SharedPages& ThePages();

} // namespace engine::draw
