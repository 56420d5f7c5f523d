using Content;

namespace Play;

/// <summary>Tests a made-up place whose <c>Name</c> isn't its folder's, and which has a further view: a sky above the hill.</summary>
public class HilltopTests : PlaceTest
{
    private const float SKY_Y = -1500; // pixels: the upper edge of the sky

    private static readonly PlaceDefinition _hilltop = new Hilltop().Define();

    public HilltopTests()
    {
        StartGame(GameContent.GoingOnTo(_hilltop));
        Enter(_hilltop);
    }

    [Fact]
    public void Its_sky_is_in_reach_and_it_comes_back_by_its_name()
    {
        Assert.Equal("Hilltop", Here.Folder);
        Assert.Equal("Lq1_HilltopRoom", Rooms.CurrentRoom!.Name);
        AssertNone(new RoomAudit(Here).Faults());
        foreach (string thing in new string[] { "star", "drum", "star" }) Press(Toy(thing)).Up();

        LeaveAndComeBack();
        Assert.Equal("Lq1_HilltopRoom", Saves.LastLoadedRoom);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("star")));
    }

    private sealed class Hilltop() : Workbench(Furnish)
    {
        public override string Name => "Lq1_HilltopRoom";

        public override Rect[] FurtherViews => [Rect.FromCorners(Point(0, SKY_Y + Board.HEIGHT), Point(1366, SKY_Y))];

        private static new void Furnish(Stage hill)
        {
            hill.AddToy(Icons.Drum, Stuff.Wood, 600, 720, height: 60);
            hill.AddFurniture("Cloud", 700, SKY_Y + 400).AddShelf(-100, 100, -20).AddToy(Icons.Star, Stuff.Wood, height: 60);
        }
    }
}
