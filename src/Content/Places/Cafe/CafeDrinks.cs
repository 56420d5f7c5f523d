using Content.Cooking;

namespace Content;

/// <summary>The drinks machine with its three taps, and the machine that drops a treat.</summary>
internal static class CafeDrinks
{
    public static void AddCafeDrinks(this Stage room)
    {
        room.AddTreatMachine(2605, 640, pipeX: 2790, pipeY: 330);
        Holder[] placesBelowTaps = room.OnCounter("Drinks machine", 975).AddDrinksMachine();
        foreach (Holder place in placesBelowTaps) place.AddToy(DrinksMachines.Cup);
    }
}
