using static Content.Pictures.Club;

namespace Content.Lights;

/// <summary>
/// A string of coloured bulbs. The first touch lights them all, and later ones start other light shows. At nightfall, a show begins by
/// itself.
/// </summary>
public static class BulbStrings
{
    private const float BULB_SPACING = 76; // pixels
    private const int FILLING_SHOW = 2; // the number in LightsAnimation of the show in which the string fills with light

    private static readonly float[] _bulbYs = [11, 28, 40, 45, 45, 40, 28, 11]; // pixels below the string's ends

    /// <summary>Adds the string. The position is the middle between its two ends.</summary>
    /// <param name="size">With 1, the string is 612 pixels wide from end to end.</param>
    /// <returns>The component with the light shows, for a switch that works them, too.</returns>
    public static LightsAnimation AddBulbString(this Stage room, float x, float y, float size = 1)
    {
        Piece cord = room.AddGroup("Bulb string", x, y).Scaled(size).Layers(BulbString);
        for (int i = 0; i < _bulbYs.Length; i++) cord.Put(BulbOff, BulbX(i), _bulbYs[i]);
        Piece lamps = cord.AddGroup("Lamps").Glowing().IgnoredByFingers();
        List<GameObject> litBulbs = [];
        for (int i = 0; i < _bulbYs.Length; i++)
        {
            Color colour = DiscoColours.EquallyBright[i % DiscoColours.EquallyBright.Length];
            litBulbs.Add(lamps.AddLitBulb(BulbX(i), _bulbYs[i], colour).Hidden().GameObject);
        }

        cord.Pressed().Swings(degrees: 3).Sounds(Sounds.Switch.Lamp);
        LightsAnimation shows = cord.Add<LightsAnimation>();
        shows.lightsList = litBulbs;
        shows.currentAnimation = FILLING_SHOW; // so the first touch begins the next show, which lights all bulbs

        // By night, the string fills with light again and again.
        Switch night = cord.AtNight();
        night.TurnedOn.Does(shows.PutOut, shows.StartLightAnimation3);
        night.TurnedOff.Does(shows.PutOut);
        return shows;
    }

    /// <summary>Adds a shining bulb. The position is that of its socket, from which it hangs.</summary>
    internal static Piece AddLitBulb(this Piece lamps, float x, float y, Color colour)
    {
        Piece lit = lamps.AddGroup("Bulb", x, y);
        Color glass = Color.Lerp(colour, Color.White, 0.3f); // a little paler than the glow
        lit.Put(Pictures.Common.Glow, 0, 30).Tinted(colour);
        lit.Put(BulbWhite).Tinted(glass);
        return lit;
    }

    private static float BulbX(int index) => (index - (_bulbYs.Length - 1) / 2f) * BULB_SPACING;
}
