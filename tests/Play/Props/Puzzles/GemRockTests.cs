using Content;
using Content.Puzzles;
using Framework.Custom;

namespace Play;

/// <summary>
/// A pile of rocks, and a pickaxe that strikes while it is held over them. Four blows open the pile, and a child can take gems. The next
/// blow makes it whole again, but only after some seconds.
/// </summary>
public class GemRockTests() : PropTest(FurnishRoom)
{
    private const int BLOWS_TO_OPEN = 4;

    private static readonly Vector2 _overRocks = new(9, 2); // units

    private static Draggable PickAxe => Toy(CorvelleSecondRocks.PickAxeName);

    /// <summary>How many blows the pile has taken: 0 while it shows "rocks-1", and 4 when it is open and shows "rocks-5".</summary>
    private static int Blows => Enumerable.Range(1, 5).Single(i => IsShown($"rocks-{i}")) - 1;

    private static void FurnishRoom(Stage room)
    {
        room.AddGemRocks(900, 664);
        room.AddPickAxe(400, 700);
    }

    [Fact]
    public void Blow_by_blow_they_open_and_later_close_again_also_after_a_pause()
    {
        Finger hand = Hold(PickAxe, _overRocks);
        for (int blows = 1; blows <= BLOWS_TO_OPEN; blows++) WaitUntil(() => Blows == blows, maxSeconds: 2);

        // The pickaxe leaves an open pile alone, and is upright again once it is put down.
        WaitSeconds(3);
        Assert.Equal(BLOWS_TO_OPEN, Blows);
        hand.Up();
        WaitSeconds(1);
        Assert.Equal(0, TiltOf(PictureOf(CorvelleSecondRocks.PickAxeName)), 0.1f);

        PauseAndResume();
        WaitSeconds(0.3f);
        Tap("rocks-5");
        Assert.Contains(All<Draggable>(), thing => thing.Name.StartsWith("gem-", StringComparison.Ordinal));

        WaitSeconds(6); // for which the pile stays open at least
        Hold(PickAxe, _overRocks);
        WaitUntil(() => Blows == 0, maxSeconds: 2);
    }

    [Fact]
    public void Its_axe_works_wherever_it_was_left()
    {
        Carry(PickAxe, new Vector2(2, 1));
        LeaveAndComeBack();
        Hold(PickAxe, _overRocks);
        WaitUntil(() => Blows == 1, maxSeconds: 2);
    }
}
