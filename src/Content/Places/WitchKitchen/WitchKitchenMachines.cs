using Content.Cooking;

namespace Content;

/// <summary>The machines of the witch's kitchen: a brewing machine, juice taps, a stove with its pots and an oven.</summary>
internal static class WitchKitchenMachines
{
    private const float FOOT_Y = 604; // of the machines
    private const float STOVE_X = 2466; // also of the shelf above the stove, on which the roasts are served

    public static void AddWitchMachines(this Stage room)
    {
        room.AddBrewer(1510, FOOT_Y);
        room.AddJuiceTaps(1974, FOOT_Y);

        Holder[] burners = room.AddWitchStove(STOVE_X, FOOT_Y);
        burners[0].AddToy(WitchStoves.NewCoralPot());
        burners[1].AddToy(WitchStoves.NewFlatPan()).Inside.AddToy(ClayOvens.NewRawFish());
        burners[2].AddToy(WitchStoves.NewPlumPot());

        room.AddClayOven(2852, FOOT_Y, plates: (STOVE_X, 296)).AddToy(ClayOvens.NewRawChicken());
        room.AddToy(ClayOvens.NewRawHam(), 2700, 690);
        room.AddToy(WitchStoves.NewCoralLid(), 2430, 676);
        room.AddToy(WitchStoves.NewPlumLid(), 2580, 668);
    }
}
