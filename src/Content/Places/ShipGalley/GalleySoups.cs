using Content.Cooking;
using static Content.Pictures.ShipGalley;

namespace Content;

/// <summary>
/// The counter in the pirate ship's galley where a child cooks soups: a pot on the left, and beside it three recipes, each over a shelf
/// with its ingredients.
/// </summary>
internal static class GalleySoups
{
    private const float TOP_Y = -118; // of the counter, from its foot
    private const int TILES = 5; // pictures of the counter, side by side
    private const float TILE_WIDTH = 200;
    private const float RECIPE_SPACING = 270;

    // The ingredients, and the dishes that the pot makes of them. Each is saved by the name that it has here.
    private static readonly Asset<GameObject> _shrimp = Foods.Shrimp.Template("Galley/Shrimp");
    private static readonly Asset<GameObject> _tomato = Foods.Tomato.Template("Galley/Tomato");
    private static readonly Asset<GameObject> _rice = Foods.RiceBall.Template("Galley/Rice ball");
    private static readonly Asset<GameObject> _strawberry = Foods.Strawberry.Template("Galley/Strawberry");
    private static readonly Asset<GameObject> _grapes = Foods.Grapes.Template("Galley/Grapes");
    private static readonly Asset<GameObject> _banana = Foods.Banana.Template("Galley/Banana");
    private static readonly Asset<GameObject> _fish = Foods.Fish.Template("Galley/Fish");
    private static readonly Asset<GameObject> _carrot = Foods.Carrot.Template("Galley/Carrot");
    private static readonly Asset<GameObject> _crab = Foods.Crab.Template("Galley/Crab");

    private static readonly Asset<GameObject> _octopus = CookingPots.Dish("Octopus spaghetti", SpaghettiOctopus1);
    private static readonly Asset<GameObject> _jelly = CookingPots.Dish("Jelly medusa", JellyMedusa1);
    private static readonly Asset<GameObject> _soup = CookingPots.Dish("Seaweed soup", SoupSeaweed1);

    /// <param name="x">Where the pot stands, on the first tile of the counter.</param>
    public static void AddSoupCorner(this Stage room, float x, float y)
    {
        const float FIRST_TILE_X = -2 * TILE_WIDTH; // from the middle of the counter
        const float HALF_WIDTH = TILES * TILE_WIDTH / 2;
        const float RECIPES_Y = 300;

        // On the counter, every x counts from its middle.
        float counterX = x - FIRST_TILE_X;
        Piece counter = room.AddFurniture("Soup counter", counterX, y, shadowRadius: HALF_WIDTH + 10);
        counter.AddStandingPlace(-40, -116).AddPerson(GalleyPeople.Bosse).Holds(Crockery.Spoon, Side.Right);
        Piece front = counter.AddGroup("Front");
        for (int i = 0; i < TILES; i++) front.Put(Counter, FIRST_TILE_X + i * TILE_WIDTH);
        front.Put(CounterEndLeft, -HALF_WIDTH);
        front.Put(CounterEndRight, HALF_WIDTH);
        front.WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = counter.AddShelf(left: FIRST_TILE_X + 110, right: HALF_WIDTH, y: TOP_Y); // to the right of the pot
        top.AddToy(Crockery.PlateStack, -190);
        top.AddToy(Foods.Onion, -104);
        top.AddToy(Foods.Potato, 34);
        top.AddToy(Crockery.Salt, 84);
        top.AddToy(Crockery.MixingBowl, 150);
        top.AddToy(JuiceBarrels.WoodenMug, 380).Holds(Drinks.BerryJuice);

        room.AddGroup("Soup pot", x, y + TOP_Y).DrawnAsIfAtY(y + 1).AddCookingPot(
            room.AddRecipe(x + RECIPE_SPACING, RECIPES_Y, RecipeOctopus, _octopus, _shrimp, _tomato, _rice),
            room.AddRecipe(x + 2 * RECIPE_SPACING, RECIPES_Y, RecipeSoup, _soup, _fish, _carrot, _crab),
            room.AddRecipe(x + 3 * RECIPE_SPACING, RECIPES_Y, RecipeJelly, _jelly, _strawberry, _grapes, _banana));
    }
}
