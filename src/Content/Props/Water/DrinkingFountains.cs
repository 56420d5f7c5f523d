namespace Content.Water;

/// <summary>A drinking fountain. It spouts at a touch, and dies down.</summary>
public static class DrinkingFountains
{
    private const float DROPS_PER_SECOND = 40; // at the beginning

    public static void AddDrinkingFountain(this Stage room, float x, float y)
    {
        Piece fountain = room.AddFurniture("Drinking fountain", x, y, shadowRadius: 36).Layers(Pictures.Playground.DrinkingFountain);
        fountain.AddShelf(left: -44, right: 44, y: -120).FilledWithWater();

        ParticleSystemEntity water = Puff.Drops.StreamFrom(fountain.AddGroup("Spout", 0, -140), DROPS_PER_SECOND);
        water.shapeAngle = 12; // degrees
        water.speed = new Vector2(3.2f, 4); // from and to, in units a second
        water.lifetime = new Vector2(0.9f); // seconds

        ParticleSystemEmissionLerp dyingDown = fountain.Add<ParticleSystemEmissionLerp>();
        dyingDown.particleEntity = water;
        dyingDown.defaultValue = DROPS_PER_SECOND;
        dyingDown.duration = 3;
        dyingDown.inSaveHierarchy = true;

        // Revert comes first: the water may still be dying down from the last touch.
        fountain.Pressed().Wobbles().Sounds(Sounds.Water.Fill).Does(dyingDown.Revert, water.Play, dyingDown.Execute);
    }
}
