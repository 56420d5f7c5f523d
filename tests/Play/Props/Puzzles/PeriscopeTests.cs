using Content;
using Framework.Custom;

namespace Play;

/// <summary>
/// A periscope on the puzzle island, which looks into a dream. The dream is an area far beyond the right end of the island. There, the
/// child drags a round view about. Whatever the child touches in the view is a toy on the island from then on. A button on the screen and
/// the back key lead back.
/// </summary>
public class PeriscopeTests() : PlaceTest(PuzzleIsland.Definition)
{
    private const string WHALE = "find-whale"; // names both the whale in the dream and its toy on the island
    private const float ISLAND_END = 45; // units: the x of the right end of the island
    private const float LEAST_DREAM_X = 100; // units: the dream lies further to the right than this
    private const float VIEW_RADIUS = 2.66f; // units

    private static Room Room => Rooms.CurrentRoom!;

    /// <summary>The sheet over the screen, with the button that leads back.</summary>
    private static CorvelleSecondCanvasManagerMG Sheet => Scenes.FindComponent<CorvelleSecondCanvasManagerMG>()!;

    private static bool IsExitShown => Sheet.exitButton.GameObject.IsActiveInHierarchy;

    private static Transform View => Part<CorvelleSecondPeriscope>("Dream/View").Transform;

    /// <summary>Whether the child looks into the dream. The room is then limited to that area.</summary>
    private static bool IsInTheDream => Room.LeftLimit > LEAST_DREAM_X;

    [Fact]
    public void Its_view_is_dragged_about_and_what_is_touched_in_it_waits_on_the_island()
    {
        PeopleStrip.Show(0, force: true); // the strip of people is open when the child looks into the periscope
        WaitSeconds(1);
        LookInto();
        Assert.Equal(Board.Units(Board.HEIGHT / 2), Camera.Main!.Transform.Y, 0.01f);
        Assert.True(Room.disableSlide);
        Assert.True(IsExitShown);

        Transform whale = Part<Transform>($"Dream/{WHALE}");
        DragViewTo(whale);
        FingerDown(whale.PositionXY + new Vector2(0, 0.5f)).Up();
        WaitSeconds(0.5f);

        // The view stops at the left end of the dream.
        float x = View.X;
        FingerDown(View.PositionXY).MoveTo(View.PositionXY + new Vector2(-4, 0), frames: 6).Rest(60).Up();
        Assert.True(View.X <= x);
        Assert.True(View.X >= Room.LeftLimit + VIEW_RADIUS);

        TapOnScreen(Sheet.exitButton.Transform.PositionXY);
        WaitSeconds(2);
        AssertIsBackOnIsland();

        // Only what was touched is there as a toy.
        Assert.True(Toy(WHALE).GameObject.IsActiveInHierarchy);
        Assert.False(Toy("find-teapot").GameObject.IsActiveInHierarchy);
        LeaveAndComeBack();
        Assert.True(Toy(WHALE).GameObject.IsActiveInHierarchy);
    }

    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(1, false)]
    [InlineData(3, false)]
    [InlineData(0.3f, true)]
    [InlineData(1, true)]
    public void Pauses_on_the_way_in_or_out_leave_a_periscope_that_leads_out_again(float secondsBeforePause, bool isOnTheWayOut)
    {
        if (isOnTheWayOut)
        {
            LookInto();
            PressBack();
        }
        else
        {
            TouchPeriscope();
        }
        WaitSeconds(secondsBeforePause);
        for (int pause = 0; pause < 2; pause++) PauseAndResume();
        WaitSeconds(2);
        if (IsInTheDream) PressBack();
        WaitSeconds(2);
        AssertIsBackOnIsland();

        // The periscope still works, also if the child leaves the place from within the dream.
        LookInto();
        Assert.True(IsExitShown);
        GoTo(MainMenu.Definition);
        Enter(PuzzleIsland.Definition);
        AssertIsBackOnIsland();
    }

    [Fact]
    public void In_an_upright_window_its_view_is_in_the_middle_too()
    {
        Screen.Resize(700, 1000);
        LookInto();
        Assert.Equal(View.X, Camera.Main!.Transform.X, 0.1f);
    }

    private static void AssertIsBackOnIsland()
    {
        Assert.Equal(0, Room.LeftLimit);
        Assert.Equal(PuzzleIsland.Definition.Value.RightLimit, Room.RightLimit);
        Assert.False(Room.disableSlide);
        Assert.False(Sheet.isRoomChanged);
        Assert.False(IsExitShown);
        Assert.True(Camera.Main!.Transform.X < ISLAND_END);
        Assert.True(ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts);
    }

    private void TouchPeriscope() => Press(Part<Clickable>("Periscope")).Up();

    /// <summary>Touches the periscope, and waits until the dream is seen. No daily gift may appear there.</summary>
    private void LookInto()
    {
        TouchPeriscope();
        WaitSeconds(2);
        Assert.True(IsInTheDream);
        Assert.False(ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts);
    }

    /// <summary>Drags the view towards something in the dream, half of the remaining way at a time, until it can be seen.</summary>
    private void DragViewTo(Transform target)
    {
        const int MOST_DRAGS = 12;
        const float NEAR_ENOUGH = 1.5f; // units

        for (int drag = 0; drag < MOST_DRAGS && Vector2.Distance(View.PositionXY, target.PositionXY) > NEAR_ENOUGH; drag++)
        {
            Vector2 middle = View.PositionXY;
            Vector2 halfWay = middle + (target.PositionXY - middle) / 2;
            FingerDown(middle).MoveTo(halfWay, frames: 6).Rest(20).Up();
            WaitSeconds(0.3f);
        }
    }
}
