using Content.Music;
using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A pot and a pan for food, which boil and sizzle over the flames of a stove.</summary>
public static class Cookware
{
    // Salt can be shaken into things with these names.
    internal const string POT_NAME = "Pot";
    internal const string PAN_NAME = "Pan";

    private const string BROTH = "Broth"; // the name of the lure in a pot: an area over which spoons stir

    /// <summary>A pot that a child can drum on.</summary>
    public static readonly ToyKind Pot = new(
        PotBack, Stuff.Metal, Height: 0, Sounds.ToyMusic.Drum, Sounds.ToyMusic.Drum, Sounds.ToyMusic.Cymbal)
    {
        Name = POT_NAME,
        SetUp = toy =>
        {
            toy.Look.TakesDrinks(y: -63, width: 96, emptied: toy.Tapped);
            toy.Carries(PotFront, bottom: -40, capacity: 3).FitsInto(SocketTagValues.KITCHEN_STOVE)
                .ReactsToFlames(Sounds.Water.Boiling, steamY: -70).HidesBabies().SoundsUnderDrumsticks().CanBeStirred();
        },
    };

    /// <summary>A pan that tilts a little over the flames.</summary>
    public static readonly ToyKind Pan = new(PanBack, Stuff.Metal)
    {
        Name = PAN_NAME,
        SetUp = toy => toy.Carries(PanFront, bottom: -14, capacity: 2).FitsInto(SocketTagValues.KITCHEN_STOVE)
            .ReactsToFlames(Sounds.Kitchen.Sizzle, steamY: -40, tilt: -12),
    };

    /// <summary>Makes a pot or a pan sound and steam while it is over the flames of a stove.</summary>
    /// <param name="steamY">Where the steam rises, in pixels from the pivot.</param>
    /// <param name="tilt">Degrees by which the pot or the pan tilts, clockwise.</param>
    internal static Toy ReactsToFlames(this Toy pot, SoundAsset sound, float steamY, float tilt = 0) =>
        pot.TiltsOverLure(Stoves.FLAMES, tilt, sound, Puff.Steam, 0, steamY);

    /// <summary>Makes a spoon stir in a pot over which it is held.</summary>
    public static Toy Stirs(this Toy spoon) => spoon.TiltsOverLure(BROTH, tilt: 25, Sounds.Kitchen.Stir, Puff.Steam);

    private static Toy CanBeStirred(this Toy pot)
    {
        pot.Root.AddLure(BROTH, 0, -60, width: 120, height: 120);
        return pot;
    }

    /// <summary>Lets babies and pets hide in a pot. Then the pot hops off the stove, and can't be put back until they have left.</summary>
    internal static Toy HidesBabies(this Toy pot)
    {
        DraggableSocketHandler handler = pot.Handler;
        Holder hider = pot.Inside.AddHidingPlaceAmongThings(0, 8, width: 100, bottom: 36).ForBabies();
        hider.Received.Event.WireCall(() => handler.SetActiveTagData(SocketTagValues.KITCHEN_STOVE, false))
            .Wire(handler.ReCheckIfCanReceiveInCurrentSocket);
        hider.ThingLeft.Event.WireCall(() => handler.SetActiveTagData(SocketTagValues.KITCHEN_STOVE, true));
        return pot;
    }
}
