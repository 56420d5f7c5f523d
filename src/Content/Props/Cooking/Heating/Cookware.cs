using Content.Music;
using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A pot and a pan for food, which boil and sizzle over the flames of a stove.</summary>
public static class Cookware
{
    /// <summary>The name of every pot, by which salt finds it.</summary>
    internal const string POT = "Pot";

    /// <summary>The name of every pan, by which salt finds it.</summary>
    internal const string PAN = "Pan";

    private const string BROTH = "Broth"; // the name of the lure in a pot, over which spoons stir

    /// <summary>A pot that a child can drum on.</summary>
    public static readonly ToyKind Pot = new(
        PotBack, Stuff.Metal, Height: 0, Sounds.ToyMusic.Drum, Sounds.ToyMusic.Drum, Sounds.ToyMusic.Cymbal)
    {
        Name = POT,
        SetUp = toy =>
        {
            toy.Look.TakesDrinks(-63, width: 96, emptied: toy.Tapped);
            toy.Carries(PotFront, bottom: -40, capacity: 3).FitsInto(SocketTagValues.KITCHEN_STOVE)
                .TiltsOverLure(Stoves.FLAMES, tilt: 0, Sounds.Water.Boiling, Puff.Steam, 0, -70).HidesBabies()
                .DrummedOn().Stirred();
        },
    };
    public static readonly ToyKind Pan = new(PanBack, Stuff.Metal)
    {
        Name = PAN,
        SetUp = toy => toy.Carries(PanFront, bottom: -14, capacity: 2).FitsInto(SocketTagValues.KITCHEN_STOVE)
            .TiltsOverLure(Stoves.FLAMES, tilt: -12, Sounds.Kitchen.Sizzle, Puff.Steam, 0, -40),
    };

    /// <summary>Makes a spoon stir in a pot over which it is held.</summary>
    public static Toy Stirs(this Toy spoon) => spoon.TiltsOverLure(BROTH, tilt: 25, Sounds.Kitchen.Stir, Puff.Steam);

    private static Toy Stirred(this Toy pot)
    {
        pot.Root.AddLure(BROTH, 0, -60, width: 120, height: 120);
        return pot;
    }

    /// <summary>Lets babies and pets hide in a pot. While somebody is in it, the pot hops off the stove, and no stove takes it.</summary>
    internal static Toy HidesBabies(this Toy pot)
    {
        DraggableSocketHandler handler = pot.Handler;
        Holder hider = pot.Inside.AddHidingPlace(0, 8, width: 100, bottom: 36).ForBabies();
        hider.Received.Event.WireCall(() => handler.SetActiveTagData(SocketTagValues.KITCHEN_STOVE, false))
            .Wire(handler.ReCheckIfCanReceiveInCurrentSocket);
        hider.Emptied.Event.WireCall(() => handler.SetActiveTagData(SocketTagValues.KITCHEN_STOVE, true));
        return pot;
    }
}
