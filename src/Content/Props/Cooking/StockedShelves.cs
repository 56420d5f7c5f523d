namespace Content.Cooking;

/// <summary>Shelves on a kitchen's wall that never run out.</summary>
public static class StockedShelves
{
    private const float WIDTH = 240; // pixels
    private const float CARD_ABOVE = 190; // pixels

    /// <summary>Adds a shelf on which there is always one more of each of these.</summary>
    public static void AddStockedShelf(this Stage room, float x, float y, params Asset<GameObject>[] goods)
    {
        Piece shelf = room.Thing("Stocked shelf", x, y).Layers(Pictures.Cafe.Shelf).Answers(Sounds.Tap.Wood);
        float every = WIDTH / goods.Length;
        foreach ((int i, Asset<GameObject> ware) in goods.Index()) shelf.Refills((i - (goods.Length - 1) / 2f) * every, -4, ware);
        shelf.Shelf(-WIDTH / 2, WIDTH / 2, -4);
    }

    /// <summary>The same with what a recipe needs, and above it a card that shows it; gives it, for a <see cref="CookingPots"/>.</summary>
    public static Recipe AddRecipe(
        this Stage room, float x, float y, Picture card, Asset<GameObject> dish, params Asset<GameObject>[] ingredients)
    {
        room.Thing("Recipe", x, y - CARD_ABOVE).Layers(card).Pressed().Swings(degrees: 8).Sounds(Sounds.House.Page);
        room.AddStockedShelf(x, y, ingredients);
        return CookingPots.RecipeFor(dish, ingredients);
    }
}
