using Content;
using Content.Household;

namespace Play;

public class CuckooClockTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddCuckooClock(683, 100);

    [Fact]
    public void The_cuckoo_comes_a_while_after_it_was_wound_and_only_once()
    {
        Tap("Cuckoo clock");
        List<bool> seen = [IsShown("cuckoo-bird")];
        for (int look = 0; look < 20; look++)
        {
            WaitSeconds(0.4f);
            if (IsShown("cuckoo-bird") != seen[^1]) seen.Add(!seen[^1]);
        }
        Assert.Equal([false, true, false], seen);
    }
}
