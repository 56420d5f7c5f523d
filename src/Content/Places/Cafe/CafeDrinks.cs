using Content.Cooking;

namespace Content;

/// <summary>The drinks machine, on the sweet counter from 770 to 1170, and the treat machine, on the floor from 2490 to 2880.</summary>
internal static class CafeDrinks
{
    public static void AddCafeDrinks(this Stage room)
    {
        room.AddTreatMachine(2605, 640, pipeX: 2790, pipeY: 330);
        foreach (Holder tap in room.OnCounter("Drinks machine", 975).AddDrinksMachine()) tap.Take(DrinksMachines.NewCafeCup());
    }
}
