using Content.Cooking;
using Content.Toys;

namespace Content;

/// <summary>The fridge, with food in it and on it, and a toy penguin in its freezer.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. Toys on furniture only have an x, which counts from
/// the middle of that.
/// </remarks>
internal static class KitchenFridge
{
    public static void AddFullFridge(this Stage room, float x, float y)
    {
        Surface top = room.AddFridge(x, y, FillFreezer, FillCooler);
        top.Toy(Foods.Pineapple, -34);
        top.Toy(Foods.Popcorn, 36);
    }

    private static void FillFreezer(Piece inside)
    {
        Holder ice = inside.ColdShelf(y: -310);
        ice.Toy(Foods.SoftIceCream, -56);
        ice.Toy(CuddlyToys.Penguin, -2).Says(Sounds.Body.Sneeze, Sounds.Mountain.Penguin);
        ice.Toy(Foods.IceCream, 52);
    }

    private static void FillCooler(Piece inside)
    {
        Holder high = inside.ColdShelf(y: -216);
        high.Toy(Glassware.MilkCarton, -56, height: 66).Holds(Drinks.Milk).NeverRunsOut();
        high.Toy(Meats.Steak, 28);

        Holder middle = inside.ColdShelf(y: -136);
        middle.Toy(Eggs.Egg, -56);
        middle.Toy(Glassware.Bottle, -4, height: 66).Holds(Drinks.OrangeJuice).NeverRunsOut();
        middle.Toy(Foods.Fish, 52);

        Holder crisper = inside.ColdShelf(y: -28);
        crisper.Toy(Foods.Broccoli, -52);
        crisper.Toy(Foods.Carrot, 0);
        crisper.Toy(Foods.Tomato, 52);
    }
}
