using Content.Cooking;
using static Content.Pictures.ShipGalley;

namespace Content;

/// <summary>The pot in which everybody cooks for themselves, and three recipes that each hang over what they need.</summary>
internal static class GalleySoups
{
    private const float TOP = -118;
    private const float TILE = 200;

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

    /// <param name="x">The pot's place, in the left tile of five.</param>
    public static void AddSoupCorner(this Stage room, float x, float y)
    {
        const float LEFT = -2 * TILE;
        const float HALF = 2.5f * TILE;
        const float SHELVES = 300;

        Piece counter = room.Stand("Soup counter", x - LEFT, y, shadow: HALF + 10);
        counter.StandingPlace(-40, -116).Person(GalleyPeople.Bosse).Holds(Crockery.Spoon, Side.Right);
        Piece front = counter.Thing("Front");
        for (int i = 0; i < 5; i++) front.Put(Counter, LEFT + i * TILE);
        front.Put(CounterEndLeft, -HALF);
        front.Put(CounterEndRight, HALF);
        front.Answers(Sounds.Tap.Wood);
        Surface top = counter.Shelf(LEFT + 110, HALF, TOP);
        top.Toy(Crockery.PlateStack, -190);
        top.Toy(Foods.Onion, -104);
        top.Toy(Foods.Potato, 34);
        top.Toy(Crockery.Salt, 84);
        top.Toy(Crockery.MixingBowl, 150);
        top.Toy(JuiceBarrels.WoodenMug, 380).Holds(Drinks.BerryJuice);

        room.Thing("Soup pot", x, y + TOP).AtDepth(y + 1).AddCookingPot(
            room.AddRecipe(x + 270, SHELVES, RecipeOctopus, _octopus, _shrimp, _tomato, _rice),
            room.AddRecipe(x + 540, SHELVES, RecipeSoup, _soup, _fish, _carrot, _crab),
            room.AddRecipe(x + 810, SHELVES, RecipeJelly, _jelly, _strawberry, _grapes, _banana));
    }
}
