using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>A fireplace, which flares up at a touch.</summary>
public static class Fireplaces
{
    /// <returns>Its mantelpiece.</returns>
    public static Surface AddFireplace(this Stage room, float x, float y)
    {
        Piece fireplace = room.Stand("Fireplace", x, y, shadow: 158).Layers(Fireplace).Answers(Sounds.Door.Knock);
        fireplace.Light(0, -60, size: 0.5f);
        Piece fire = fireplace.Thing("Fire").Glowing().Layers(FireGlow, FireLogs);
        Piece flames = fire.Put(Fire1);
        fire.Always().Flickers(flames, secondsEach: 0.16f, Fire1, Fire2, Fire3);
        fire.Pressed().Wobbles(flames).Sounds(Sounds.House.Ignite).Puffs(Puff.Sparkles, 0, -70);
        fireplace.Layers(FireplaceFront);

        return fireplace.Shelf(-152, 152, -210);
    }
}
