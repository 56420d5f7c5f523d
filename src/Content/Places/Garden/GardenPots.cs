using Content.Plants;

namespace Content;

/// <summary>Where one sows and picks, beyond the bee hive: x 4,120 to 4,650.</summary>
internal static class GardenPots
{
    public static void AddPots(this Stage room)
    {
        Piece bench = room.Stand("Potting bench", 4260, 594, shadow: 150).Layers(Pictures.Garden.GardenTable).Answers(Sounds.Tap.Wood);
        Surface top = bench.Shelf(-118, 118, -102);
        top.Take(Crop.Tomatoes.NewSeedBag(), -84);
        top.Take(Crop.Pumpkins.NewSeedBag());
        top.Take(Crop.Lollipops.NewSeedBag(), 84);

        room.Take(Soils.NewPot(), 4190, 690);
        room.Take(Soils.NewPot(isBlue: true), 4330, 690);
        room.Take(Soils.NewPot(isBlue: true, grown: Crop.Tomatoes), 4460, 690);
        room.Take(Soils.NewPot(grown: Crop.Lollipops), 4590, 690);
        room.AddPlanter(1494, 690, Crop.Lollipops);
        room.Take(Crop.Tomatoes.NewSeed(), 4200, 740);
        room.Take(Crop.Pumpkins.NewSeed(), 4270, 740);
        room.Take(Crop.Lollipops.NewSeed(), 4350, 740);
    }
}
