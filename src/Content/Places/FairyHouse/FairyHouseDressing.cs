using Content.Fairies;
using Content.Household;
using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>The wardrobe in a bud, the mirror, and a watch that somebody has lost.</summary>
public static class FairyHouseDressing
{
    public static readonly Accessory AcornHat =
        new("fairy-house/acorn-hat", () => SocketTagValues.CHARACTER_HAT, Stuff.Wood) { LooseSize = 0.5f };

    private const float FLOOR = 604;

    public static void AddFairyDressingRoom(this Stage room)
    {
        room.AddLostWatch(368, 226);
        room.AddPetalWardrobe(492, FLOOR);
        room.AddDressMirror(880, FLOOR).Fairy();
        room.AddGlowWorm(GlowWormYellowOff, GlowWormYellowOn, 550, 30);
        room.AddGlowWorm(GlowWormPinkOff, GlowWormPinkOn, 800, 30);
        room.AddGlowWorm(GlowWormBlueOff, GlowWormBlueOn, 1850, 30);
    }

    /// <summary>It wakes up at nightfall, and snores when it is put out.</summary>
    public static void AddGlowWorm(this Stage room, Picture off, Picture on, float x, float y)
    {
        Piece worm = room.Thing("Glow-worm", x, y);
        Switch awake = worm.Lamp(off, on, 0, 120, glow: 0.8f).Shows(worm.RoomLight(0.25f));
        awake.TurnedOn.Sounds(Sounds.FairyHouse.Giggle);
        awake.TurnedOff.Sounds(Sounds.FairyHouse.Snore);
        worm.AtNight().Works(awake);
    }

    private static void AddPetalWardrobe(this Stage room, float x, float y)
    {
        const float ROD = -202;

        Piece wardrobe = room.Stand("Petal wardrobe", x, y, shadow: 120);
        Piece shut = wardrobe.Put(WardrobeClosed).TouchArea(0, -160, 250, 300);
        Piece open = wardrobe.Thing("Open").Layers(WardrobeOpenBack);
        Piece left = open.Thing("Left petal").TouchArea(-160, -130, 80, 200);
        Piece right = open.Thing("Right petal").TouchArea(160, -130, 80, 200);
        wardrobe.Switch().FlippedBy(shut, left, right).Hides(shut).Shows(open)
            .Clatters(new(Sounds.FairyHouse.Petals, Sounds.FairyHouse.Petals));

        open.Hook(-66, ROD).Take(NewPetalDress(PetalDressCoral, 0xf8705f));
        open.Hook(-22, ROD).Take(NewPetalDress(PetalDressMint, 0x8fd6a8));
        open.Hook(22, ROD).Take(NewPetalDress(PetalDressYellow, 0xffcb3d));
        open.Hook(66, ROD).Take(NewPetalDress(PetalDressLilac, 0xa98be8));
        open.HidingPlace(0, -60).ForChildren();
        Surface bottom = open.Shelf(-80, 80, -20);
        bottom.Clothing(Clothes.Crown, -36);
        bottom.Clothing(Clothes.BalletShoes, 40);
        open.Layers(WardrobeOpenFront);
        room.Clothing(AcornHat, 860, 738);
    }

    /// <summary>Worn, it is a dress for people.</summary>
    private static Toy NewPetalDress(Picture look, int colour)
    {
        Toy dress = (Clothes.Dress.In(colour) with { Folded = look }).Make().Named(look.Value.Name);
        dress.FirstPicture.MovedTo(new Vector2(0, -look.DrawnArea.Min.Y));
        return dress.Refit();
    }
}
