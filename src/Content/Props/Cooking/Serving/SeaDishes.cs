using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>The dishes that the machines of the ship's galley make. They look like things from the sea, and take four bites.</summary>
public static class SeaDishes
{
    /// <summary>The tag of the places in a machine: behind its glass, on its belt and on its tray.</summary>
    public static readonly Asset<SocketTag> MachineTag = SocketTagValues.DefineTag("SEA_DISH");

    // Each dish, by the picture before its first bite, and the sound of a tap on it.
    private static readonly (Picture Dish, SoundAsset Voice)[] _menu =
    [
        (SpaghettiOctopus1, Sounds.Water.Bubbles), (JellyMedusa1, Sounds.Tap.Jiggle), (SandwichBoat1, Sounds.Vehicle.ShipHorn),
        (BreadTurtle1, Sounds.Tap.Plop), (BiscuitsShell1, Sounds.Tap.Plop), (IcePearl1, Sounds.Tap.Plop), (PizzaFish1, Sounds.Tap.Plop),
        (BurgerCrab1, Sounds.House.Snip), (CakeWhale1, Sounds.Water.Splash), (SoupSeaweed1, Sounds.Kitchen.Stir),
    ];

    private static readonly Asset<GameObject>[] _templates =
        [.. _menu.Select(entry => Toy.Template($"Galley/{entry.Dish.Value.Name}", () => NewDish(entry.Dish)))];

    /// <summary>Returns the template that a machine copies for each order of a dish.</summary>
    public static GameObject TemplateOf(Picture dish) => _templates[IndexOf(dish)].Value;

    public static Toy NewDish(Picture dish) => Toy.NewFood(dish).FitsInto(MachineTag).SoundsWhenTapped(_menu[IndexOf(dish)].Voice);

    private static int IndexOf(Picture dish) => Array.FindIndex(_menu, entry => entry.Dish == dish);
}
