using Content;
using Content.Puzzles;
using Framework.Custom;

namespace Play;

public class GemRockTests() : PropTest(FurnishRoom)
{
    private static int Blows => Enumerable.Range(1, 5).Single(i => IsShown($"rocks-{i}")) - 1;

    private static void FurnishRoom(Stage room)
    {
        room.AddGemRocks(900, 664);
        room.AddPickAxe(400, 700);
    }

    [Fact]
    public void Blow_by_blow_they_open_and_later_close_again_also_after_a_pause()
    {
        Finger hand = Hold(Toy(CorvelleSecondRocks.PickAxeName), new Vector2(9, 2));
        for (int blows = 1; blows <= 4; blows++) WaitUntil(() => Blows == blows, maxSeconds: 2);
        WaitSeconds(3);
        Assert.Equal(4, Blows);
        hand.Up();
        WaitSeconds(1);
        Assert.Equal(0, TiltOf(PictureOf(CorvelleSecondRocks.PickAxeName)), 0.1f);

        PauseAndResume();
        WaitSeconds(0.3f);
        Tap("rocks-5");
        Assert.Contains(All<Draggable>(), thing => thing.Name.StartsWith("gem-", StringComparison.Ordinal));
        WaitSeconds(6);
        Hold(Toy(CorvelleSecondRocks.PickAxeName), new Vector2(9, 2));
        WaitUntil(() => Blows == 0, maxSeconds: 2); // whole again
    }

    [Fact]
    public void Its_axe_works_wherever_it_was_left()
    {
        Carry(Toy(CorvelleSecondRocks.PickAxeName), new Vector2(2, 1));
        LeaveAndComeBack();
        Hold(Toy(CorvelleSecondRocks.PickAxeName), new Vector2(9, 2));
        WaitUntil(() => Blows == 1, maxSeconds: 2);
    }
}
