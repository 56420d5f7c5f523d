using Content;
using Content.Games;

namespace Play;

public class BasketballHoopTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddBasketballHoop(683, 604);
        room.Toy(Icons.Basketball, Stuff.Ball, 300, 700, high: 58).Scores();
    }

    [Fact]
    public void A_ball_let_go_over_it_goes_through()
    {
        Socket ring = Part<Socket>("Hoop/Ring");

        Carry(Toy("basketball"), ring.Transform.PositionXY + new Vector2(0.5f, 0.5f));
        Pass(1);

        Assert.Equal(ring.Transform.X, Toy("basketball").Transform.X, 0.05f);
        Assert.True(Toy("basketball").Transform.Y < Part<Transform>("Hoop").Y, "It lies behind the post.");
    }
}
