using Content.Cooking;
using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>A box that a tap opens, from which one slice after the other is taken.</summary>
internal static class PizzaBoxes
{
    private static readonly Asset<GameObject> _slice = Foods.Pizza.Template("Pizza slice");

    /// <summary>In the order of the phone's buttons.</summary>
    public static readonly Asset<GameObject>[] Kinds =
    [
        Box("cheese", PizzaBoxCheeseClosed, PizzaBoxCheeseOpen),
        Box("salami", PizzaBoxSalamiClosed, PizzaBoxSalamiOpen),
        Box("mushroom", PizzaBoxMushroomClosed, PizzaBoxMushroomOpen),
        Box("pepper", PizzaBoxPepperClosed, PizzaBoxPepperOpen),
        Box("pineapple", PizzaBoxPineappleClosed, PizzaBoxPineappleOpen),
        Box("heart", PizzaBoxHeartClosed, PizzaBoxHeartOpen),
    ];

    private static Asset<GameObject> Box(string name, Picture closed, Picture open) => Toy.Template($"Pizza box {name}", () =>
    {
        Switch lid = null!;
        var box = new Toy($"Pizza box {name}", Stuff.Paper, look =>
        {
            Piece shut = look.Put(closed);
            Piece opened = look.Thing("Open").Layers(open);
            opened.Thing("Pizza", 0, -31).TouchArea(0, 0, 96, 40).Dispenses(_slice);
            lid = look.Switch().Opens(shut, opened, DoorSounds.Lid);
        });
        box.Tapped.Flips(lid);
        return box.MadeOnce();
    });
}
