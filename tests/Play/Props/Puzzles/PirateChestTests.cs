using Content;

namespace Play;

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
        Assert.Equal((true, "key-in-open-lock"), (IsOpen, KeyLook));
        Tap("Pirate chest/Touch");
        Assert.Equal((false, "key-in-shut-lock"), (IsOpen, KeyLook));

        Restart(); // with the key in it, which was never put there in this visit
        Assert.False(IsOpen);
        Tap("Pirate chest/Touch");
        Assert.True(IsOpen);
        LeaveAndComeBack();
        Assert.True(IsOpen);

        Finger finger = Press(Part<Clickable>("Pirate chest/Inside/Gold"));
        finger.MoveTo(Here.Place.Point(3180, 700), frames: 8).Up();
        WaitSeconds(1.5f);
        Assert.Contains(All<Draggable>(), thing => thing.Name.Contains("gem") && MathF.Abs(thing.Transform.X - 31.8f) < 0.5f);

        Carry(Key, 2750, 730);
        Assert.Equal((false, "key"), (IsOpen, KeyLook));
        Assert.False(Part<Clickable>("Pirate chest/Touch").IsEnabled);
    }

    private static string KeyLook => SpriteOf(PictureOf("key"));
}
