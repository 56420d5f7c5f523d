using Content.Cooking;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>The machines that make drinks, ice cream, lollies and cotton candy, with their ingredients beside them.</summary>
/// <remarks>Positions are pixels; those of the supplies count from the middle of their place on the counter.</remarks>
internal static class CafeSweets
{
    private const float FRUIT_HEIGHT = 40;

    /// <summary>Small fruit, for the machines here and for the blender at the café's right end.</summary>
    internal static readonly Asset<GameObject>[] Fruits =
    [
        Fruit("Strawberry", Foods.Strawberry), Fruit("Tangerine", Foods.Tangerine), Fruit("Banana", Foods.Banana),
        Fruit("Kiwi", Foods.KiwiFruit), Fruit("Blueberries", Foods.Blueberries), Fruit("Grapes", Foods.Grapes),
        Fruit("Peach", Foods.Peach), Fruit("Coconut", Foods.Coconut),
    ];

    private static readonly Asset<GameObject> _cup = DrinksMachines.Cup.Template("Cafe cup");

    public static void AddCafeSweets(this Stage room)
    {
        room.AddStockedShelf(1900, 185, Fruits[..4]);
        room.AddStockedShelf(1900, 300, Fruits[4..]);
        room.OnCounter("Drink machine", 1300).AddJuiceMachine();
        room.OnCounter("Ice machine", 1490).AddIceMachine();
        room.OnCounter("Lolly machine", 1680).AddLollyMachine();
        room.AddSupplies();
        room.AddCandyCart(2355, 650);
    }

    private static void AddSupplies(this Stage room)
    {
        // From left to right: cups for juice, cones for ice, sticks for lollies and for cotton candy, and sugar.
        Piece supplies = room.OnCounter("Supplies", 1950);
        supplies.AddRefillingSpot(-150, 0, _cup);
        supplies.AddConeStand(-46);
        supplies.AddGlassOf([Ices.Stick], 56, footY: -54); // so short that it would vanish in the glass if it stood on the bottom
        supplies.AddGlassOf(CandyCarts.Sticks, 109, footY: -14);
        supplies.AddRefillingSpot(165, 0, CandyCarts.SugarBag);

        // The top of the whole counter, on which toys stand in front of all the machines to the left.
        supplies.AddShelf(left: -1200, right: 190, y: 0);
    }

    /// <summary>Adds a stand on which there are always three ice cream cones.</summary>
    private static void AddConeStand(this Piece supplies, float x)
    {
        const float CONE_SPACING = 42;
        const float CONE_Y = -38;

        supplies.Put(ConeStandBack, x);
        supplies.AddRefillingSpot(x - CONE_SPACING, CONE_Y, Ices.Cone);
        supplies.AddRefillingSpot(x, CONE_Y, Ices.Cone);
        supplies.AddRefillingSpot(x + CONE_SPACING, CONE_Y, Ices.Cone);
        supplies.Put(ConeStandFront, x).WobblesWhenPressed(Sounds.Tap.Wood);
    }

    /// <summary>Adds a glass with a stick in it. A new stick appears soon after one is taken.</summary>
    /// <param name="footY">The y of the stick's lower end.</param>
    private static void AddGlassOf(this Piece supplies, Asset<GameObject>[] sticks, float x, float footY)
    {
        supplies.Put(SmoothieGlassBack, x);
        supplies.AddRefillingSpot(x, footY, sticks);
        supplies.Put(SmoothieGlassFront, x);
    }

    private static Asset<GameObject> Fruit(string name, ToyKind fruit) => fruit.Template($"Cafe/{name}", FRUIT_HEIGHT);
}
