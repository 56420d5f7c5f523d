using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>What the ship's machines cook: each dish looks like something from the sea, and is eaten in four bites.</summary>
public static class SeaDishes
{
    /// <summary>What is behind the glass of a machine, on its belt and on its tray.</summary>
    public static readonly Asset<SocketTag> InMachine = SocketTagValues.DefineTag("SEA_DISH");

    private static readonly Picture[] _menu =
    [
        SpaghettiOctopus1, JellyMedusa1, SandwichBoat1, BreadTurtle1, BiscuitsShell1, IcePearl1, PizzaFish1, BurgerCrab1, CakeWhale1,
        SoupSeaweed1,
    ];

    private static readonly Asset<GameObject>[] _fresh =
        [.. _menu.Select(dish => Toy.Template($"Galley/{dish.Value.Name}", () => New(dish)))];

    /// <summary>What a machine copies for each order.</summary>
    public static GameObject Fresh(Picture dish) => _fresh[Array.IndexOf(_menu, dish)].Value;

    public static Toy New(Picture dish) => Toy.LooseFood(dish).Tagged(InMachine).Says(VoiceOf(dish));

    private static SoundAsset VoiceOf(Picture dish) =>
        dish == CakeWhale1 ? Sounds.Water.Splash
        : dish == JellyMedusa1 ? Sounds.Tap.Jiggle
        : dish == SoupSeaweed1 ? Sounds.Kitchen.Stir
        : dish == SpaghettiOctopus1 ? Sounds.Water.Bubbles
        : dish == BurgerCrab1 ? Sounds.House.Snip
        : dish == SandwichBoat1 ? Sounds.Vehicle.ShipHorn
        : Sounds.Tap.Plop;
}
