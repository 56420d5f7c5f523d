using Content.Cooking;

namespace Content;

/// <summary>The machines of the witch's kitchen: a brewing machine, juice taps, a stove with its pots and an oven.</summary>
internal static class WitchKitchenMachines
{
    private const float FOOT_Y = 604; // of the machines

    public static void AddWitchMachines(this Stage room)
    {
        room.AddOrnament(Pictures.WitchKitchen.Palette, 1806, 140).WobblesWhenPressed(Sounds.Tap.Wood);
        room.AddBrewer(1510, FOOT_Y);
        room.AddJuiceTaps(1974, FOOT_Y);

        Holder[] burners = room.AddWitchStove(2466, FOOT_Y);
        burners[0].AddToy(WitchStoves.NewCoralPot());
        burners[1].AddToy(WitchStoves.NewFlatPan()).Inside.AddToy(ClayOvens.NewRawFish());
        burners[2].AddToy(WitchStoves.NewPlumPot());

        room.AddClayOven(2852, FOOT_Y, plates: (2466, 296)).AddToy(ClayOvens.NewRawChicken());
        room.AddToy(ClayOvens.NewRawHam(), 2700, 690);
        room.AddToy(WitchStoves.NewCoralLid(), 2430, 676);
        room.AddToy(WitchStoves.NewPlumLid(), 2580, 668);
    }
}
