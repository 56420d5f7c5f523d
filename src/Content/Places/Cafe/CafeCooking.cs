using Content.Cooking;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>The pot on the cook's counter, and three recipes, each over a shelf with its ingredients.</summary>
internal static class CafeCooking
{
    // The ingredients. Those from Foods exist in other places as well.
    private static readonly Asset<GameObject> _flour = Ingredient("Flour", Flour);
    private static readonly Asset<GameObject> _egg = Foods.Egg.Template("Cafe/Egg");
    private static readonly Asset<GameObject> _milk = Ingredient("Milk", Icons.GlassOfMilk, height: 52);
    private static readonly Asset<GameObject> _noodles = Ingredient("Noodles", Noodles);
    private static readonly Asset<GameObject> _tomato = Foods.Tomato.Template("Cafe/Tomato");
    private static readonly Asset<GameObject> _cheese = Foods.CheeseWedge.Template("Cafe/Cheese");
    private static readonly Asset<GameObject> _salad = Foods.LeafyGreen.Template("Cafe/Salad");
    private static readonly Asset<GameObject> _cucumber = Foods.Cucumber.Template("Cafe/Cucumber");
    private static readonly Asset<GameObject> _carrot = Foods.Carrot.Template("Cafe/Carrot");

    private static readonly Asset<GameObject> _pancakes = CookingPots.Dish("Pancakes", DishPancakes1);
    private static readonly Asset<GameObject> _spaghetti = CookingPots.Dish("Spaghetti", DishSpaghetti1);
    private static readonly Asset<GameObject> _greenSalad = CookingPots.Dish("Salad", DishSalad1);

    public static void AddCafeCooking(this Stage room)
    {
        // Each recipe hangs over a shelf: its picture, the dish, and the ingredients that the shelf hands out.
        room.OnCounter("Cook", 3060).AddCookingPot(
            room.AddRecipe(3330, 300, RecipePancakes, _pancakes, _flour, _egg, _milk),
            room.AddRecipe(3600, 300, RecipeSpaghetti, _spaghetti, _noodles, _tomato, _cheese),
            room.AddRecipe(3870, 300, RecipeSalad, _greenSalad, _salad, _cucumber, _carrot));

        // The rest of the counter, on which toys stand.
        room.CounterTop(3620, width: 1360).AddToy(Foods.Cupcake, 305);
    }

    /// <param name="height">Height in pixels; 0 keeps the size in which the picture is drawn.</param>
    private static Asset<GameObject> Ingredient(string name, Picture picture, float height = 0) =>
        Toy.FoodTemplate($"Cafe/{name}", picture, height);
}
