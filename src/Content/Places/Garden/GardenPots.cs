using Content.Plants;

namespace Content;

/// <summary>The potting corner beyond the bee hive: plant pots, seeds to sow, a hose, and fruit to pick.</summary>
/// <remarks>Positions are pixels from the upper left corner of the garden.</remarks>
internal static class GardenPots
{
    public static void AddPottingCorner(this Stage room)
    {
        room.AddHose(4090, 600, ground: 716); // left of all the pots, since it sprays to the right

        Piece bench = room.AddFurniture("Potting bench", 4450, 594, shadowRadius: 150).Layers(Pictures.Garden.GardenTable)
            .WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = bench.AddTopOfGardenTable();
        top.AddToy(Crop.Tomatoes.NewSeedBag(), -84);
        top.AddToy(Crop.Pumpkins.NewSeedBag());
        top.AddToy(Crop.Lollipops.NewSeedBag(), 84);

        room.AddToy(Soils.Pot, 4390, 690);
        room.AddToy(Soils.BluePot, 4510, 690);
        room.AddToy(Soils.PotOfTomatoes, 4650, 690);
        room.AddToy(Soils.PotOfLollipops, 4770, 690);

        // These are by the greenhouse, where the vegetable bed has a free spot for a seed.
        room.AddPlanter(1494, 690, Crop.Lollipops);
        room.AddToy(Crop.Lollipops.NewSeed(), 1566, 746);

        // These lie in front of the pots.
        room.AddToy(Crop.Tomatoes.NewSeed(), 4436, 742);
        room.AddToy(Crop.Pumpkins.NewSeed(), 4466, 750);
        room.AddToy(Crop.Lollipops.NewSeed(), 4524, 744);
    }
}
