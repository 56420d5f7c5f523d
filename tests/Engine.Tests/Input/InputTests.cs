/*
 * Drives fingers, the mouse and the back key with the helpers of GameTest and compares what Input
 * then reports, frame by frame. The helpers that act on the screen, such as FingerDownOnScreen,
 * let a frame pass themselves, so an assertion can follow at once. Calls on a Stroke or on
 * Input.Feed only queue what happens, and Input shows it from the next frame on. Touches reads
 * Input anew at each use, so the order of ticks and assertions matters.
 */
using static Engine.TouchPhase;

namespace Engine.Tests;

/// <summary>Tests what the game learns of fingers, the mouse and the back key. The positions are pixels in the window.</summary>
public class InputTests : GameTest
{
    private static readonly Vector2 Here = new(100, 50);
    private static readonly Vector2 There = new(130, 90);

    /// <summary>The fingers of this frame, in the order in which they came.</summary>
    private static (int Id, TouchPhase Phase)[] Touches =>
        [.. Input.Touches.ToArray().Select(touch => (touch.FingerId, touch.Phase))];

    [Fact]
    public void A_finger_is_reported_in_every_frame_until_it_leaves()
    {
        Finger finger = FingerDownOnScreen(Here);
        Assert.Equal([(0, Began)], Touches);

        Tick();
        Assert.Equal([(0, Stationary)], Touches);

        finger.MoveOnScreenTo(There);
        // The third value is the way since the last frame, here (30, 40), because the finger had
        // rested at Here.
        Assert.Equal(new Touch(0, There, There - Here, Moved), Input.FindTouch(0));

        finger.Cancel();
        Assert.Equal([(0, Cancelled)], Touches);
        Tick();
        Assert.Empty(Touches);
    }

    [Fact]
    public void A_new_finger_takes_the_lowest_free_id_and_the_last_place()
    {
        Finger first = FingerDownOnScreen(Here);
        FingerDownOnScreen(Here);

        first.Stroke.Lift(); // in the same frame as the next finger comes
        FingerDownOnScreen(There);
        // The lifted finger is still listed in this frame and so still holds id 0, which leaves 2
        // for the newcomer. One frame later 0 is free and is given out again, but at the end of
        // the list.
        Assert.Equal([(0, Ended), (1, Stationary), (2, Began)], Touches);

        FingerDownOnScreen(There);
        Assert.Equal([(1, Stationary), (2, Stationary), (0, Began)], Touches);
    }

    [Fact]
    public void Clicks_shorter_than_a_frame_take_two_each()
    {
        // Two clicks within one frame. The mouse has the number -1.
        Stroke click = Input.Feed.PressMouse(Here);
        click.MoveTo(There);
        click.Lift();
        Input.Feed.PressMouse(There).Lift();

        var seen = new List<(int, Vector2, TouchPhase)>();
        // Four of the five frames show one event each. The fifth must stay empty, which proves
        // that nothing is repeated or left over.
        for (int frame = 0; frame < 5; frame++)
        {
            Tick();
            foreach (Touch touch in Input.Touches) seen.Add((touch.FingerId, touch.Position, touch.Phase));
            Assert.True(Input.Touches.Length <= 1);
        }
        Assert.Equal([(-1, Here, Began), (-1, There, Ended), (-1, There, Began), (-1, There, Ended)], seen);
    }

    [Fact]
    public void A_finger_under_way_goes_to_its_end_before_it_leaves()
    {
        Finger finger = FingerDownOnScreen(Here).MoveOnScreenTo(Here + Vector2.One);
        finger.Stroke.MoveTo(There); // in the same frame as the finger leaves
        finger.Up();
        // Up would end the finger in this frame, but the queued move comes first. The end is put
        // off to the next frame, so no position is lost.
        Assert.Equal((There, Moved), (Input.Touches[0].Position, Input.Touches[0].Phase));

        Tick();
        Assert.Equal((There, Ended), (Input.Touches[0].Position, Input.Touches[0].Phase));
    }

    [Fact]
    public void The_pointer_stays_with_the_first_finger()
    {
        static (bool, bool, bool, Vector2) Pointer() =>
            (Input.PointerWentDown, Input.IsPointerHeld, Input.PointerWentUp, Input.PointerPosition);

        Finger first = FingerDownOnScreen(Here);
        Assert.Equal((true, true, false, Here), Pointer());

        FingerDownOnScreen(There);
        Assert.Equal((false, true, false, Here), Pointer());

        // The second finger is still down, yet the pointer does not pass to it, nor does its
        // position jump to There.
        first.Up();
        Assert.Equal((false, false, true, Here), Pointer());

        Tick();
        Assert.Equal((false, false, false, Here), Pointer());
    }

    [Fact]
    public void The_back_key_is_down_for_one_frame()
    {
        PressBack();
        Assert.True(Input.BackWentDown);
        Tick();
        Assert.False(Input.BackWentDown);
    }

    [Fact]
    public void The_next_game_finds_no_finger_of_this_one()
    {
        FingerDownOnScreen(Here);
        RestartGame();
        Tick();
        Assert.Empty(Touches);
    }
}
