using Content;
using Framework.Extensions;

namespace Play;

public class DollsSeatTests() : PropTest(Bench)
{
    private static Socket Stool => Part<Socket>("Stool/Seat");

    private static void Bench(Stage room)
    {
        room.Stand("Stool", 1000, 607).Seat(0, -60).Toy(Icons.TeddyBear, Stuff.Plush, high: 76).Doll();
        room.Person(Cast.Tilly, 300, 740);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_is_brought_to_it_by_the_face_stands_beside_it_or_swaps_places_where_they_may(bool swaps)
    {
        Stool.discardOldestItem = swaps;
        Draggable tilly = Toy("Tilly");
        Vector2 face = tilly.GetComponent<CharacterController>()!.Head!.Transform.PositionXY + new Vector2(0, 0.4f);
        FingerDown(face).MoveTo(Stool.Transform.PositionXY).Rest(8).Up();
        Pass(1);
        Assert.Equal(swaps, tilly.IsChildOf(Stool));
        Assert.InRange(MathF.Abs(tilly.Transform.X - Stool.Transform.X), swaps ? 0 : 1, swaps ? 0.1f : 2);
    }
}
