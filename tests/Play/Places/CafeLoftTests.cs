using Content;

namespace Play;

/// <summary>
/// Tests the loft above the café. A button beside a pipe moves the view up to the loft, and another one there moves it down again.
/// </summary>
public class CafeLoftTests() : PlaceTest(Cafe.Definition)
{
    private const float PIPE_X = 2790; // pixels: the pipe that leads up to the loft

    private static Vector2 ButtonUp => Board.Point(PIPE_X + 112, 100);

    private static Vector2 ButtonDown => Board.Point(PIPE_X, -634); // in the loft, above the room

    [Theory, InlineData(false), InlineData(true)]
    public void A_button_beside_the_pipe_leads_up_to_the_loft_and_another_back_with_whoever_is_let_go_on_it(bool isWithRufus)
    {
        LookAtPipe();

        PressOrBringRufus(ButtonUp);
        Assert.Equal(Board.Point(0, -Board.HEIGHT / 2).Y, Camera.Main!.Transform.Y, precision: 2); // the middle of the loft
        Assert.Equal(isWithRufus, IsRufusSeen());

        PressOrBringRufus(ButtonDown);
        Assert.Equal(Board.Point(0, Board.HEIGHT / 2).Y, Camera.Main.Transform.Y, precision: 2); // the middle of the cafe
        Assert.True(IsRufusSeen());

        void PressOrBringRufus(Vector2 button)
        {
            if (isWithRufus) Press(Toy("Rufus")).MoveTo(button, frames: 15).Rest(frames: 4).Up();
            else FingerDown(button).Rest(frames: 20).Up(); // as slowly as a small child
            WaitSeconds(1.5f);
        }

        static bool IsRufusSeen() => ComponentExtensions.CalculateMainCameraBounds().Contains(Toy("Rufus").Transform.PositionXY);
    }

    /// <param name="side">-1 for the left side of the loft, 1 for the right one.</param>
    [Theory, InlineData(-1), InlineData(1)]
    public void In_a_wide_window_what_is_let_go_at_the_side_of_the_loft_stays_up_there(int side)
    {
        Screen.Resize(1920, 1009); // a maximized window
        LookAtPipe();
        GoUpToLoft();

        Draggable honey = All<Draggable>().Single(toy => toy.Name == "honey-pot" && IsInLoft(toy));
        Finger finger = FingerDown(honey.draggableCollider.Bounds.Center.XY());
        Vector2 besideLoft = Board.Point(PIPE_X + side * 710, -100); // a wide window shows more than the loft's own floor
        finger.MoveTo(besideLoft, frames: 20).Rest().Up();
        WaitSeconds(1.2f);
        Assert.True(IsInLoft(honey));

        static bool IsInLoft(Draggable toy) => toy.Transform.Y > Board.Units(Board.HEIGHT);
    }

    [Fact]
    public void After_a_pause_on_the_way_down_from_the_loft_the_way_down_is_shown_again()
    {
        LookAtPipe();
        GoUpToLoft();
        Tap(ButtonDown);
        WaitSeconds(0.4f); // the view is on its way down
        PauseAndResume();
        WaitSeconds(1);

        GoUpToLoft();
        Assert.Equal(1, Part<SpriteRenderer>("button-down/button-down").Color.A);
    }

    private void LookAtPipe()
    {
        Rooms.GameCameraController.MoveCamera(Board.Units(PIPE_X));
        WaitSeconds(1.5f);
    }

    private void GoUpToLoft()
    {
        Tap(ButtonUp);
        WaitSeconds(1.5f);
    }
}
