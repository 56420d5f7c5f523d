using Content;
using Framework.Custom;

namespace Play;

public class PeriscopeTests() : PlaceTest(PuzzleIsland.Definition)
{
    private static readonly (float, float) _island = (0, PuzzleIsland.Definition.Value.RightLimit);

    private static Room Room => Rooms.CurrentRoom!;

    private static CorvelleSecondCanvasManagerMG Sheet => Scenes.FindComponent<CorvelleSecondCanvasManagerMG>()!;

    private static Transform View => Part<CorvelleSecondPeriscope>("Dream/View").Transform;

    private static bool IsInTheDream => Room.LeftLimit > 100;

    [Fact]
    public void Its_view_is_dragged_about_and_what_is_touched_in_it_waits_on_the_island()
    {
        PeopleStrip.Show(0, force: true);
        WaitSeconds(1);
        LookInto();
        Assert.Equal(3.84f, Camera.Main!.Transform.Y, 0.01f);
        Assert.True(Room.disableSlide && Sheet.exitButton.GameObject.IsActiveInHierarchy);
        Transform whale = Part<Transform>("Dream/find-whale");
        for (int pull = 0; pull < 12 && Vector2.Distance(View.PositionXY, whale.PositionXY) > 1.5f; pull++)
        {
            Vector2 middle = View.PositionXY;
            FingerDown(middle).MoveTo(middle + (whale.PositionXY - middle) / 2, frames: 6).Rest(20).Up();
            WaitSeconds(0.3f);
        }
        FingerDown(whale.PositionXY + new Vector2(0, 0.5f)).Up();
        WaitSeconds(0.5f);

        float left = View.X;
        FingerDown(View.PositionXY).MoveTo(View.PositionXY + new Vector2(-4, 0), frames: 6).Rest(60).Up();
        Assert.True(View.X <= left && View.X >= Room.LeftLimit + 2.66f);

        TapOnScreen(Sheet.exitButton.Transform.PositionXY);
        WaitSeconds(2);
        AssertBack();
        Assert.Equal((true, false), (Toy("find-whale").GameObject.IsActiveInHierarchy, Toy("find-teapot").GameObject.IsActiveInHierarchy));
        LeaveAndComeBack();
        Assert.True(Toy("find-whale").GameObject.IsActiveInHierarchy);
    }

    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(1, false)]
    [InlineData(3, false)]
    [InlineData(0.3f, true)]
    [InlineData(1, true)]
    public void Pauses_on_the_way_in_or_out_leave_a_periscope_that_leads_out_again(float after, bool isOnTheWayOut)
    {
        if (isOnTheWayOut)
        {
            LookInto();
            PressBack();
        }
        else
        {
            Press(Part<Clickable>("Periscope")).Up();
        }
        WaitSeconds(after);
        for (int pause = 0; pause < 2; pause++) PauseAndResume();
        WaitSeconds(2);
        if (IsInTheDream) PressBack();
        WaitSeconds(2);
        AssertBack();

        LookInto();
        Assert.True(Sheet.exitButton.GameObject.IsActiveInHierarchy);
        GoTo(MainMenu.Definition);
        Enter(PuzzleIsland.Definition);
        AssertBack();
    }

    [Fact]
    public void In_an_upright_window_its_view_is_in_the_middle_too()
    {
        Screen.Resize(700, 1000);
        LookInto();
        Assert.Equal(View.X, Camera.Main!.Transform.X, 0.1f);
    }

    private static void AssertBack()
    {
        Assert.Equal(_island, (Room.LeftLimit, Room.RightLimit));
        Assert.Equal((false, false, false), (Room.disableSlide, Sheet.isRoomChanged, Sheet.exitButton.GameObject.IsActiveInHierarchy));
        Assert.True(Camera.Main!.Transform.X < 45);
        Assert.True(ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts);
    }

    private void LookInto()
    {
        Press(Part<Clickable>("Periscope")).Up();
        WaitSeconds(2);
        Assert.True(IsInTheDream);
        Assert.False(ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts);
    }
}
