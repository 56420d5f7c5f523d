using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A dish on its plate. They are carried and eaten together, and the plate stays.</summary>
public static class Dishes
{
    private const float IN_PLATE = -9;

    public static readonly ToyKind Soup = Dish("Soup", Pictures.Cooking.Soup1);
    public static readonly ToyKind Sandwich = Dish("Sandwich", Pictures.Cooking.Sandwich1);

    /// <param name="picture">The first of those that it is eaten in.</param>
    public static ToyKind Dish(string name, Picture picture) =>
        new(PlateClean, Stuff.China) { Name = $"{name} plate", Powers = plate => plate.ServesUp(name, picture) };

    private static void ServesUp(this Toy plate, string name, Picture picture)
    {
        plate.Serves(front: null, IN_PLATE, capacity: 1).HoversOver(SocketTagValues.CHARACTER_MOUTH).Handler.allowSnapPreview = false;
        plate.Inside.Taking(SocketTagValues.KITCHEN_PLATE).ByTheFoot();

        Toy dish = plate.Inside.Food(picture).Named(name).Untagged(SocketTagValues.CONSUME_FOOD, SocketTagValues.SHELF);
        dish.Root.Own<FoodItem>().isPlated = true;
        dish.Draggable.IsEnabled = false;
        plate.TouchedUpTo(Board.Pixels(dish.Outline.Height) - IN_PLATE);
    }
}
