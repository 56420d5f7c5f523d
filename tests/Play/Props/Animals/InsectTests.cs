using Content;
using Content.Animals;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests of a log in which insects live. Each tap on the log lets one fly out, up to one of each kind. A tap on an insect catches it, and
/// it is in a jar.
/// </summary>
public class InsectTests() : PropTest(FurnishRoom)
{
    private const int KIND_COUNT = 3;

    /// <summary>The insects that have left the log. One that is caught turns into a toy, and isn't among them any more.</summary>
    private static IEnumerable<Q20Insect> FlyingInsects => All<Q20Insect>();

    private static Socket Jar => Part<Socket>("Insect jar/Inside");

    private static void FurnishRoom(Stage room)
    {
        (float X, float Y)[] insectGoals = [(500, 400), (800, 300), (900, 500)];
        room.AddInsects(300, 700, jar: (1100, 720), insectGoals);
        room.AddYellowButterfly((200, 200), (400, 120), (600, 200));
    }

    [Fact]
    public void One_of_each_kind_flies_out_of_the_log_and_another_comes_once_one_is_caught()
    {
        for (int taps = 0; taps < KIND_COUNT + 2; taps++)
        {
            Tap("Insect log");
            WaitSeconds(1);
        }
        Assert.Equal(KIND_COUNT, FlyingInsects.Count());

        // After a return, the insects still fly.
        LeaveAndComeBack();
        Assert.Equal(KIND_COUNT, FlyingInsects.Count());
        float startX = FlyingInsects.First().Transform.X;
        WaitUntil(() => FlyingInsects.First().Transform.X != startX);

        // One is caught.
        Q20Insect caught = FlyingInsects.Last(); // the last is drawn in front of the others
        Tap(caught.GetComponent<Clickable>()!);
        WaitSeconds(1);
        Assert.Equal(KIND_COUNT - 1, FlyingInsects.Count());
        Assert.Equal(1, Jar.Count);

        // The log lets another of its kind out. The caught one, which the child has taken out of the jar, doesn't go back there.
        Carry(Jar.Elements[0].GetComponent<Draggable>()!, 700, 720);
        LeaveAndComeBack();
        Tap("Insect log");
        WaitSeconds(1);
        Assert.Equal(KIND_COUNT, FlyingInsects.Count());
        Assert.Equal(0, Jar.Count);
    }

    [Fact]
    public void A_pop_tells_that_one_is_caught()
    {
        Tap("Insect log");
        Press(Assert.Single(FlyingInsects).GetComponent<Clickable>()!);
        Assert.Equal(1, CountPlaying(Sounds.Tap.Pop));
    }

    [Fact]
    public void One_with_a_single_place_to_fly_to_stays_there()
    {
        Q20InsectSpawner home = Part<Q20InsectSpawner>("Insect log");
        home.targetDestinations = [home.firstDestination!];
        Tap("Insect log");
        WaitSeconds(15); // longer than an insect ever rests
        AssertNear(home.firstDestination!.PositionXY, Assert.Single(FlyingInsects).Transform.PositionXY, within: 0.01f);
    }

    [Fact]
    public void A_butterfly_goes_round_its_corners()
    {
        Transform butterfly = Part<Transform>("Butterfly");
        foreach ((float x, float y) in new[] { (400, 120), (600, 200), (200, 200) })
            WaitUntil(() => Vector2.Distance(butterfly.PositionXY, Board.Point(x, y)) < 0.1f);
    }
}
