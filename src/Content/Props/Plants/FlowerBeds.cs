using static Content.Pictures.Garden;

namespace Content.Plants;

/// <summary>A bed of flowers that play a tune and grow when they are watered, and the can for that.</summary>
public static class FlowerBeds
{
    private const float GROWN_BY = 1.3f, GROWS_FOR = 20; // seconds

    public static void AddFlowerBed(this Stage room, float x, float y, Picture soil, params Picture[] plants)
    {
        Piece bed = room.Stand("Flower bed", x, y, shadow: 150).Layers(soil);
        Switch watered = bed.Lure(Soils.SOIL, 0, -190, 280, 200).Watered(GROWS_FOR);
        watered.TurnedOn.Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, 100);
        foreach ((int place, Picture plant) in plants.Index())
        {
            Piece stem = bed.Put(plant, -90 + place * 62, -50);
            watered.Grows(stem, GROWN_BY);
            stem.Pressed().Swings(degrees: 12).Sounds(Sounds.Play.XylophoneKeys[place * 2]).Puffs(Puff.Sparkles, 0, -60);
        }
        bed.Put(FlowerBedFront).Pressed().Wobbles(bed).Sounds(Sounds.Playground.Dig).Puffs(Puff.Soil, 0, -50);
    }

    public static Toy NewWateringCan() => Toy.Loose(WateringCan, Stuff.LightMetal, high: 64)
        .ReactsOver(Soils.SOIL, tilt: 30, Sounds.Water.Spray, Puff.Drops, 60, -20).Waters();
}
