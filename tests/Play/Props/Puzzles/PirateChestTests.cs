using Content;

namespace Play;

/// <summary>
/// A pirate's chest, which opens as soon as its key is put into the lock. From then on, taps shut and open it. Without the key, it is shut.
/// </summary>
public class PirateChestTests() : PlaceTest(ShipCabin.Definition)
{
    private static Draggable Key => Toy("key");

    private static Socket Keyhole => Part<Socket>("Pirate chest/Keyhole");

    private static bool IsOpen => IsShown("Pirate chest/Inside");

    [Fact]
    public void Its_key_opens_it_and_taps_shut_and_open_it()
    {
        RemoveEverybody();
        Tap("Pirate chest");
        Assert.False(IsOpen);

        Carry(Key, Keyhole);
        AssertLock(isOpen: true, keyPicture: "key-in-open-lock");
        Tap("Pirate chest/Touch");
        AssertLock(isOpen: false, keyPicture: "key-in-shut-lock");

        // The key is in the lock from the start of this visit.
        Restart();
        Assert.False(IsOpen);
        Tap("Pirate chest/Touch");
        Assert.True(IsOpen);
        LeaveAndComeBack();
        Assert.True(IsOpen);

        // A finger pulls a gem out of the gold, and lets it fall beside the chest.
        Vector2 beside = Here.Place.Point(3180, 700);
        Press(Part<Clickable>("Pirate chest/Inside/Gold")).MoveTo(beside, frames: 8).Up();
        WaitSeconds(1.5f);
        Assert.Contains(All<Draggable>(), thing => thing.Name.Contains("gem") && MathF.Abs(thing.Transform.X - beside.X) < 0.5f);

        // Taking the key out shuts the chest.
        Carry(Key, 2750, 730);
        AssertLock(isOpen: false, keyPicture: "key");
        Assert.False(Part<Clickable>("Pirate chest/Touch").IsEnabled);
    }

    private static void AssertLock(bool isOpen, string keyPicture)
    {
        Assert.Equal(isOpen, IsOpen);
        Assert.Equal(keyPicture, SpriteOf(PictureOf("key")));
    }
}
