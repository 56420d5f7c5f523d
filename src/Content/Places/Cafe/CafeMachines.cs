using Content.Cooking;

namespace Content;

/// <summary>The right end of the café: smoothies, pizza and burgers, each with what they are made of within reach.</summary>
internal static class CafeMachines
{
    private const float INGREDIENT_EVERY = 80;

    public static void AddCafeMachines(this Stage room)
    {
        room.AddStockedShelf(4920, 205, Burgers.MeatPatty, Burgers.FishPatty, Burgers.VeggiePatty);
        room.AddStockedShelf(5215, 205, Burgers.Cheese, Burgers.Salad, Burgers.Tomato);
        room.AddStockedShelf(5215, 315, Burgers.Bottom, Burgers.Top);
        room.OnCounter("Burger corner", 5290).AddBurgerBoard(0, 0);
        room.AddGrill(5620, 628);
    }

    private static void AddStockedShelf(this Stage room, float x, float y, params Asset<GameObject>[] goods)
    {
        Piece shelf = room.Thing("Ingredient shelf", x, y).Layers(Pictures.Cafe.Shelf).Answers(Sounds.Tap.Wood);
        foreach ((int i, Asset<GameObject> ware) in goods.Index())
            shelf.Refills((i - (goods.Length - 1) / 2f) * INGREDIENT_EVERY, -4, ware);
        shelf.Shelf(-122, 122, -4);
    }
}
