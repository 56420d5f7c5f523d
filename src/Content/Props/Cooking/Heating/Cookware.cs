using Content.Music;
using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>What goes on a stove, takes food, and comes to life over the flames.</summary>
public static class Cookware
{
    internal const string POT = "Pot";
    internal const string PAN = "Pan";

    private const string BROTH = "Broth";

    /// <summary>A pot that a child can drum on.</summary>
    public static readonly ToyKind Pot = new(PotBack, Stuff.Metal, 0, Sounds.Play.Drum, Sounds.Play.Drum, Sounds.Play.Cymbal)
    {
        Name = POT,
        Powers = toy =>
        {
            toy.Look.TakesDrinks(-63, width: 96, emptied: toy.Tapped);
            toy.Carries(PotFront, bottom: -40, capacity: 3).Tagged(SocketTagValues.KITCHEN_STOVE)
                .ReactsOver(Stoves.FLAMES, tilt: 0, Sounds.Water.Boiling, Puff.Steam, 0, -70).HidesBabies()
                .DrummedOn().Stirred();
        },
    };
    public static readonly ToyKind Pan = new(PanBack, Stuff.Metal)
    {
        Name = PAN,
        Powers = toy => toy.Carries(PanFront, bottom: -14, capacity: 2).Tagged(SocketTagValues.KITCHEN_STOVE)
            .ReactsOver(Stoves.FLAMES, tilt: -12, Sounds.Kitchen.Sizzle, Puff.Steam, 0, -40),
    };

    /// <summary>Held over a pot, it stirs that.</summary>
    public static Toy Stirs(this Toy spoon) => spoon.ReactsOver(BROTH, tilt: 25, Sounds.Kitchen.Stir, Puff.Steam);

    private static Toy Stirred(this Toy pot)
    {
        pot.Root.Lure(BROTH, 0, -60, 120, 120);
        return pot;
    }

    /// <summary>With a baby or a pet in it, the pot hops off the stove and stays away from there.</summary>
    internal static Toy HidesBabies(this Toy pot)
    {
        DraggableSocketHandler handler = pot.Handler;
        Holder hider = pot.Inside.HidingPlace(0, 8, width: 100, bottom: 36).ForBabies();
        hider.Received.Event.WireCall(() => handler.SetActiveTagData(SocketTagValues.KITCHEN_STOVE, false))
            .Wire(handler.ReCheckIfCanReceiveInCurrentSocket);
        hider.Emptied.Event.WireCall(() => handler.SetActiveTagData(SocketTagValues.KITCHEN_STOVE, true));
        return pot;
    }
}
