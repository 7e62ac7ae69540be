#include "engine/ui/VideoPlayer.h"

#include "engine/core/Assets.h"
#include "engine/core/Time.h"
#include "engine/services/LocalAnswers.h"

namespace engine
{

void VideoPlayer::Describe(TypeBuilder<VideoPlayer>& type)
{
    type.Base<Image>()
        .Implements<IVideoPlayer>()
        .Property("address", &VideoPlayer::Address, &VideoPlayer::SetAddress)
        .Field("onError", &VideoPlayer::_onError);
}

void VideoPlayer::SetAddress(std::string address)
{
    if (address == _address)
        return;
    _address = std::move(address);
    _stage = Stage::Idle;
    _isPlaying = false;
    _time = 0;
    ++_request;
}

void VideoPlayer::Prepare()
{
    if (_stage != Stage::Idle)
        return;
    _stage = Stage::Preparing;
    AnswerLater("video", [self = Ref<VideoPlayer>(this), request = ++_request](bool ok) {
        if (self)
            self->OnAnswer(request, ok);
    });
}

void VideoPlayer::OnAnswer(int request, bool ok)
{
    if (request != _request)
        return;
    if (!ok || _address.empty())
    {
        _stage = Stage::Idle;
        _isPlaying = false;
        _onError.Dispatch("can't play \"" + _address + "\"");
        return;
    }
    _stage = Stage::Prepared;
    _pictures.clear();
    for (const Json& name : LocalSettings::Of("video")["pictures"][_address].Items())
        _pictures.push_back(Assets::Require<Sprite>(name.Or(std::string())));
    if (!_pictures.empty())
        SetSprite(_pictures.front()); // code that waits for the video shows it in this frame
}

void VideoPlayer::Play()
{
    _isPlaying = true;
    Prepare();
}

void VideoPlayer::OnFrame()
{
    if (!IsPlaying() || _pictures.empty())
        return;
    SetSprite(_pictures[size_t(_time * PicturesPerSecond) % _pictures.size()]);
    _time += Time::UnscaledDeltaTime();
}

} // namespace engine
