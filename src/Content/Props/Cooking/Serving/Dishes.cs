using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>Dishes on a plate. A dish is carried with its plate, and eaten from it, and the plate is left.</summary>
public static class Dishes
{
    private const float DISH_Y = -9; // pixels from the plate's foot

    public static readonly ToyKind Soup = Dish("Soup", Pictures.Cooking.Soup1);
    public static readonly ToyKind Sandwich = Dish("Sandwich", Pictures.Cooking.Sandwich1);

    /// <summary>Makes a kind of dish on a plate.</summary>
    /// <param name="picture">The picture of the whole dish.</param>
    public static ToyKind Dish(string name, Picture picture) =>
        new(PlateClean, Stuff.China) { Name = $"{name} plate", SetUp = plate => plate.TakesDish(name, picture) };

    private static void TakesDish(this Toy plate, string name, Picture picture)
    {
        plate.BecomesTray(front: null, DISH_Y, capacity: 1).NoticedBy(SocketTagValues.CHARACTER_MOUTH).Handler.allowSnapPreview = false;
        plate.Inside.TakesOnly(SocketTagValues.KITCHEN_PLATE).HoldsByTheFoot();

        Toy dish = plate.Inside.AddFood(picture).Named(name).KeptOutOf(SocketTagValues.CONSUME_FOOD, SocketTagValues.SHELF);
        dish.Root.GetOrAdd<FoodItem>().isPlated = true;
        dish.Draggable.IsEnabled = false;
        plate.TouchedUpTo(Board.Pixels(dish.Outline.Height) - DISH_Y);
    }
}
