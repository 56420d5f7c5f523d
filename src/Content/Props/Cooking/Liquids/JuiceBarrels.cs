using Content.Water;
using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>
/// Three barrels of juice on a rack. A touch on a tap fills the mug below, and a knock on a barrel brings out who lives behind it.
/// </summary>
public static class JuiceBarrels
{
    private const float APART = 150; // pixels
    private const float BOARD = -118; // pixels
    private const float MUGS = -56; // pixels
    private const float MUG = 14; // right of its barrel's middle

    private static readonly LiquidLook _inMug =
        new(Pictures.Cooking.MugLiquid, Pictures.Cooking.MugSurface, Pictures.Cooking.MugFoam, 44) { Rim = 50 };

    public static readonly ToyKind WoodenMug = Glassware.Vessel(
        "Wooden mug cup", Stuff.Wood, LiquidItemBase.LiquidVolume.Small, MugBack, _inMug, MugFront, (-24, -50));

    private static readonly Barrel[] _barrels =
    [
        new("Orange barrel", BarrelOrange, Drinks.OrangeJuice, Icons.Octopus, Sounds.Water.Bubbles),
        new("Berry barrel", BarrelBerry, Drinks.BerryJuice, Icons.MouseFace, Sounds.Animal.Mouse),
        new("Lime barrel", BarrelLime, Drinks.AppleJuice, Icons.Parrot, Sounds.Animal.Gull),
    ];

    public static void AddJuiceBarrels(this Stage room, float x, float y)
    {
        Piece rack = room.Stand("Juice barrels", x, y, shadow: 250);
        rack.Put(BarrelRack).Answers(Sounds.Tap.Wood);
        rack.Shelf(-236, 236, MUGS);
        LiquidPouringMachine works = rack.Add<LiquidPouringMachine>();
        works.fillingSpeed = 0.1f;
        works.workDuration = 3;
        works.juiceTaps = [.. _barrels.Select((barrel, i) => rack.AddBarrel(barrel, APART * (i - 1)))];
    }

    private static LiquidPouringMachine.JuiceTap AddBarrel(this Piece rack, Barrel barrel, float x)
    {
        Piece cask = rack.Thing(barrel.Name, x, BOARD);
        Piece lodger = cask.Put(barrel.Lodger, 0, -60).High(64);
        cask.Put(barrel.Look);
        cask.TouchArea(0, -74, 130, 130).Pressed().Wobbles().Sounds(Sounds.Tap.Plop).Sounds(barrel.Voice).Peeks(lodger, 0, -92);
        Holder place = rack.UnderTap(x + MUG, MUGS, width: 110);
        place.Toy(WoodenMug);

        Piece tap = rack.Thing($"{barrel.Name} tap", x - 6, BOARD - 28);
        Piece shut = tap.Put(TapClosed);
        Piece open = tap.Put(TapOpen);
        tap.TouchArea(8, -6, 80, 76).Pressed().Wobbles().Sounds(Sounds.Switch.Knob);
        var pours = new LiquidPouringMachine.JuiceTap
        {
            clickable = tap.Clickable,
            socket = place.Socket,
            particleSystem = rack.Stream(x + MUG, BOARD - 14, fall: 56),
            color = barrel.Juice,
            withoutCupPouringSound = Sounds.Water.Running,
            withCupPouringSound = Sounds.Water.Pouring,
        };
        Switch running = tap.Switch().Opens(shut, open, DoorSounds.Lid);
        pours.BeginPouring.Wire(running.State.Execute);
        pours.EndPouring.Wire(running.State.Revert);
        return pours;
    }

    /// <param name="Lodger">Who lives behind it, and looks out at a knock.</param>
    private sealed record Barrel(string Name, Picture Look, Color Juice, Picture Lodger, SoundAsset Voice);
}
