using Content.Cooking;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>The machines that make something sweet of fruit or sugar, with all that they need beside them.</summary>
internal static class CafeSweets
{
    private const float FRUIT_HIGH = 40;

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
        room.OnCounter("Drink machine", 1300).AddDrinkMachine();
        room.OnCounter("Ice machine", 1490).AddIceMachine();
        room.OnCounter("Lolly machine", 1680).AddLollyMachine();
        room.AddSupplies();
        room.AddCandyCart(2355, 650);
    }

    private static void AddSupplies(this Stage room)
    {
        Piece supplies = room.OnCounter("Supplies", 1950);
        supplies.Refills(-150, 0, _cup);
        supplies.AddConeStand(-46);
        supplies.AddGlassOf([Ices.Stick], 56, foot: -54);
        supplies.AddGlassOf(CandyCarts.Sticks, 109, foot: -14);
        supplies.Refills(165, 0, CandyCarts.SugarBag);
        supplies.Shelf(-1200, 190, 0); // also before the machines
    }

    private static void AddConeStand(this Piece supplies, float x)
    {
        supplies.Put(ConeStandBack, x);
        foreach (float hole in new float[] { -42, 0, 42 }) supplies.Refills(x + hole, -38, Ices.Cone);
        supplies.Put(ConeStandFront, x).Answers(Sounds.Tap.Wood);
    }

    private static void AddGlassOf(this Piece supplies, Asset<GameObject>[] sticks, float x, float foot)
    {
        supplies.Put(SmoothieGlassBack, x);
        supplies.Refills(x, foot, sticks);
        supplies.Put(SmoothieGlassFront, x);
    }

    private static Asset<GameObject> Fruit(string name, ToyKind fruit) => fruit.Template($"Cafe/{name}", FRUIT_HIGH);
}
