using Content.Cooking;
using Content.Toys;

namespace Content;

/// <summary>The fridge, with food in it and on it, and a toy penguin in its freezer.</summary>
/// <remarks>Positions are pixels from the middle of the fridge's foot, to the right and down. So shelves have a negative y.</remarks>
internal static class KitchenFridge
{
    public static void AddFullFridge(this Stage room, float x, float y)
    {
        Surface top = room.AddFridge(x, y, FillFreezer, FillCooler);
        top.AddToy(Foods.Pineapple, -34);
        top.AddToy(Foods.Popcorn, 36);
    }

    private static void FillFreezer(Piece inside)
    {
        Holder ice = inside.AddColdShelf(y: -310);
        ice.AddToy(Foods.SoftIceCream, -56);

        // The penguin has caught a cold in there.
        ice.AddToy(CuddlyToys.Penguin, -2).SoundsWhenTapped(Sounds.Body.Sneeze, Sounds.Mountain.Penguin);
        ice.AddToy(Foods.IceCream, 52);
    }

    private static void FillCooler(Piece inside)
    {
        Holder high = inside.AddColdShelf(y: -216);
        high.AddToy(Glassware.MilkCarton, -56, height: 66).Holds(Drinks.Milk).NeverRunsOut();
        high.AddToy(Meats.Steak, 28);

        Holder middle = inside.AddColdShelf(y: -136);
        middle.AddToy(Eggs.Egg, -56);
        middle.AddToy(Glassware.Bottle, -4, height: 66).Holds(Drinks.OrangeJuice).NeverRunsOut();
        middle.AddToy(Foods.Fish, 52);

        Holder vegetableDrawer = inside.AddColdShelf(y: -28);
        vegetableDrawer.AddToy(Foods.Broccoli, -52);
        vegetableDrawer.AddToy(Foods.Carrot, 0);
        vegetableDrawer.AddToy(Foods.Tomato, 52);
    }
}
