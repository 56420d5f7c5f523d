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
        room.CounterTop(1950, 380);
    }

    private static Asset<GameObject> Fruit(string name, Picture picture) =>
        Toy.FoodTemplate($"Cafe/{name}", picture, FRUIT_HIGH);
}
