using Content;
using Content.Fairies;

namespace Play;

public class KnittingSpiderTests() : PropTest(FurnishRoom)
{
    private static LineRenderer Yarn => Part<LineRenderer>("Spider's wool");

    private static void FurnishRoom(Stage room)
    {
        room.AddKnittingSpider(300, 200, room.AddGroup("Shelf", 900, 260).AddShelf(-100, 100, 0), (500, 150), (700, 150));
        room.AddMillipede(500, 735);
    }

    [Fact]
    public void Three_touches_knit_a_sock_for_which_a_millipede_dances()
    {
        for (int row = 0; row < 3; row++)
        {
            Assert.DoesNotContain(All<Draggable>(), thing => thing.Name.StartsWith("sock"));
            Tap("Knitting spider");
            WaitSeconds(1.5f);
        }
        WaitSeconds(1);
        Draggable sock = All<Draggable>().Single(thing => thing.Name.StartsWith("sock"));
        Carry(sock, Part<Socket>("Bare feet/Foot"));
        Assert.Equal("Foot", sock.Transform.Parent!.Name);
        LeaveAndComeBack();
        Assert.Equal("Foot", All<Draggable>().Single(thing => thing.Name.StartsWith("sock")).Transform.Parent!.Name);
    }

    [Fact]
    public void Her_wool_runs_to_its_ball_wherever_that_is()
    {
        foreach (Action later in new Action[] { () => { }, LeaveAndComeBack, Restart })
        {
            Carry(Toy("wool-blue"), 1100, 700);
            later();
            Tick(2);
            Assert.Single(All<LineRenderer>());
            Assert.Equal(4, Yarn.PointCount);
            AssertNear(Toy("wool-blue").Transform.PositionXY, Yarn.GetPoint(3).XY(), within: 0.4f);
            Carry(Toy("wool-blue"), 800, 300);
        }
    }
}
