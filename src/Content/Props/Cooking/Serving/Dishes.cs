using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A dish on its plate. They are carried and eaten together, and the plate stays.</summary>
public static class Dishes
{
    private const float IN_PLATE = -9;

    public static Carrier NewSoup() => New("Soup", Pictures.Cooking.Soup1);

    public static Carrier NewSandwich() => New("Sandwich", Pictures.Cooking.Sandwich1);

    /// <param name="picture">The first of those that it is eaten in.</param>
    public static Carrier New(string name, Picture picture)
    {
        Carrier plate = Carrier.Tray($"{name} plate", Stuff.China, PlateClean, front: null, IN_PLATE, capacity: 1);
        plate.Inside.Taking(SocketTagValues.KITCHEN_PLATE).ByTheFoot();
        plate.Toy.HoversOver(SocketTagValues.CHARACTER_MOUTH).Handler.allowSnapPreview = false;

        Toy dish = plate.Inside.Food(picture).Named(name).Untagged(SocketTagValues.CONSUME_FOOD, SocketTagValues.SHELF);
        dish.Root.Own<FoodItem>().isPlated = true;
        dish.Draggable.IsEnabled = false;
        plate.Toy.TouchedUpTo(Board.Pixels(dish.Outline.Height) - IN_PLATE);
        return plate;
    }
}
