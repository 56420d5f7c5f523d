using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A mirror: each touch breathes on it, and somebody draws in the steam.</summary>
public static class SteamyMirrors
{
    private const string GLASS = "Steamy mirror/Glass";

    private static readonly Fitting _reflecting = LookingGlasses.Oval(GLASS, 64, 64);

    public static void AddSteamyMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.Thing("Mirror", x, y).Layers(Mirror);
        mirror.Thing("Glass").Marked(GLASS);
        Piece steam = mirror.Put(MirrorSteamCat);
        mirror.Pressed().Wobbles().Flashes(steam, seconds: 4)
            .Cycles(steam, MirrorSteamCat, MirrorSteamSmile, MirrorSteamMoustache, MirrorSteamCheeky)
            .SoundsInTurn(Sounds.Voice.Girl.Giggle, Sounds.Voice.Man.Hello, Sounds.Body.Toot, Sounds.Animal.Cat);
    }
}
