using Content;
using Content.Cooking;

namespace Play;

public class CopperPotTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddHearthOvens(600, 620); // with a copper pot
        room.AddToy(Foods.Carrot, 900, 730);
        room.AddToy(Cookware.Pan, 1100, 730);
    }

    [Fact]
    public void The_frog_in_it_eats_what_is_put_into_it_and_nothing_else()
    {
        Vector2 front = Toy("Copper pot").Transform.PositionXY + new Vector2(0, 0.3f);
        Carry(Toy("Pan"), front);
        Assert.True(IsShown("Pan"));
        Carry(Toy("carrot"), front);
        Assert.False(IsShown("carrot"));
    }
}
