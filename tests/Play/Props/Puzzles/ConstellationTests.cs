using Content;
using Content.Puzzles;
using Framework.Custom;

namespace Play;

public class ConstellationTests() : PropTest(FurnishRoom)
{
    private const float SKY = -632;

    private static CorvelleSecondStarDrawerv2? Shown =>
        All<CorvelleSecondStarDrawerv2>().Find(figure => figure.GameObject.IsActiveInHierarchy);

    private static void FurnishRoom(Stage room) =>
        room.AddConstellations(room.AddGroup("Boat", 683, 400).TouchArea(0, 0, 200, 100), landingX: 683, 683, SKY);

    [Fact]
    public void Lines_of_the_figure_turn_yellow_by_dragging_and_by_tapping_and_a_tap_takes_one_away()
    {
        CorvelleSecondStarDrawerv2 figure = FlyUp();
        Clickable first = Star(0);
        Clickable second = Star(1);
        Clickable third = Star(2);
        Drag(first.Transform.PositionXY, second.Transform.PositionXY);
        Assert.True(figure.nodes[0].neighbourStars[0].hasBeenConnected);
        Assert.True(figure.nodes[1].neighbourStars[0].hasBeenConnected);

        WaitSeconds(0.3f);
        Assert.True(figure.nodes[0].line!.GetComponentBelow<SpriteRenderer>()!.Color is { R: > 0.9f, B: < 0.1f });
        Tap(second.Transform.PositionXY);
        WaitSeconds(0.5f);
        Assert.NotEqual(1, second.Transform.LocalScale.X);
        Tap(third.Transform.PositionXY);
        WaitSeconds(0.3f);
        Assert.Equal(1, second.Transform.LocalScale.X);
        Assert.True(figure.nodes[2].neighbourStars[0].hasBeenConnected);

        Drag(first.Transform.PositionXY, first.Transform.PositionXY + new Vector2(0, 0.9f)); // to nowhere
        WaitSeconds(0.3f);
        List<Clickable> lines = All<Clickable>().FindAll(line => line.Name == "Line(Clone)");
        Assert.Equal(2, lines.Count);
        Tap((first.Transform.PositionXY + second.Transform.PositionXY) / 2);
        Tick(2);
        Assert.False(figure.nodes[0].neighbourStars[0].hasBeenConnected);

        Clickable Star(int number) => figure.nodes[number].selfClickable;
    }

    [Fact]
    public void Left_by_the_button_the_back_key_or_a_pause_the_sky_lets_the_child_play_on()
    {
        FlyUp();
        DailyGiftManager gifts = ManagerRunner.Find<DailyGiftManager>()!;
        foreach (Action leave in new Action[] { PressBack, PauseAndResume, () => Tap(Part<Clickable>("Constellations/down").Transform.PositionXY) })
        {
            Assert.False(gifts.enableDailyGifts);
            leave();
            WaitSeconds(2);
            Assert.Null(Shown);
            Assert.Equal((true, false), (gifts.enableDailyGifts, Rooms.CurrentRoom!.disableSlide));
            Assert.Equal(Rooms.CurrentRoom.LowerLimit + 3.84f, Camera.Main!.Transform.Y, 0.01f);
            FlyUp();
        }
    }

    private CorvelleSecondStarDrawerv2 FlyUp()
    {
        Finger finger = FingerDown(Part<Clickable>("Boat").Transform.PositionXY);
        WaitSeconds(0.5f); // as small children do
        finger.Up();
        WaitUntil(() => Shown is not null);
        WaitSeconds(12); // it is drawn for the child first
        return Shown!;
    }
}
