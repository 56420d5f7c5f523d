using static Content.Pictures.Garden;

namespace Content.Plants;

/// <summary>A bed of flowers that play a tune, and the can that waters them: each time, they grow a little.</summary>
public static class FlowerBeds
{
    private const float DRIES_IN = 3; // seconds

    /// <param name="flowers">The first is open already; the further from it, the smaller they are.</param>
    public static void AddFlowerBed(this Stage room, float x, float y, Picture soil, params Picture[] flowers)
    {
        Piece bed = room.Stand("Flower bed", x, y, shadow: 150).Layers(soil);
        Moment watered = bed.Lure(Soils.SOIL, 0, -190, 280, 200).Watered(DRIES_IN).TurnedOn;
        watered.Sounds(Sounds.Farm.Sprout).Puffs(Puff.Sparkles, 0, 100);
        foreach ((int place, Picture flower) in flowers.Index())
        {
            Picture[] states = [PlantThirsty, PlantSeedling, PlantSmall, PlantLarge, flower];
            int state = Math.Max(0, states.Length - 1 - place);
            Piece stem = bed.Put(states[state], -90 + place * 62, -50);
            ActionSpriteAnimator growth = stem.FlipBook(states);
            growth.currentIndex = state;
            watered.Does(growth.Execute).Wobbles(stem);
            stem.Pressed().Swings(degrees: 12).Sounds(Sounds.Play.XylophoneKeys[place * 2]).Puffs(Puff.Sparkles, 0, -60);
        }
        bed.Put(FlowerBedFront).Pressed().Wobbles(bed).Sounds(Sounds.Playground.Dig).Puffs(Puff.Soil, 0, -50);
    }

    public static Toy NewWateringCan() => Toy.Loose(WateringCan, Stuff.LightMetal, height: 64)
        .ReactsOver(Soils.SOIL, tilt: 30, Sounds.Water.Spray, Puff.Drops, 60, -20).Waters();
}
