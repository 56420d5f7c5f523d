namespace Content;

/// <summary>
/// The smoothie maker, on the cook's counter from 3995 to 4145; the pizza oven, on the floor from 4370 to 4750; its toppings
/// and the burger board, on the counter from 4810 to 5390; and the grill, on the floor from 5470 to 5770.
/// </summary>
internal static class CafeMachines
{
    public static void AddCafeMachines(this Stage room)
    {
    }
}
