using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>Out at sea something breathes. At a touch a whale comes up, sings, and is gone again.</summary>
public static class SingingWhales
{
    // Seconds, seconds for a picture.
    private const float STAYS = 2.6f;
    private const float SPLASH = 0.14f;

    public static void AddSingingWhale(this Stage room, float x, float y)
    {
        Piece place = room.Thing("Singing whale", x, y);
        Piece breath = place.Put(Splash1).Scaled(0.5f);
        place.Always().Flickers(breath, 0.7f, Splash1, Splash2).Streams(Puff.Bubbles, 0, -10, perSecond: 0.5f);
        Piece whale = place.Thing("Whale", 0, 14);
        whale.Put(Icons.SpoutingWhale).High(150);
        Piece splash = place.Thing("Splash", 0, 16).Scaled(1.4f);
        Moment up = place.TouchArea(0, -20, 150, 110).Pressed().Flashes(whale, STAYS).Hops(whale, height: 46, seconds: 0.8f)
            .Sounds(Sounds.Galley.WhaleSong).Puffs(Puff.Drops, 0, -130);
        up.FlashesThrough(splash, SPLASH, Splash1, Splash2, Splash3);
        up.After(STAYS - SPLASH).Sounds(Sounds.Sea.Plunge).Puffs(Puff.Drops, 0, -20)
            .FlashesThrough(splash, SPLASH, Splash3, Splash2, Splash1);
    }
}
