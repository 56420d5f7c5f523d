namespace Content.Cooking;

/// <summary>Shelves on a kitchen's wall that never run out.</summary>
public static class StockedShelves
{
    private const float WIDTH = 240; // pixels
    private const float CARD_HEIGHT = 190; // pixels from the shelf up to the card with the recipe

    /// <summary>Adds a shelf with one of each of these goods. Whatever is taken is soon replaced.</summary>
    public static void AddStockedShelf(this Stage room, float x, float y, params Asset<GameObject>[] goods)
    {
        Piece shelf = room.AddGroup("Stocked shelf", x, y).Layers(Pictures.Cafe.Shelf).WobblesWhenPressed(Sounds.Tap.Wood);
        float spacing = WIDTH / goods.Length;
        float middle = (goods.Length - 1) / 2f;
        foreach ((int i, Asset<GameObject> ware) in goods.Index()) shelf.AddRefillingSpot((i - middle) * spacing, -4, ware);
        shelf.AddShelf(left: -WIDTH / 2, right: WIDTH / 2, y: -4);
    }

    /// <summary>Adds a shelf with the ingredients of a recipe, and above it a card that shows the recipe.</summary>
    /// <returns>The recipe, for <see cref="CookingPots.AddCookingPot"/>.</returns>
    public static Recipe AddRecipe(
        this Stage room, float x, float y, Picture card, Asset<GameObject> dish, params Asset<GameObject>[] ingredients)
    {
        room.AddGroup("Recipe", x, y - CARD_HEIGHT).Layers(card).Pressed().Swings(degrees: 8).Sounds(Sounds.House.Page);
        room.AddStockedShelf(x, y, ingredients);
        return CookingPots.RecipeFor(dish, ingredients);
    }
}
