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
        return pot.HidesBabies();
    }

    public static Carrier NewPan()
    {
        Carrier pan = Carrier.Basket("Pan", Stuff.Metal, PanBack, PanFront, bottom: -14, capacity: 2);
        pan.Toy.Tagged(SocketTagValues.KITCHEN_STOVE)
            .ReactsOver(Stoves.FLAMES, tilt: -12, Sounds.Kitchen.Sizzle, Puff.Steam, 0, -40);
        return pan;
    }

    /// <summary>With a baby or a pet in it, the pot hops off the stove and stays away from there.</summary>
    internal static Carrier HidesBabies(this Carrier pot)
    {
        DraggableSocketHandler handler = pot.Toy.Handler;
        Holder hider = pot.Inside.HidingPlace(0, 8, width: 100, bottom: 36)
            .Taking(SocketTagValues.AREA_CHARACTER_SITTING_BABY, SocketTagValues.AREA_PET_SITTING);
        hider.Received.Event.WireCall(() => handler.SetActiveTagData(SocketTagValues.KITCHEN_STOVE, false))
            .Wire(handler.ReCheckIfCanReceiveInCurrentSocket);
        hider.Emptied.Event.WireCall(() => handler.SetActiveTagData(SocketTagValues.KITCHEN_STOVE, true));
        return pot;
    }
}
