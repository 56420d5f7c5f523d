using Content.Plants;

namespace Content;

/// <summary>Where one sows and picks, beyond the bee hive: x 4,120 to 4,650.</summary>
internal static class GardenPots
{
    public static void AddPots(this Stage room)
    {
        Piece bench = room.Stand("Potting bench", 4490, 594, shadow: 150).Layers(Pictures.Garden.GardenTable).Answers(Sounds.Tap.Wood);
        Surface top = bench.Shelf(-118, 118, -102);
        top.Take(Crop.Tomatoes.NewSeedBag(), -84);
        top.Take(Crop.Pumpkins.NewSeedBag());
        top.Take(Crop.Lollipops.NewSeedBag(), 84);

        room.Take(Soils.NewPot(isBlue: true, grown: Crop.Tomatoes), 4160, 690);
        room.Take(Soils.NewPot(grown: Crop.Lollipops), 4290, 690);
        room.Take(Soils.NewPot(), 4430, 690); // within reach of the hose
        room.Take(Soils.NewPot(isBlue: true), 4560, 690);
        room.AddPlanter(1494, 690, Crop.Lollipops);
        room.Take(Crop.Lollipops.NewSeed(), 1590, 742); // for the free spot in the bed beside it
        room.Take(Crop.Tomatoes.NewSeed(), 4420, 740);
        room.Take(Crop.Pumpkins.NewSeed(), 4490, 740);
        room.Take(Crop.Lollipops.NewSeed(), 4570, 740);
    }
}
