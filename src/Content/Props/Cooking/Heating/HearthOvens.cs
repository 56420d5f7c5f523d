using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>Two ovens below one chimney. Their fires never go out, and each oven bakes while its door is shut.</summary>
public static class HearthOvens
{
    private const float FIRE_FRAME_SECONDS = 0.14f;

    // Pixels from the foot of the hearth.
    private const float LEDGE_Y = -304; // on either side of the chimney
    private const float MANTELPIECE_Y = -418;
    private const float OVEN_X = 112; // from the middle to either side
    private const float OVEN_Y = -98;

    /// <returns>The insides of the two ovens. The left oven is open.</returns>
    public static (Holder Left, Holder Right) AddHearthOvens(this Stage room, float x, float y)
    {
        Piece hearth = room.AddFurniture("Hearth", x, y, shadowRadius: 250).IgnoredByLamps();
        hearth.Put(Pictures.CastleKitchen.Ovens).WobblesWhenTapped(Sounds.Tap.Wood);
        Surface left = hearth.AddShelf(left: -232, right: -140, LEDGE_Y);
        Surface right = hearth.AddShelf(left: 140, right: 232, LEDGE_Y);
        left.AddToy(CopperThings.NewPot(), -184);
        right.AddToy(Beverages.Teapot, 184);
        hearth.AddShelf(left: -128, right: 128, MANTELPIECE_Y);
        return (hearth.AddOven(-OVEN_X, isOpen: true), hearth.AddOven(OVEN_X, isOpen: false));
    }

    private static Holder AddOven(this Piece hearth, float x, bool isOpen)
    {
        Piece oven = hearth.AddGroup("Oven", x, OVEN_Y);
        Piece glow = oven.Put(OvenGlow).Glowing();
        Holder inside = oven.AddContainer(0, -6, width: 124, reachAbove: 90).TakesOnly(SocketTagValues.SHELF, SocketTagValues.KITCHEN_OVEN)
            .Capacity(1).DropsOldestWhenFull();

        // This door has no picture between shut and open, so the open one stands in for it.
        ApplianceDoor door = ApplianceDoor.On(oven, inside, isOpen, OvenDoorClosed, OvenDoorOpen, OvenDoorOpen);

        hearth.AddFire(x);
        Oven baking = oven.AddBaking(inside, door, Sounds.House.Fire);
        Switch busy = oven.AddSwitch().Shows(glow).Streams(Puff.Steam, 0, -120);
        oven.When(baking.BeginCook).TurnsOn(busy);
        oven.When(baking.EndCook).TurnsOff(busy);
        return inside;
    }

    /// <summary>Adds the fire below an oven. It always burns, also while the oven does not bake.</summary>
    private static void AddFire(this Piece hearth, float x)
    {
        Piece fire = hearth.AddGroup("Fire", x, -4).Glowing();
        Piece flames = fire.Put(OvenFire1);
        fire.Always().Animates(flames, FIRE_FRAME_SECONDS, OvenFire1, OvenFire2, OvenFire3);
        fire.AtNight().Shows(fire.AddLight(0, -30, size: 0.7f));
        fire.Pressed().Wobbles(flames).Sounds(Sounds.House.Fire).Puffs(Puff.Sparkles, 0, -30);
    }
}
