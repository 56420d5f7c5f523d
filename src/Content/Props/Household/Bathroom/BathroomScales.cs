using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>Scales, whose needle swings at whatever comes down on them.</summary>
public static class BathroomScales
{
    public static void AddScales(this Stage room, float x, float y)
    {
        Piece scales = room.Stand("Scales", x, y, shadow: 60).Layers(Scales);
        Piece needle = scales.Put(ScalesNeedle, 0, -13);
        scales.Pressed().Wobbles().Swings(needle, degrees: 50).Sounds(Sounds.Tap.Spring);
        Surface top = scales.Shelf(-52, 52, -30).MadeOf(Grounds.Tiles);
        foreach (Moment weighed in new Moment[] { top.Landed, scales.Footing(0, -28).Given })
            weighed.Swings(needle, degrees: 80, seconds: 2).Sounds(Sounds.Tap.Boing);
    }
}
