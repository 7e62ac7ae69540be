#include <cstdio>

int main()
{
    std::fputs("merger: the game isn't wired up yet\n", stderr);
    return 0;
}
