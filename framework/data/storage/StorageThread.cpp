#include "framework/data/storage/StorageThread.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/core/RunStatic.h"
#include "engine/core/Runtime.h"
#include "engine/core/Signal.h"

namespace velk
{
namespace
{

struct Job
{
    std::function<void()> Work;
    std::function<void()> Done; // holds references, so the thread only passes it on
};

class Worker
{
public:
    // All requested work is finished before a run ends.
    ~Worker()
    {
        {
            std::lock_guard lock(_mutex);
            _isStopping = true;
        }
        _changed.notify_all();
        if (_thread.joinable())
            _thread.join();
    }

    void Add(Job job)
    {
        if (Runtime::WaitsForFiles())
        {
            job.Work();
            Finish(std::move(job));
            return;
        }
        {
            std::lock_guard lock(_mutex);
            _jobs.push_back(std::move(job));
            if (!_thread.joinable())
                _thread = std::thread([this] { Loop(); });
        }
        _changed.notify_all();
    }

    void WaitForAll()
    {
        std::unique_lock lock(_mutex);
        _changed.wait(lock, [this] { return _jobs.empty(); });
    }

    void CallFinished()
    {
        std::vector<Job> finished;
        {
            std::lock_guard lock(_mutex);
            finished.swap(_finished);
        }
        for (const Job& job : finished)
        {
            try
            {
                job.Done();
            }
            catch (...)
            {
                engine::detail::LogCallbackError("Storage callback", std::current_exception());
            }
        }
    }

private:
    void Loop()
    {
        std::unique_lock lock(_mutex);
        while (true)
        {
            _changed.wait(lock, [this] { return _isStopping || !_jobs.empty(); });
            if (_jobs.empty())
                return;
            Job& job = _jobs.front(); // stays valid while others are added
            lock.unlock();
            job.Work();
            lock.lock();
            Job finished = std::move(job);
            _jobs.pop_front();
            lock.unlock();
            Finish(std::move(finished));
            _changed.notify_all();
            lock.lock();
        }
    }

    void Finish(Job job);

    std::mutex _mutex;
    std::condition_variable _changed;
    std::deque<Job> _jobs;
    std::vector<Job> _finished;
    std::thread _thread;
    bool _isStopping = false;
};

RunStatic<Worker> TheWorker;

void Worker::Finish(Job job)
{
    {
        std::lock_guard lock(_mutex);
        _finished.push_back(std::move(job));
    }
    Runtime::Post([] { TheWorker->CallFinished(); });
}

} // namespace

void StorageThread::Run(std::function<void()> work, std::function<void()> done)
{
    TheWorker->Add({std::move(work), std::move(done)});
}

void StorageThread::WaitForAll()
{
    TheWorker->WaitForAll();
}

} // namespace velk
