using Content.Cooking;

namespace Content;

/// <summary>Where the witch brews, pours and roasts.</summary>
internal static class WitchKitchenMachines
{
    private const float FLOOR = 604;

    public static void AddWitchMachines(this Stage room)
    {
        room.Ornament(Pictures.WitchKitchen.Palette, 1806, 140).Answers(Sounds.Tap.Wood);
        room.AddBrewer(1510, FLOOR);
        room.AddJuiceTaps(1974, FLOOR);

        Holder[] burners = room.AddWitchStove(2466, FLOOR);
        burners[0].Take(WitchStoves.NewCoralPot());
        burners[1].Take(WitchStoves.NewFlatPan()).Inside.Take(ClayOvens.NewRawFish());
        burners[2].Take(WitchStoves.NewPlumPot());

        room.AddClayOven(2852, FLOOR, plates: (2466, 296)).Take(ClayOvens.NewRawChicken());
        room.Take(ClayOvens.NewRawHam(), 2700, 690);
        room.Take(WitchStoves.NewCoralLid(), 2430, 676);
        room.Take(WitchStoves.NewPlumLid(), 2580, 668);
    }
}
