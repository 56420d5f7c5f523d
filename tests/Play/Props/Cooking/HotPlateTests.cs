using Content;
using Content.Cooking;

namespace Play;

public class HotPlateTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.Stand("Worktop", 683, 640).AddHotPlate(0, -100);
        Cookware.NewPan().On(room, 200, 720);
        room.Food(Icons.RedApple, 400, 720, high: 40);
    }

    [Fact]
    public void It_reddens_each_thing_in_turn_and_none_for_good()
    {
        (Draggable pan, Draggable apple, Socket ring) = (Toy("Pan"), Toy("red-apple"), Part<Socket>("Hot plate/Spot"));

        Carry(pan, ring);
        Assert.Equal((true, false), (IsRed(pan), IsRed(apple)));

        Carry(pan, 1000, 720);
        Carry(apple, ring);
        Assert.Equal((false, true), (IsRed(pan), IsRed(apple)));

        Restart();
        Carry(Toy("red-apple"), 1200, 720);
        Assert.False(IsRed(Toy("red-apple")));

        static bool IsRed(Draggable toy) => toy.GetComponentBelow<SpriteRenderer>()!.GetUnlitColor().G < 0.9f;
    }
}
