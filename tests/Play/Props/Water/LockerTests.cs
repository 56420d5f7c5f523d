using Content;
using Content.Water;

namespace Play;

/// <summary>
/// Tests lockers of which each has a picture. A locker opens when the wristband with the same picture is held before it, and a touch shuts
/// it.
/// </summary>
public class LockerTests() : PropTest(FurnishRoom)
{
    private const int FISH = 1; // the index of the locker with the fish, which is the middle one of the upper row

    private static void FurnishRoom(Stage room)
    {
        (Holder[] insides, Moment[] touchedShut, _) = room.AddLockers(683, 602);
        insides[FISH].AddToy(Icons.TeddyBear, Stuff.Plush, height: 60);
        Toy fishBand = room.AddToy(LockerBand.Fish.New(), 300, 700);
        touchedShut[FISH].Hops(fishBand.Look); // shows the child which band to use
        room.AddToy(LockerBand.Duck.New(), 400, 700);
    }

    [Fact]
    public void A_touch_on_a_shut_one_shows_which_band_opens_it()
    {
        Press(Part<Clickable>("Locker of the fish/locker-fish-closed")).Up();
        float height = MeasureMovement(() => PictureOf("Band of the fish").Y);
        Assert.InRange(height, 0.3f, 0.5f); // the band hops
    }

    [Fact]
    public void Only_the_band_with_its_picture_opens_one_and_a_touch_shuts_it()
    {
        HoldBeforeFishLocker("Band of the duck");
        Assert.False(IsShown("teddy-bear"));
        HoldBeforeFishLocker("Band of the fish");
        Assert.True(IsShown("teddy-bear"));
        Assert.False(Toy("Band of the fish").GetComponent<SocketHandlerBase>()!.InSocket); // the locker doesn't keep the band

        Restart();
        Assert.True(IsShown("teddy-bear"));
        Tap("Locker of the fish/locker-fish-open");
        Assert.False(IsShown("teddy-bear"));
    }

    /// <summary>Carries a band to the locker with the fish, and lets it go there.</summary>
    private void HoldBeforeFishLocker(string band) => Carry(Toy(band), 683, 430);
}
