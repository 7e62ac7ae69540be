#pragma once

#include "engine/services/IVideoPlayer.h"
#include "engine/ui/Image.h"

namespace engine
{

// Stands in for a phone's video decoder: it shows the game's own pictures one after the other.
// `services.json` sets which ones belong to an address, how long preparing takes and whether it fails:
//
//     "video": { "delay": 0.5, "failNext": 1, "pictures": { "https://example.com/a.mp4": ["coin", "gem"] } }
//
// A video without pictures shows the image's own.
class VideoPlayer : public Image, public IVideoPlayer
{
public:
    static void Describe(TypeBuilder<VideoPlayer>& type);

    static constexpr float PicturesPerSecond = 8.f;

    const std::string& Address() const override { return _address; }
    void SetAddress(std::string address) override;
    void Prepare() override;
    bool IsPrepared() const override { return _stage == Stage::Prepared; }
    void Play() override;
    void Pause() override { _isPlaying = false; }
    bool IsPlaying() const override { return _isPlaying && IsPrepared(); }
    Signal<std::string>& OnError() override { return _onError; }

    void OnFrame() override;

private:
    enum class Stage
    {
        Idle,
        Preparing,
        Prepared
    };
    void OnAnswer(int request, bool ok);

    std::string _address;
    Stage _stage = Stage::Idle;
    int _request = 0; // answers to earlier ones are ignored
    bool _isPlaying = false;
    double _time = 0;
    std::vector<Ref<Sprite>> _pictures;
    Signal<std::string> _onError;
};

} // namespace engine
