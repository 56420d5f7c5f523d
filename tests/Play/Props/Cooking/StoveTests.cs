using Content;
using Content.Cooking;

namespace Play;

public class StoveTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddStove(683, 620);
        Cookware.NewPan().On(room, 200, 720);
    }

    [Fact]
    public void A_pan_tilts_only_while_it_is_held_over_the_flames()
    {
        Transform picture = PictureOf("Pan");

        Finger finger = Hold(Toy("Pan"), Board.Point(727, 398)).Rest(30);
        Assert.Equal(12, TiltOf(picture), 0.5f);

        finger.MoveTo(Board.Point(1000, 720)).Rest(8).Up();
        Pass(1);
        Assert.Equal(0, TiltOf(picture), 0.5f);
    }
}
