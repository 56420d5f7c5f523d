using Content;
using Content.Pirates;
using static Content.Pictures.ShipDeck;

namespace Play;

/// <summary>
/// Tests the stack of barrels. When its wedge is pulled out, the stack tumbles, and everything on it falls down. Some seconds later, the
/// stack is whole again.
/// </summary>
public class BarrelStackTests() : PropTest(FurnishRoom)
{
    private const string WEDGE = "Barrel stack/Wedge";

    private static string? ShownPicture => Part<SpriteRenderer>("Barrel stack/Barrels").Sprite?.Name;

    private static Vector2 TeddyPosition => Toy("teddy-bear").Transform.PositionXY;

    private static int BottleCount => All<Draggable>().Count(toy => toy.Name.StartsWith("bottle"));

    private static void FurnishRoom(Stage room)
    {
        // One thing on each tier.
        Holder[] tops = room.AddBarrelStack(683, 642);
        tops[0].AddToy(BarrelStacks.NewBottle(BottleRed, BottleRedBroken));
        tops[3].AddToy(BarrelStacks.NewBottle(BottleGreen, BottleGreenBroken));
        tops[1].AddToy(Icons.TeddyBear, Stuff.Plush, height: 60);
    }

    [Fact]
    public void It_tumbles_and_breaks_its_bottles_and_stands_again_before_they_are_back()
    {
        Vector2 redBottle = Toy("bottle-red").Transform.PositionXY;
        Vector2 teddy = TeddyPosition;
        Tap(WEDGE);
        WaitSeconds(1.5f);
        Assert.Equal("barrels-tumbled", ShownPicture);
        Assert.True(TeddyPosition.Y < teddy.Y - 2); // it has fallen by two units or more
        Assert.True(IsShown("bottle-red/Pieces"));
        Assert.True(IsShown("bottle-green/Pieces"));

        // First the broken bottles vanish, then the stack rises, and then there are new bottles on it.
        WaitUntil(() => BottleCount == 0);
        Assert.Equal("barrels-tumbled", ShownPicture);
        WaitUntil(() => BottleCount == 2);
        Assert.Equal("barrels-whole", ShownPicture);
        AssertNear(redBottle, Toy("bottle-red").Transform.PositionXY, within: 0.01f);
        AssertNear(teddy, TeddyPosition, within: 0.01f);
    }

    [Fact]
    public void Left_in_the_middle_it_stands_again()
    {
        Vector2 teddy = TeddyPosition;
        Tap(WEDGE);
        WaitSeconds(1); // the stack is tumbling
        Restart();
        WaitSeconds(0.2f);
        Assert.Equal("barrels-whole", ShownPicture);
        AssertNear(teddy, TeddyPosition, within: 0.01f);
        Assert.True(IsShown(WEDGE));
    }
}
