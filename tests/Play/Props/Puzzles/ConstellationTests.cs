using Content;
using Content.Puzzles;
using Framework.Custom;

namespace Play;

/// <summary>
/// Constellations above the room. A touch on a boat moves the view up to them, and shows one of them as an animal. The child draws its
/// lines from star to star, by dragging or by tapping two stars. A button leads down again.
/// </summary>
public class ConstellationTests() : PropTest(FurnishRoom)
{
    private const float MIDDLE_X = 683; // pixels: the middle of the room
    private const float SKY_Y = -632; // pixels: the middle of the constellations, above the upper edge of the room

    private static CorvelleSecondStarDrawerv2? Shown =>
        All<CorvelleSecondStarDrawerv2>().Find(figure => figure.GameObject.IsActiveInHierarchy);

    private static void FurnishRoom(Stage room)
    {
        Piece boat = room.AddGroup("Boat", MIDDLE_X, 400).TouchArea(0, 0, width: 200, height: 100);
        room.AddConstellations(boat, landingX: MIDDLE_X, MIDDLE_X, SKY_Y);
    }

    [Fact]
    public void Lines_of_the_figure_turn_yellow_by_dragging_and_by_tapping_and_a_tap_takes_one_away()
    {
        CorvelleSecondStarDrawerv2 figure = FlyUp();
        Vector2 first = PositionOf(0);
        Vector2 second = PositionOf(1);
        Transform secondStar = figure.nodes[1].selfClickable.Transform;

        // Dragging. Each of the two stars notes the line.
        Drag(first, second);
        Assert.True(IsConnected(0, to: 1));
        Assert.True(IsConnected(1, to: 0));
        WaitSeconds(0.3f);
        Color line = figure.nodes[0].line!.GetComponentBelow<SpriteRenderer>()!.Color;
        Assert.True(line is { R: > 0.9f, B: < 0.1f }, "The line is not yellow.");

        // Tapping. The star that was tapped first changes its size until the line is drawn.
        Tap(second);
        WaitSeconds(0.5f);
        Assert.NotEqual(1, secondStar.LocalScale.X);
        Tap(PositionOf(2));
        WaitSeconds(0.3f);
        Assert.Equal(1, secondStar.LocalScale.X);
        Assert.True(IsConnected(2, to: 1));

        // A line that ends at no star vanishes.
        Drag(first, first + new Vector2(0, 0.9f));
        WaitSeconds(0.3f);
        List<Clickable> lines = All<Clickable>().FindAll(drawn => drawn.Name == "Line(Clone)");
        Assert.Equal(2, lines.Count);

        // A tap on the middle of a line takes it away.
        Tap((first + second) / 2);
        Tick(2);
        Assert.False(IsConnected(0, to: 1));

        Vector2 PositionOf(int star) => figure.nodes[star].selfClickable.Transform.PositionXY;

        bool IsConnected(int star, int to) =>
            figure.nodes[star].neighbourStars.Single(link => link.neighbourStar == figure.nodes[to].selfClickable).hasBeenConnected;
    }

    [Fact]
    public void Left_by_the_button_the_back_key_or_a_pause_the_sky_lets_the_child_play_on()
    {
        FlyUp();
        DailyGiftManager gifts = ManagerRunner.Find<DailyGiftManager>()!;
        Action[] waysDown = [PressBack, PauseAndResume, () => Tap(Part<Clickable>("Constellations/down").Transform.PositionXY)];
        foreach (Action comeDown in waysDown)
        {
            Assert.False(gifts.enableDailyGifts); // no gift appears while the child is in the sky

            comeDown();
            WaitSeconds(2);

            Room room = Rooms.CurrentRoom!;
            Assert.Null(Shown);
            Assert.True(gifts.enableDailyGifts);
            Assert.False(room.disableSlide);
            float halfViewHeight = Board.Units(Board.HEIGHT / 2);
            Assert.Equal(room.LowerLimit + halfViewHeight, Camera.Main!.Transform.Y, 0.01f);
            FlyUp();
        }
    }

    /// <summary>Touches the boat, and waits until the child can draw.</summary>
    private CorvelleSecondStarDrawerv2 FlyUp()
    {
        Finger finger = FingerDown(Part<Clickable>("Boat").Transform.PositionXY);
        WaitSeconds(0.5f); // small children keep their finger down for so long
        finger.Up();
        WaitUntil(() => Shown is not null);
        WaitSeconds(12); // first, the figure is drawn for the child
        return Shown!;
    }
}
