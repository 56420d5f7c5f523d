using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>Two ovens below one chimney. Their fires never go out, and each oven bakes while its door is shut.</summary>
public static class HearthOvens
{
    private const float FIRE_FRAME_SECONDS = 0.14f;

    /// <returns>The insides of the two ovens. The left oven is open.</returns>
    public static (Holder Left, Holder Right) AddHearthOvens(this Stage room, float x, float y)
    {
        Piece hearth = room.Stand("Hearth", x, y, shadow: 250).IgnoredByLamps();
        hearth.Put(Pictures.CastleKitchen.Ovens).Knocks(Sounds.Tap.Wood);
        Surface left = hearth.Shelf(left: -232, right: -140, y: -304);
        Surface right = hearth.Shelf(left: 140, right: 232, y: -304);
        left.Take(CopperThings.NewPot(), -184);
        right.Toy(Beverages.Teapot, 184);
        hearth.Shelf(left: -128, right: 128, y: -418); // the mantelpiece
        return (hearth.AddOven(-112, isOpen: true), hearth.AddOven(112, isOpen: false));
    }

    private static Holder AddOven(this Piece hearth, float x, bool isOpen)
    {
        Piece oven = hearth.Thing("Oven", x, -98);
        Piece glow = oven.Put(OvenGlow).Glowing();
        Holder inside = oven.Container(0, -6, width: 124, reach: 90).Taking(SocketTagValues.SHELF, SocketTagValues.KITCHEN_OVEN)
            .Capacity(1).Swapping();
        ApplianceDoor door = ApplianceDoor.On(oven, inside, isOpen, OvenDoorClosed, OvenDoorOpen, OvenDoorOpen);

        hearth.AddFire(x);
        Oven baking = oven.Bakes(inside, door, Sounds.House.Fire);
        baking.doorClickable = door.Handle;
        Switch busy = oven.Switch().Shows(glow).Streams(Puff.Steam, 0, -120);
        oven.When(baking.BeginCook).TurnsOn(busy);
        oven.When(baking.EndCook).TurnsOff(busy);
        return inside;
    }

    /// <summary>Adds the fire below an oven. It always burns, also while the oven does not bake.</summary>
    private static void AddFire(this Piece hearth, float x)
    {
        Piece fire = hearth.Thing("Fire", x, -4).Glowing();
        Piece flames = fire.Put(OvenFire1);
        fire.Always().Flickers(flames, FIRE_FRAME_SECONDS, OvenFire1, OvenFire2, OvenFire3);
        fire.AtNight().Shows(fire.Light(0, -30, size: 0.7f));
        fire.Pressed().Wobbles(flames).Sounds(Sounds.House.Fire).Puffs(Puff.Sparkles, 0, -30);
    }
}
