using Content;

namespace Play;

public class LivingRoomTests() : GameTest(GameContent.Setup)
{
    private static float LeftEdge => Camera.Main!.ScreenToWorld(Vector2.Zero).X;

    private static float RightEdge => Camera.Main!.ScreenToWorld(Screen.Size).X;

    [Fact]
    public void The_room_follows_the_finger_and_stays_where_it_was_put()
    {
        var before = LeftEdge;
        DragOnScreen(new Vector2(600, 400), new Vector2(800, 300));
        Pass(2);
        Assert.Equal(before - 2, LeftEdge, tolerance: 0.05f);
    }

    [Fact]
    public void Flung_it_glides_as_far_as_its_end()
    {
        FingerDownOnScreen(new Vector2(900, 400)).MoveOnScreenTo(new Vector2(500, 400), frames: 2).Up();
        Assert.True(RightEdge < 29);
        Pass(2);
        Assert.Equal(30, RightEdge, tolerance: 0.001f);
    }
}
