using Content.Water;
using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>
/// Three barrels of juice on a rack. Each has a tap, which fills the mug below. When a barrel is touched, the animal behind it looks out.
/// </summary>
public static class JuiceBarrels
{
    // Pixels. Heights count from the foot of the rack.
    private const float BARREL_SPACING = 150;
    private const float BARREL_Y = -118;
    private const float MUG_Y = -56;
    private const float MUG_OFFSET = 14; // from the middle of a barrel to the right

    private static readonly LiquidLook _inMug =
        new(Pictures.Cooking.MugLiquid, Pictures.Cooking.MugSurface, Pictures.Cooking.MugFoam, Level: 44) { RimHeight = 50 };

    public static readonly ToyKind WoodenMug = Glassware.Vessel(
        "Wooden mug cup", Stuff.Wood, LiquidItemBase.LiquidVolume.Small, MugBack, _inMug, MugFront, spout: (-24, -50));

    private static readonly Barrel[] _barrels =
    [
        new("Orange barrel", BarrelOrange, Drinks.OrangeJuice, Icons.Octopus, Sounds.Water.Bubbles),
        new("Berry barrel", BarrelBerry, Drinks.BerryJuice, Icons.MouseFace, Sounds.Animal.Mouse),
        new("Lime barrel", BarrelLime, Drinks.AppleJuice, Icons.Parrot, Sounds.PirateBay.Parrot), // both juices are green
    ];

    public static void AddJuiceBarrels(this Stage room, float x, float y)
    {
        Piece rack = room.AddFurniture("Juice barrels", x, y, shadowRadius: 250);
        rack.Put(BarrelRack).WobblesWhenPressed(Sounds.Tap.Wood);
        rack.AddShelf(left: -236, right: 236, y: MUG_Y);
        LiquidPouringMachine pouring = rack.AddPouringMachine();
        pouring.juiceTaps = new LiquidPouringMachine.JuiceTap[_barrels.Length];
        float leftBarrelX = -(_barrels.Length - 1) / 2f * BARREL_SPACING;
        for (int i = 0; i < _barrels.Length; i++) pouring.juiceTaps[i] = rack.AddBarrel(_barrels[i], leftBarrelX + i * BARREL_SPACING);
    }

    /// <summary>Adds a barrel with an animal behind it, the tap below it, and a mug below the tap.</summary>
    /// <returns>What the pouring component needs to know of the tap.</returns>
    private static LiquidPouringMachine.JuiceTap AddBarrel(this Piece rack, Barrel barrel, float x)
    {
        Piece cask = rack.AddGroup(barrel.Name, x, BARREL_Y);
        Piece lodger = cask.Put(barrel.Lodger, 0, -60).ScaledToHeight(64);
        cask.Put(barrel.Look);
        cask.TouchArea(0, -74, width: 130, height: 130)
            .Pressed().Wobbles().Sounds(Sounds.Tap.Plop).Sounds(barrel.Voice).Peeks(lodger, 0, -92);
        Holder mugPlace = rack.UnderTap(x + MUG_OFFSET, MUG_Y, width: 110);
        mugPlace.AddToy(WoodenMug);
        return rack.AddTap(barrel, x, mugPlace);
    }

    private static LiquidPouringMachine.JuiceTap AddTap(this Piece rack, Barrel barrel, float x, Holder mugPlace)
    {
        Piece tap = rack.AddGroup($"{barrel.Name} tap", x - 6, BARREL_Y - 28);
        Piece shut = tap.Put(TapClosed);
        Piece open = tap.Put(TapOpen);
        tap.TouchArea(8, -6, width: 80, height: 76).Pressed().Wobbles().Sounds(Sounds.Switch.Knob);
        ParticleSystemEntity stream = rack.AddStream(x + MUG_OFFSET, BARREL_Y - 14, fall: 56);
        LiquidPouringMachine.JuiceTap juiceTap = PouringTaps.NewTap(tap.Clickable, mugPlace, stream, barrel.Juice);

        // The tap is seen open for as long as juice runs, and not only while a finger touches it.
        Switch running = tap.AddSwitch().Opens(shut, open, DoorSounds.Lid);
        juiceTap.BeginPouring.Wire(running.State.Execute);
        juiceTap.EndPouring.Wire(running.State.Revert);
        return juiceTap;
    }

    /// <param name="Lodger">The animal that lives behind the barrel.</param>
    private sealed record Barrel(string Name, Picture Look, Color Juice, Picture Lodger, SoundAsset Voice);
}
