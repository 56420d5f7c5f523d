using Content.Cooking;

namespace Content;

/// <summary>What is in the fridge; somebody lives in its freezer.</summary>
internal static class KitchenFridge
{
    public static void AddFullFridge(this Stage room, float x, float y)
    {
        Surface top = room.AddFridge(x, y, FillFreezer, FillCooler);
        top.Food(Icons.Pineapple, -34, high: 74);
        top.Food(Icons.Popcorn, 36, high: 58).Tapped.Hops().Puffs(Puff.Confetti, 0, -50);
    }

    private static void FillFreezer(Piece inside)
    {
        Holder ice = inside.ColdShelf(-310);
        ice.Food(Icons.SoftIceCream, -56, high: 56);
        ice.Toy(Icons.Penguin, Stuff.Plush, -2, high: 66).Doll().Says(Sounds.Body.Sneeze, Sounds.Animal.Duck)
            .Tapped.Hops(height: 20);
        ice.Food(Icons.IceCream, 52, high: 44);
    }

    private static void FillCooler(Piece inside)
    {
        Holder high = inside.ColdShelf(-216);
        high.MilkCarton(-56, high: 66).Holds(Drinks.Milk).NeverRunsOut();
        high.Take(Meats.NewSteak(), 28);

        Holder middle = inside.ColdShelf(-136);
        middle.AddEgg(-56);
        middle.Bottle(-4, high: 66).Holds(Drinks.OrangeJuice).NeverRunsOut();
        middle.Food(Icons.Fish, 52, high: 40).Says(Sounds.Animal.Fish).Tapped.Hops(height: 24);

        Holder crisper = inside.ColdShelf(-28);
        crisper.Food(Icons.Broccoli, -52, high: 62);
        crisper.Food(Icons.Carrot, 0, high: 62);
        crisper.Food(Icons.Tomato, 52, high: 44);
    }
}
