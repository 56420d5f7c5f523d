using Content.Cooking;
using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>
/// Toy boxes with a pizza in them, which a <see cref="PizzaCars">courier</see> brings. A tap opens and shuts a box, and each touch on the
/// pizza puts a new slice into the child's finger.
/// </summary>
internal static class PizzaBoxes
{
    private static readonly Asset<GameObject> _slice = Foods.Pizza.Template("Pizza slice");

    /// <summary>
    /// A box for each pizza that can be ordered, in the order of the phone's buttons. The phone calls a pizza by its index.
    /// </summary>
    public static readonly Asset<GameObject>[] Kinds =
    [
        Box("cheese", PizzaBoxCheeseClosed, PizzaBoxCheeseOpen),
        Box("salami", PizzaBoxSalamiClosed, PizzaBoxSalamiOpen),
        Box("mushroom", PizzaBoxMushroomClosed, PizzaBoxMushroomOpen),
        Box("pepper", PizzaBoxPepperClosed, PizzaBoxPepperOpen),
        Box("pineapple", PizzaBoxPineappleClosed, PizzaBoxPineappleOpen),
        Box("heart", PizzaBoxHeartClosed, PizzaBoxHeartOpen),
    ];

    /// <summary>Makes the template of a box, of which each courier gets a copy.</summary>
    private static Asset<GameObject> Box(string pizza, Picture closedLook, Picture openLook)
    {
        string name = $"Pizza box {pizza}";
        return Toy.Template(name, () => NewBox(name, closedLook, openLook));
    }

    private static Toy NewBox(string name, Picture closedLook, Picture openLook)
    {
        Switch lid = null!;
        var box = new Toy(name, Stuff.Paper, look =>
        {
            Piece closed = look.Put(closedLook);
            Piece open = look.AddGroup("Open").Layers(openLook);
            open.AddGroup("Pizza", 0, -31).TouchArea(0, 0, width: 96, height: 40).Dispenses(_slice);
            lid = look.AddSwitch().Opens(closed, open, DoorSounds.Lid);
        });
        box.Tapped.Flips(lid);
        return box.NeverComesBack();
    }
}
