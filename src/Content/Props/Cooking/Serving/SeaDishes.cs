using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>The dishes that the machines of the ship's galley make. They look like things from the sea, and take four bites.</summary>
public static class SeaDishes
{
    /// <summary>The tag of the places in a machine: behind its glass, on its belt and on its tray.</summary>
    public static readonly Asset<SocketTag> InMachine = SocketTagValues.DefineTag("SEA_DISH");

    private static readonly Picture[] _menu =
    [
        SpaghettiOctopus1, JellyMedusa1, SandwichBoat1, BreadTurtle1, BiscuitsShell1, IcePearl1, PizzaFish1, BurgerCrab1, CakeWhale1,
        SoupSeaweed1,
    ];

    private static readonly Asset<GameObject>[] _fresh =
        [.. _menu.Select(dish => Toy.Template($"Galley/{dish.Value.Name}", () => New(dish)))];

    /// <summary>Returns the template that a machine copies for each order.</summary>
    public static GameObject Fresh(Picture dish) => _fresh[Array.IndexOf(_menu, dish)].Value;

    public static Toy New(Picture dish) => Toy.NewFood(dish).FitsInto(InMachine).SoundsWhenTapped(VoiceOf(dish));

    private static SoundAsset VoiceOf(Picture dish)
    {
        if (dish == CakeWhale1) return Sounds.Water.Splash;
        if (dish == JellyMedusa1) return Sounds.Tap.Jiggle;
        if (dish == SoupSeaweed1) return Sounds.Kitchen.Stir;
        if (dish == SpaghettiOctopus1) return Sounds.Water.Bubbles;
        if (dish == BurgerCrab1) return Sounds.House.Snip;
        if (dish == SandwichBoat1) return Sounds.Vehicle.ShipHorn;
        return Sounds.Tap.Plop;
    }
}
