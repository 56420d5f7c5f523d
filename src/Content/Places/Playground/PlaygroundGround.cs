using Framework.Custom;
using Framework.Extensions;

namespace Content;

/// <summary>The sandpit with its buried treasures, the drinking fountain and the picnic.</summary>
internal static class PlaygroundGround
{
    private const float FULL_SPOUT = 40; // drops a second

    /// <summary>It spouts at a touch, and dies down.</summary>
    public static void AddDrinkingFountain(this Stage room, float x, float y)
    {
        Piece fountain = room.Stand("Drinking fountain", x, y, shadow: 36).Layers(Pictures.Playground.DrinkingFountain);
        ParticleSystemEntity water = Puff.Drops.StreamFrom(fountain.Thing("Spout", 0, -140), FULL_SPOUT);
        (water.shapeAngle, water.speed) = (12, new Vector2(3.2f, 4));
        water.lifetime = new Vector2(0.9f);

        ParticleSystemEmissionLerp ebb = fountain.Add<ParticleSystemEmissionLerp>();
        (ebb.particleEntity, ebb.defaultValue, ebb.duration, ebb.inSaveHierarchy) = (water, FULL_SPOUT, 3, true);
        fountain.Pressed().Wobbles().Sounds(Sounds.Water.Fill).Does(ebb.Revert, water.Play, ebb.Execute);
    }

    public static void AddPicnic(this Stage room, float x, float y)
    {
        room.Bench(x, y);
        room.Food(Icons.Sandwich, x + 180, y + 14, high: 40);
        room.Food(Icons.Watermelon, x + 246, y - 10, high: 44);
        room.Toy(Icons.BabyBottle, Stuff.Plastic, x + 300, y + 20, high: 48).Sipped();
        room.Toy(Icons.Backpack, Stuff.Cloth, x - 176, y + 18, high: 66).Hangs().Says(Sounds.Handle.Zip);
        room.Toy(Icons.Ant, Stuff.Plastic, x + 364, y + 6, high: 28).Says(Sounds.Animal.Cricket).Tapped.Hops();
    }
}
