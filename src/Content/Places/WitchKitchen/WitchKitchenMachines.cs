using Content.Cooking;

namespace Content;

/// <summary>The machines of the witch's kitchen: a brewing machine, juice taps, a stove with its pots and an oven.</summary>
internal static class WitchKitchenMachines
{
    private const float FOOT_Y = 604; // of the machines

    public static void AddWitchMachines(this Stage room)
    {
        room.Ornament(Pictures.WitchKitchen.Palette, 1806, 140).Answers(Sounds.Tap.Wood);
        room.AddBrewer(1510, FOOT_Y);
        room.AddJuiceTaps(1974, FOOT_Y);

        Holder[] burners = room.AddWitchStove(2466, FOOT_Y);
        burners[0].Take(WitchStoves.NewCoralPot());
        burners[1].Take(WitchStoves.NewFlatPan()).Inside.Take(ClayOvens.NewRawFish());
        burners[2].Take(WitchStoves.NewPlumPot());

        room.AddClayOven(2852, FOOT_Y, plates: (2466, 296)).Take(ClayOvens.NewRawChicken());
        room.Take(ClayOvens.NewRawHam(), 2700, 690);
        room.Take(WitchStoves.NewCoralLid(), 2430, 676);
        room.Take(WitchStoves.NewPlumLid(), 2580, 668);
    }
}
