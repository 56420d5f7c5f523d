using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>Dishes on a plate. A dish is carried with its plate, and eaten from it, and the plate is left.</summary>
public static class Dishes
{
    private const float DISH_Y = -9; // pixels from the plate's foot

    public static readonly ToyKind Soup = OnPlate("Soup", Pictures.Cooking.Soup1);
    public static readonly ToyKind Sandwich = OnPlate("Sandwich", Pictures.Cooking.Sandwich1);

    /// <summary>
    /// Lets people eat what is on a plate, in a glass or on a stick that is held to their mouth. The plate itself stays under the finger.
    /// </summary>
    internal static Toy IsEatenFrom(this Toy plate)
    {
        plate.NoticedBy(SocketTagValues.CHARACTER_MOUTH).Handler.allowSnapPreview = false;
        return plate;
    }

    /// <summary>Makes a kind of dish on a plate.</summary>
    /// <param name="picture">The picture of the whole dish, before the first bite.</param>
    private static ToyKind OnPlate(string name, Picture picture) =>
        new(PlateClean, Stuff.China) { Name = $"{name} plate", SetUp = plate => plate.PutDish(name, picture) };

    private static void PutDish(this Toy plate, string name, Picture picture)
    {
        plate.BecomesTray(front: null, DISH_Y, capacity: 1).IsEatenFrom();
        plate.Inside.TakesOnly(SocketTagValues.KITCHEN_PLATE).HoldsByTheFoot();

        // No finger takes the dish off the plate: a touch on the dish carries both.
        Toy dish = plate.Inside.AddFood(picture).Named(name).KeptOutOf(SocketTagValues.CONSUME_FOOD, SocketTagValues.SHELF);
        dish.Root.GetOrAdd<FoodItem>().isPlated = true;
        dish.Draggable.IsEnabled = false;
        float dishHeight = Board.Pixels(dish.Outline.Height);
        plate.TouchedUpTo(dishHeight - DISH_Y);
    }
}
