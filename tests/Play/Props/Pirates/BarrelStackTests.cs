using Content;
using Content.Pirates;
using static Content.Pictures.ShipDeck;

namespace Play;

public class BarrelStackTests() : PropTest(FurnishRoom)
{
    private static string? Shown => Part<SpriteRenderer>("Barrel stack/Barrels").Sprite?.Name;

    private static void FurnishRoom(Stage room)
    {
        Holder[] tops = room.AddBarrelStack(683, 642);
        tops[0].AddToy(BarrelStacks.NewBottle(BottleRed, BottleRedBroken));
        tops[3].AddToy(BarrelStacks.NewBottle(BottleGreen, BottleGreenBroken));
        tops[1].AddToy(Icons.TeddyBear, Stuff.Plush, height: 60);
    }

    [Fact]
    public void It_tumbles_and_breaks_its_bottles_and_stands_again_before_they_are_back()
    {
        Vector2 red = Toy("bottle-red").Transform.PositionXY;
        Vector2 teddy = Toy("teddy-bear").Transform.PositionXY;
        Tap("Barrel stack/Wedge");
        WaitSeconds(1.5f);
        Assert.Equal("barrels-tumbled", Shown);
        Assert.True(Toy("teddy-bear").Transform.Y < teddy.Y - 2);
        Assert.True(IsShown("bottle-red/Pieces"));
        Assert.True(IsShown("bottle-green/Pieces"));

        WaitUntil(() => !All<Draggable>().Exists(toy => toy.Name.StartsWith("bottle")));
        Assert.Equal("barrels-tumbled", Shown);
        WaitUntil(() => All<Draggable>().Count(toy => toy.Name.StartsWith("bottle")) == 2);
        Assert.Equal("barrels-whole", Shown);
        AssertNear(red, Toy("bottle-red").Transform.PositionXY, within: 0.01f);
        AssertNear(teddy, Toy("teddy-bear").Transform.PositionXY, within: 0.01f);
    }

    [Fact]
    public void Left_in_the_middle_it_stands_again()
    {
        Vector2 teddy = Toy("teddy-bear").Transform.PositionXY;
        Tap("Barrel stack/Wedge");
        WaitSeconds(1);
        Restart();
        WaitSeconds(0.2f);
        Assert.Equal("barrels-whole", Shown);
        AssertNear(teddy, Toy("teddy-bear").Transform.PositionXY, within: 0.01f);
        Assert.True(IsShown("Barrel stack/Wedge"));
    }
}
