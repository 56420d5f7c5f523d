using Content;
using Content.Water;

namespace Play;

public class LockerTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        (Holder[] inside, Moment[] rattled, _) = room.AddLockers(683, 602);
        inside[1].AddToy(Icons.TeddyBear, Stuff.Plush, height: 60);
        rattled[1].Hops(room.AddToy(LockerBand.Fish.New(), 300, 700).Look);
        room.AddToy(LockerBand.Duck.New(), 400, 700);
    }

    [Fact]
    public void A_touch_on_a_shut_one_shows_which_band_opens_it()
    {
        Press(Part<Clickable>("Locker of the fish/locker-fish-closed")).Up();
        Assert.InRange(MeasureMovement(() => PictureOf("Band of the fish").Y), 0.3f, 0.5f);
    }

    [Fact]
    public void Only_the_band_with_its_picture_opens_one_and_a_touch_shuts_it()
    {
        Carry(Toy("Band of the duck"), 683, 430);
        Assert.False(IsShown("teddy-bear"));
        Carry(Toy("Band of the fish"), 683, 430);
        Assert.True(IsShown("teddy-bear"));
        Assert.False(Toy("Band of the fish").GetComponent<SocketHandlerBase>()!.InSocket);

        Restart();
        Assert.True(IsShown("teddy-bear"));
        Tap("Locker of the fish/locker-fish-open");
        Assert.False(IsShown("teddy-bear"));
    }
}
