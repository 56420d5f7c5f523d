using Content;
using Content.Animals;
using Framework.Custom;

namespace Play;

public class InsectTests() : PropTest(FurnishRoom)
{
    private static IEnumerable<Q20Insect> FlyingInsects => All<Q20Insect>();

    private static void FurnishRoom(Stage room)
    {
        room.AddInsects(300, 700, jar: (1100, 720), (500, 400), (800, 300), (900, 500));
        room.AddYellowButterfly((200, 200), (400, 120), (600, 200));
    }

    [Fact]
    public void One_of_each_kind_flies_out_of_the_log_and_another_comes_once_one_is_caught()
    {
        for (int taps = 0; taps < 5; taps++)
        {
            Tap("Insect log");
            WaitSeconds(1);
        }
        Assert.Equal(3, FlyingInsects.Count()); // there are three kinds
        LeaveAndComeBack();
        Assert.Equal(3, FlyingInsects.Count());
        float startX = FlyingInsects.First().Transform.X;
        WaitUntil(() => FlyingInsects.First().Transform.X != startX);

        Q20Insect caught = FlyingInsects.Last(); // the last is drawn in front of the others
        Tap(caught.GetComponent<Clickable>()!);
        WaitSeconds(1);
        Assert.Equal(2, FlyingInsects.Count());
        Assert.Equal(1, Part<Socket>("Insect jar/Inside").Count);
        Carry(Part<Socket>("Insect jar/Inside").Elements[0].GetComponent<Draggable>()!, 700, 720);
        LeaveAndComeBack();
        Tap("Insect log");
        WaitSeconds(1);
        Assert.Equal(3, FlyingInsects.Count());
        Assert.Equal(0, Part<Socket>("Insect jar/Inside").Count);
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
        WaitSeconds(15);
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
