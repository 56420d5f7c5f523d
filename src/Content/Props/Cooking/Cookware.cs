using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>What goes on a stove, takes food, and comes to life over the flames.</summary>
public static class Cookware
{
    /// <summary>A pot that a child can drum on.</summary>
    public static Carrier NewPot(string name)
    {
        Carrier pot = Carrier.Basket(name, Stuff.Metal, PotBack, PotFront, bottom: -40, capacity: 3);
        pot.Toy.Tagged(SocketTagValues.KITCHEN_STOVE).Says(Sounds.Play.Drum, Sounds.Play.Drum, Sounds.Play.Cymbal)
            .ReactsOver(Stoves.FLAMES, tilt: 0, Sounds.Water.Boiling, Puff.Steam, 0, -70);
        return pot;
    }

    public static Carrier NewPan()
    {
        Carrier pan = Carrier.Basket("Pan", Stuff.Metal, PanBack, PanFront, bottom: -14, capacity: 2);
        pan.Toy.Tagged(SocketTagValues.KITCHEN_STOVE)
            .ReactsOver(Stoves.FLAMES, tilt: -12, Sounds.Kitchen.Sizzle, Puff.Steam, 0, -40);
        return pan;
    }
}
