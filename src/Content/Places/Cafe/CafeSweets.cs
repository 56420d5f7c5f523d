using Content.Cooking;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>The machines on the sweet counter that make something of fruit, with fruit beside them, and the cotton candy.</summary>
internal static class CafeSweets
{
    private const float FRUIT_HIGH = 40;

    internal static readonly Asset<GameObject>[] Fruits =
    [
        Fruit("Strawberry", Icons.Strawberry), Fruit("Tangerine", Icons.Tangerine), Fruit("Banana", Icons.Banana),
        Fruit("Kiwi", Icons.KiwiFruit), Fruit("Blueberries", Icons.Blueberries), Fruit("Grapes", Icons.Grapes),
        Fruit("Peach", Icons.Peach), Fruit("Coconut", Icons.Coconut),
    ];

    public static void AddCafeSweets(this Stage room)
    {
        room.AddStockedShelf(1830, 300, Fruits[..4]);
        room.AddStockedShelf(2086, 300, Fruits[4..]);
        room.AddSupplies();
        room.AddCandyCart(2330, 650);
    }

    private static void AddSupplies(this Stage room)
    {
        Piece supplies = room.OnCounter("Supplies", 1950);
        supplies.AddGlassOf(CandyCarts.Sticks, 105, foot: -14);
        supplies.Refills(165, 0, CandyCarts.SugarBag);
        supplies.Shelf(-190, 190, 0);
    }

    private static void AddGlassOf(this Piece supplies, Asset<GameObject>[] sticks, float x, float foot)
    {
        supplies.Put(SmoothieGlassBack, x);
        supplies.Refills(x, foot, sticks);
        supplies.Put(SmoothieGlassFront, x);
    }

    private static Asset<GameObject> Fruit(string name, Picture picture) =>
        Toy.FoodTemplate($"Cafe/{name}", picture, FRUIT_HIGH);
}
