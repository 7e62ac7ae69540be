#pragma once

#include <cstddef>

namespace velk
{

// Keeps the positions of all walks over a list that are under way. Entries may change the list when they are
// called; the owner reports each change here, so that no walk skips an entry or visits one twice.
//
//     ListWalk walk(_walks);                          // upwards; `ListWalk walk(_walks, list.size())`
//     while (walk.Next < list.size())                 // and `list[--walk.Next]` go down
//         Call(list[walk.Next++]);
class ListWalks
{
public:
    void OnRemoved(size_t index);
    void OnInserted(size_t index, size_t count = 1);

private:
    friend class ListWalk;
    class ListWalk* _innermost = nullptr;
};

// Avoids a false warning: the address of a local walk is stored, but its destructor removes it again.
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wdangling-pointer"
class ListWalk
{
public:
    explicit ListWalk(ListWalks& walks, size_t next = 0) : Next(next), _walks(walks), _outer(walks._innermost)
    {
        walks._innermost = this;
    }
    ~ListWalk() { _walks._innermost = _outer; }
    ListWalk(const ListWalk&) = delete;
    ListWalk& operator=(const ListWalk&) = delete;

    size_t Next;

private:
    friend class ListWalks;
    ListWalks& _walks;
    ListWalk* _outer;
};
#pragma GCC diagnostic pop

inline void ListWalks::OnRemoved(size_t index)
{
    for (ListWalk* walk = _innermost; walk; walk = walk->_outer)
        if (index < walk->Next)
            --walk->Next;
}

inline void ListWalks::OnInserted(size_t index, size_t count)
{
    for (ListWalk* walk = _innermost; walk; walk = walk->_outer)
        if (index < walk->Next)
            walk->Next += count;
}

} // namespace velk
