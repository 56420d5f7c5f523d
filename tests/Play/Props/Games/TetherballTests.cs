using Content;
using Content.Games;

namespace Play;

public class TetherballTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddTetherball(683, 640);

    [Fact]
    public void It_is_pulled_aside_on_its_rope_and_swings_back()
    {
        Clickable ball = Part<Clickable>("Tetherball/Ball");
        Vector2 rest = ball.Transform.PositionXY;
        Vector2 knot = rest + Board.Offset(0, -190);

        Finger finger = Press(ball).MoveTo(rest + new Vector2(-1.8f, 0.4f)).Rest(30);
        Assert.True(ball.Transform.X < rest.X - 1);
        Assert.Equal(1.9f, Vector2.Distance(knot, ball.Transform.PositionXY), 0.1f);

        finger.Up();
        WaitUntil(() => ball.Transform.X > rest.X + 0.3f);
    }
}
