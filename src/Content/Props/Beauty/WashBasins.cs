using static Content.Pictures.Salon;

namespace Content.Beauty;

/// <summary>
/// A basin full of foam, with a shower and a tap, and a chair in front of it. Each touch of the foam gives the finger a handful, which
/// people can wear on their heads.
/// </summary>
public static class WashBasins
{
    // Each touch makes another handful, so these vanish again.
    private static readonly Asset<GameObject> _foam = Toy.Template("Hair foam", () => NewFoam().VanishesLater());

    /// <summary>Adds the basin with its foot at this position, and the chair in front of it.</summary>
    /// <returns>The seat of the chair.</returns>
    public static Holder AddWashBasin(this Stage room, float x, float y)
    {
        Piece basin = room.AddFurniture("Wash basin", x, y, shadowRadius: 70);
        basin.Put(WashBasin).Dispenses(_foam).Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles, 60, -170);
        basin.AddHook(96, -130).AddToy(NewShower());
        Holder seat = basin.AddSalonChair(SalonChairs.ChairColor.Aqua);
        basin.AddGroup("Tap", 91, -246).TouchArea(0, 0, width: 56, height: 70).Pulled()
            .Sounds(Sounds.Water.Shower).Puffs(Puff.Drops, -60, -60).Washes(seat);
        return seat;
    }

    /// <summary>Makes a handful of foam, to be worn on a head. It presses the hair flat, and water washes it off.</summary>
    public static Toy NewFoam()
    {
        Toy foam = Toy.FromPicture(HairFoam, Stuff.Plush).FitsInto(SocketTagValues.CHARACTER_WIG).SoundsWhenTapped(Sounds.Water.Bubbles);
        foam.WashesOff(y: -120).Tapped.Puffs(Puff.Bubbles, 0, -140);
        return foam.Affects([SocketTagValues.CHARACTER_WIG], DraggableCharacterEffects.EffectType.SetSafeHair); // presses the hair flat
    }

    /// <summary>Makes the shower, which washes dye out of hair.</summary>
    private static Toy NewShower() =>
        Toy.FromPicture(WashShower, Stuff.Plastic).HangsOnHooks().WashesHair().Wipes().SoundsWhenTapped(Sounds.Water.Shower);
}
