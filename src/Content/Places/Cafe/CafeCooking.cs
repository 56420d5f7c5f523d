using Content.Cooking;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>The pot on the cook's counter, and three recipes that each hang over what they need.</summary>
internal static class CafeCooking
{
    private static readonly Bitten _bitten = new(Flour, Noodles, Icons.GlassOfMilk);

    private static readonly Asset<GameObject>
        _flour = Ingredient("Flour", Flour), _egg = Ingredient("Egg", Icons.Egg, 46),
        _milk = Ingredient("Milk", Icons.GlassOfMilk, 52), _noodles = Ingredient("Noodles", Noodles),
        _tomato = Ingredient("Tomato", Icons.Tomato, 42), _cheese = Ingredient("Cheese", Icons.CheeseWedge, 40),
        _salad = Ingredient("Salad", Icons.LeafyGreen, 48), _cucumber = Ingredient("Cucumber", Icons.Cucumber, 44),
        _carrot = Ingredient("Carrot", Icons.Carrot, 46);

    private static readonly Asset<GameObject>
        _pancakes = CookingPots.Dish("Pancakes", DishPancakes1), _spaghetti = CookingPots.Dish("Spaghetti", DishSpaghetti1),
        _greenSalad = CookingPots.Dish("Salad", DishSalad1);

    public static void AddCafeCooking(this Stage room)
    {
        room.OnCounter("Cook", 3060).AddCookingPot(
            room.AddRecipe(3330, 300, RecipePancakes, _pancakes, _flour, _egg, _milk),
            room.AddRecipe(3600, 300, RecipeSpaghetti, _spaghetti, _noodles, _tomato, _cheese),
            room.AddRecipe(3870, 300, RecipeSalad, _greenSalad, _salad, _cucumber, _carrot));
        room.CounterTop(3595, 760).Toy(Foods.Cupcake, 330);
    }

    private static Asset<GameObject> Ingredient(string name, Picture picture, float high = 0) =>
        Toy.FoodTemplate($"Cafe/{name}", picture, high);
}
