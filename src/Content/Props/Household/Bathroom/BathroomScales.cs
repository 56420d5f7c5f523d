using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>Bathroom scales. Their needle swings when somebody steps on them, or something lands there.</summary>
public static class BathroomScales
{
    /// <summary>Adds the scales, with their foot at this position.</summary>
    public static void AddScales(this Stage room, float x, float y)
    {
        Piece scales = room.AddFurniture("Scales", x, y, shadowRadius: 60).Layers(Scales);
        Piece needle = scales.Put(ScalesNeedle, 0, -13);
        scales.Pressed().Wobbles().Swings(needle, degrees: 50).Sounds(Sounds.Tap.Spring);
        Surface top = scales.AddShelf(left: -52, right: 52, y: -30).MadeOf(Grounds.Tiles);
        Holder person = scales.AddFoothold(0, -28);
        foreach (Moment weighed in new Moment[] { top.Landed, person.GivenByFinger })
            weighed.Swings(needle, degrees: 80, seconds: 2).Sounds(Sounds.Tap.Boing);
    }
}
