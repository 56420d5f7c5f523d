using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>A whale out at sea. Only its breath is seen at first. At a touch it comes up, sings, and dives again.</summary>
public static class SingingWhales
{
    private const float SINGING_SECONDS = 2.6f;
    private const float SPLASH_FRAME_SECONDS = 0.14f;

    public static void AddSingingWhale(this Stage room, float x, float y)
    {
        Piece sea = room.AddGroup("Singing whale", x, y);
        Piece breath = sea.Put(Splash1).Scaled(0.5f);
        sea.Always().Animates(breath, secondsEach: 0.7f, Splash1, Splash2).Streams(Puff.Bubbles, 0, -10, perSecond: 0.5f);
        Piece whale = sea.AddGroup("Whale", 0, 14);
        whale.Put(Icons.SpoutingWhale).ScaledToHeight(150);
        Piece splash = sea.AddGroup("Splash", 0, 16).Scaled(1.4f);

        Moment comesUp = sea.TouchArea(0, -20, width: 150, height: 110).Pressed()
            .ShowsBriefly(whale, SINGING_SECONDS).Hops(whale, height: 46, seconds: 0.8f)
            .Sounds(Sounds.Galley.WhaleSong).Puffs(Puff.Drops, 0, -130);
        comesUp.FlashesThrough(splash, SPLASH_FRAME_SECONDS, Splash1, Splash2, Splash3);
        Moment dives = comesUp.After(SINGING_SECONDS - SPLASH_FRAME_SECONDS);
        dives.Sounds(Sounds.Sea.Plunge).Puffs(Puff.Drops, 0, -20)
            .FlashesThrough(splash, SPLASH_FRAME_SECONDS, Splash3, Splash2, Splash1);
    }
}
