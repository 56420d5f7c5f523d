using Content;
using Content.Games;

namespace Play;

public class BasketballHoopTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddBasketballHoop(683, 604);
        room.AddToy(Balls.SoccerBall, 300, 700);
    }

    [Fact]
    public void A_ball_let_go_over_it_goes_through()
    {
        Socket ring = Part<Socket>("Hoop/Ring");

        Carry(Toy("soccer-ball"), ring.Transform.PositionXY + new Vector2(0.5f, 0.5f));
        WaitSeconds(4); // it bounces

        Assert.Equal(ring.Transform.X, Toy("soccer-ball").Transform.X, 0.05f);
        Assert.True(Toy("soccer-ball").Transform.Y < Part<Transform>("Hoop").Y, "It lies behind the post.");
    }
}
