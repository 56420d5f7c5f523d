using Content;
using Content.Toys;

namespace Play;

public class BackpackTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        Backpacks.New().On(room, 300, 734);
        room.Toy(Icons.TeddyBear, Stuff.Plush, 600, 734, high: 76);
    }

    [Fact]
    public void What_is_put_in_comes_along()
    {
        Carry(Toy("teddy-bear"), Part<Socket>("Backpack/Picture/Open/Inside"));
        Carry(Toy("Backpack"), 900, 734);

        Assert.Equal(Toy("Backpack").Transform.X, Toy("teddy-bear").Transform.X, 0.5f);
    }
}
