#pragma once

#include <functional>
#include <map>

#include "framework/core/ListWalk.h"
#include "framework/core/sequence/ASequenceAction.h"

namespace velk
{

// Accepts actions. `track` is a path such as "pop_ups" or "pop_ups.first": its tracks are created on demand
// and run side by side. An empty path means the container's own list.
class ISequenceContainer
{
public:
    using ActionList = std::vector<Ref<ASequenceAction>>;

    virtual ~ISequenceContainer() = default;

    virtual void Append(Ref<ASequenceAction> action, const std::string& track = {}) = 0;
    virtual void Append(const ActionList& actions, const std::string& track = {}) = 0;
    // Inserts before all waiting actions, but after a playing one unless `afterPlayingAction` is false.
    virtual void Prepend(Ref<ASequenceAction> action, const std::string& track = {},
                         bool afterPlayingAction = true) = 0;
    virtual void Prepend(const ActionList& actions, const std::string& track = {},
                         bool afterPlayingAction = true) = 0;

    // The whole text is one name: nested tracks aren't searched.
    bool ContainsTrackSequence(const std::string& track) const { return GetTrackSequence(track) != nullptr; }
    virtual Ref<Sequence> GetTrackSequence(const std::string& track) const = 0;

    using ActionTest = std::function<bool(const ASequenceAction&)>;
    // The first match in list order, then in the tracks. `recursive` also looks into sequences in lists.
    virtual Ref<ASequenceAction> FindAction(const ActionTest& test, bool recursive) const = 0;
    Ref<ASequenceAction> GetSequenceAction(int id, bool recursive = true) const;
    Ref<ASequenceAction> GetSequenceAction(const std::string& stringId, bool recursive = true) const;
    Ref<ASequenceAction> GetSequenceAction(const Tracked* objectId, bool recursive = true) const;

    // Runs a callback as a step of its own, `delay` seconds after it became the head.
    void Append(Action<> callback, float delay = 0, const std::string& track = {});
    void Prepend(Action<> callback, float delay = 0, bool afterPlayingAction = true,
                 const std::string& track = {});
};

// An action made of actions: a list that runs one at a time (or all at once) and named tracks that run
// alongside it. It completes when all have ended, and starts again when something is added.
class Sequence : public ASequenceAction, public ISequenceContainer
{
public:
    static constexpr char Separator = '.';

    bool RunActionsInParallel = false;

    static Ref<Sequence> GetSequence() { return Make<Sequence>(); }
    ~Sequence() override;

    using ISequenceContainer::Append;
    using ISequenceContainer::Prepend;
    void Append(Ref<ASequenceAction> action, const std::string& track = {}) override;
    void Append(const ActionList& actions, const std::string& track = {}) override;
    void Prepend(Ref<ASequenceAction> action, const std::string& track = {},
                 bool afterPlayingAction = true) override;
    void Prepend(const ActionList& actions, const std::string& track = {},
                 bool afterPlayingAction = true) override;
    Ref<Sequence> GetTrackSequence(const std::string& track) const override;
    Ref<ASequenceAction> FindAction(const ActionTest& test, bool recursive) const override;

    const ActionList& Actions() const { return _actions; }
    bool HasActions() const { return !_actions.empty() || !_tracks.empty(); }

    bool RemoveAction(const ASequenceAction& action, bool recursive = false);
    bool RemoveTrack(const std::string& track);

    void Update(float parentDeltaTime) override;
    void Play() override;
    void Pause() override;
    void Complete(bool withCallbacks = true) override;
    void Kill(bool complete = false) override;
    // The playing action (in parallel mode all of them) and every playing track.
    void CompleteOnlyPlayingSequences();

protected:
    void OnTimeScaleChanged() override;

private:
    static std::pair<std::string, std::string> SplitTrackPath(const std::string& path);
    Sequence& GetOrMakeTrack(const std::string& name);
    void Insert(size_t index, const ActionList& actions);
    void Adopt(ASequenceAction& action);
    void SetAsNotCompleted() { _isCompleted = false; }
    void DisposeAction(ASequenceAction& action) { RemoveAction(action); }
    std::vector<Ref<Sequence>> Tracks() const;

    void UpdateSerially(float deltaTime);
    void UpdateInParallel(float deltaTime);
    void UpdateTracks(float deltaTime);

    ActionList _actions;
    ListWalks _walks;
    std::map<std::string, Ref<Sequence>> _tracks;
};

} // namespace velk
