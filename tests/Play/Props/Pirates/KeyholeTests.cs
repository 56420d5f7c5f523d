using Content;
using Content.Fairies;
using Content.Pirates;
using Content.Water;

namespace Play;

public class KeyholeTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddSeaChest(400, 640);
        room.AddFairyChest(1000, 640, left: 100, right: 1200);
        room.AddToy(Treasures.OldKey, 640, 720);
        room.AddSunkenChest(700, 600);
    }

    [Fact]
    public void A_key_that_is_let_go_on_something_shut_opens_it_and_is_not_lost()
    {
        Carry(Toy("old-key"), 700, 570);
        Assert.True(IsShown("Treasure chest/Open"));
        Press(Toy("old-key"));
    }

    [Theory, InlineData("Sea chest", "Sea chest/Open"), InlineData("Fairy chest", "Chest's fairy")]
    public void A_key_opens_a_chest_and_does_not_shut_it(string chest, string shown)
    {
        Assert.False(IsShown(shown));
        Finger finger = Hold(Toy("old-key"), Part<Socket>($"{chest}/Keyhole").zone!.zoneCollider.Bounds.Center.XY());
        WaitSeconds(2);
        Assert.True(IsShown(shown));

        Vector2 aside = new(0, 3);
        finger.MoveTo(finger.WorldPoint + aside, frames: 6).MoveTo(finger.WorldPoint - aside, frames: 6).Rest(20);
        Assert.True(IsShown(shown));
    }
}
