using static Content.Pictures.Garden;

namespace Content.Plants;

/// <summary>
/// Flower beds, and the can to water them. Each time that a bed is watered, all its flowers grow a little. At a touch, each flower plays a
/// note of its own.
/// </summary>
public static class FlowerBeds
{
    private const float SECONDS_TO_DRY = 3; // until the bed can be watered again
    private const float FIRST_FLOWER_X = -90; // pixels from the middle of the bed
    private const float FLOWER_SPACING = 62; // pixels

    /// <summary>Adds a flower bed by the middle of its foot.</summary>
    /// <param name="flowers">
    /// The open flowers, from left to right: at most four. Only the first is open at the beginning. The others are younger the further
    /// right they are.
    /// </param>
    public static void AddFlowerBed(this Stage room, float x, float y, Picture soil, params Picture[] flowers)
    {
        Piece bed = room.AddFurniture("Flower bed", x, y, shadowRadius: 150).Layers(soil);
        Piece lure = bed.AddLure(Soils.WATERING_LURE, 0, -190, width: 280, height: 200);
        Moment watered = lure.Watered(SECONDS_TO_DRY).TurnedOn;
        watered.Sounds(Sounds.Farm.Sprout).Puffs(Puff.Sparkles, 0, 100);
        for (int i = 0; i < flowers.Length; i++) bed.AddFlower(i, flowers[i], watered);
        bed.Put(FlowerBedFront).Pressed().Wobbles(bed).Sounds(Sounds.Playground.Dig).Puffs(Puff.Soil, 0, -50);
    }

    /// <summary>Makes a watering can, which tilts and sprays over anything that can be watered.</summary>
    public static Toy NewWateringCan() => Toy.FromPicture(WateringCan, Stuff.LightMetal, height: 64)
        .TiltsOverLure(Soils.WATERING_LURE, tilt: 30, Sounds.Water.Spray, Puff.Drops, 60, -20).Waters();

    /// <param name="index">How many flowers are on its left.</param>
    private static void AddFlower(this Piece bed, int index, Picture flower, Moment watered)
    {
        Picture[] states = [PlantThirsty, PlantSeedling, PlantSmall, PlantLarge, flower];
        int firstState = states.Length - 1 - index; // each flower is one state younger than the one on its left
        Piece stem = bed.Put(states[firstState], FIRST_FLOWER_X + index * FLOWER_SPACING, -50);
        ActionSpriteAnimator growth = stem.AddStepAnimation(states);
        growth.currentIndex = firstState;
        watered.Does(growth.Execute).Wobbles(stem);
        stem.Pressed().Swings(degrees: 12).Sounds(Sounds.ToyMusic.XylophoneKeys[index * 2]).Puffs(Puff.Sparkles, 0, -60);
    }
}
