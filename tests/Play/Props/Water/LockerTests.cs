using Content;
using Content.Water;

namespace Play;

public class LockerTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddLockers(683, 602).Inside[1].Toy(Icons.TeddyBear, Stuff.Plush, high: 60);
        room.Take(LockerBand.Fish.New(), 300, 700);
        room.Take(LockerBand.Duck.New(), 400, 700);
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
