namespace Content.Water;

/// <summary>A drinking fountain: it spouts at a touch, and dies down.</summary>
public static class DrinkingFountains
{
    private const float FULL_SPOUT = 40; // drops a second

    public static void AddDrinkingFountain(this Stage room, float x, float y)
    {
        Piece fountain = room.Stand("Drinking fountain", x, y, shadow: 36).Layers(Pictures.Playground.DrinkingFountain);
        fountain.Shelf(-44, 44, -120).Bathes();
        ParticleSystemEntity water = Puff.Drops.StreamFrom(fountain.Thing("Spout", 0, -140), FULL_SPOUT);
        water.shapeAngle = 12;
        water.speed = new Vector2(3.2f, 4);
        water.lifetime = new Vector2(0.9f);

        ParticleSystemEmissionLerp ebb = fountain.Add<ParticleSystemEmissionLerp>();
        ebb.particleEntity = water;
        ebb.defaultValue = FULL_SPOUT;
        ebb.duration = 3;
        ebb.inSaveHierarchy = true;
        fountain.Pressed().Wobbles().Sounds(Sounds.Water.Fill).Does(ebb.Revert, water.Play, ebb.Execute);
    }
}
