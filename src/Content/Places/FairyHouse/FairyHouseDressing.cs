using Content.Fairies;
using Content.Household;
using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>The left end of the fairy's house: a wardrobe in a flower bud, a mirror, and a watch that somebody has lost.</summary>
/// <remarks>Positions are pixels from the upper left corner of the house; those of parts count from the foot of their furniture.</remarks>
public static class FairyHouseDressing
{
    public static readonly Accessory AcornHat =
        new("fairy-house/acorn-hat", () => SocketTagValues.CHARACTER_HAT, Stuff.Wood) { LooseSize = 0.5f };

    private const float FOOT_Y = 604; // where furniture stands

    public static void AddFairyDressingRoom(this Stage room)
    {
        room.AddLostWatch(368, 226);
        room.AddPetalWardrobe(492, FOOT_Y);
        room.AddClothing(AcornHat, 860, 738); // on the floor, in front of the mirror
        room.AddDressMirror(880, FOOT_Y).AddFairy();
        room.AddGlowWorm(GlowWormYellowOff, GlowWormYellowOn, 550, 30);
        room.AddGlowWorm(GlowWormPinkOff, GlowWormPinkOn, 800, 30);
        room.AddGlowWorm(GlowWormBlueOff, GlowWormBlueOn, 1850, 30); // in the next part of the house
    }

    /// <summary>Adds a glow-worm that is a lamp. It lights up at nightfall, and snores when it is turned off.</summary>
    public static void AddGlowWorm(this Stage room, Picture off, Picture on, float x, float y)
    {
        Piece worm = room.AddGroup("Glow-worm", x, y);
        Switch awake = worm.AddLamp(off, on, lightX: 0, lightY: 120, lightSize: 0.8f);
        awake.Shows(worm.AddRoomLight(amount: 0.25f));
        awake.TurnedOn.Sounds(Sounds.FairyHouse.Giggle);
        awake.TurnedOff.Sounds(Sounds.FairyHouse.Snore);
        worm.AtNight().AlsoSwitches(awake);
    }

    /// <summary>Adds a wardrobe that opens like a flower, with four dresses and room for a child to hide.</summary>
    private static void AddPetalWardrobe(this Stage room, float x, float y)
    {
        const float ROD_Y = -202; // the rod from which the dresses hang

        Piece wardrobe = room.AddFurniture("Petal wardrobe", x, y, shadowRadius: 120);
        Piece shut = wardrobe.Put(WardrobeClosed).TouchArea(0, -160, width: 250, height: 300);
        Piece open = wardrobe.AddGroup("Open").Layers(WardrobeOpenBack);
        Piece left = open.AddGroup("Left petal").TouchArea(-160, -130, width: 80, height: 200);
        Piece right = open.AddGroup("Right petal").TouchArea(160, -130, width: 80, height: 200);
        wardrobe.AddSwitch().FlippedBy(shut, left, right).Hides(shut).Shows(open)
            .PlaysDoorSounds(new(Sounds.FairyHouse.Petals));

        open.AddHook(-66, ROD_Y).AddToy(NewPetalDress(PetalDressCoral, 0xf8705f));
        open.AddHook(-22, ROD_Y).AddToy(NewPetalDress(PetalDressMint, 0x8fd6a8));
        open.AddHook(22, ROD_Y).AddToy(NewPetalDress(PetalDressYellow, 0xffcb3d));
        open.AddHook(66, ROD_Y).AddToy(NewPetalDress(PetalDressLilac, 0xa98be8));
        open.AddHidingPlace(0, -60).ForChildren();
        Surface bottom = open.AddShelf(left: -80, right: 80, y: -20);
        bottom.AddClothing(Clothes.Crown, -36);
        bottom.AddClothing(Clothes.BalletShoes, 40);
        open.Layers(WardrobeOpenFront);
    }

    /// <summary>Makes a dress that looks like a petal as long as nobody wears it.</summary>
    /// <param name="petal">The dress on a hook or on the floor.</param>
    /// <param name="wornColor">The colour of the dress on somebody, as 0xRRGGBB.</param>
    private static Toy NewPetalDress(Picture petal, int wornColor)
    {
        Toy dress = (Clothes.Dress.In(wornColor) with { Folded = petal }).Make().Named(petal.Value.Name);

        // Moves the petal up until its lower edge is at the dress's pivot, as it is with other clothes.
        dress.FirstPicture.MovedTo(new Vector2(0, -petal.DrawnArea.Min.Y));
        return dress.Refit();
    }
}
