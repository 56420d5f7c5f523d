using static Content.Pictures.Club;

namespace Content.Lights;

/// <summary>
/// Coloured bulbs on a string. The first touch lights them all, and later ones have them light up in other ways; at nightfall they do so by
/// themselves.
/// </summary>
public static class BulbStrings
{
    private const float FIRST = -266; // pixels
    private const float APART = 76; // pixels

    private static readonly float[] _hangAt = [11, 28, 40, 45, 45, 40, 28, 11]; // below the ends of the string

    private const int ALL_AT_ONCE = 3; // of its shows

    /// <param name="size">1 is 612 pixels wide.</param>
    /// <returns>For a switch that works it, too.</returns>
    public static LightsAnimation AddBulbString(this Stage room, float x, float y, float size = 1)
    {
        Piece cord = room.Thing("Bulb string", x, y).Scaled(size).Layers(BulbString);
        foreach ((int i, float hang) in _hangAt.Index()) cord.Put(BulbOff, FIRST + i * APART, hang);
        Piece lamps = cord.Thing("Lamps").Glowing().IgnoredByFingers();
        Piece[] lit =
        [
            .. _hangAt.Select((hang, i) =>
                lamps.LitBulb(FIRST + i * APART, hang, DiscoColours.Bright[i % DiscoColours.Bright.Length]).Hidden()),
        ];

        cord.Pressed().Swings(degrees: 3).Sounds(Sounds.Switch.Lamp);
        LightsAnimation shows = cord.Add<LightsAnimation>();
        shows.lightsList = [.. lit.Select(bulb => bulb.GameObject)];
        shows.currentAnimation = ALL_AT_ONCE - 1;

        Switch night = cord.AtNight();
        night.TurnedOn.Does(shows.PutOut, shows.StartLightAnimation3);
        night.TurnedOff.Does(shows.PutOut);
        return shows;
    }

    /// <summary>Adds a bulb that shines, by its socket.</summary>
    internal static Piece LitBulb(this Piece lamps, float x, float y, Color colour)
    {
        Piece lit = lamps.Thing("Bulb", x, y);
        lit.Put(Pictures.Common.Glow, 0, 30).Tinted(colour);
        lit.Put(BulbWhite).Tinted(Color.Lerp(colour, Color.White, 0.3f));
        return lit;
    }
}
