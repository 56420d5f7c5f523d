using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A mirror: each touch breathes on it, and somebody draws in the steam.</summary>
public static class SteamyMirrors
{
    public static void AddSteamyMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.Thing("Mirror", x, y).Layers(Mirror), steam = mirror.Put(MirrorSteamCat);
        mirror.Pressed().Wobbles().Flashes(steam, seconds: 4)
            .Cycles(steam, MirrorSteamCat, MirrorSteamSmile, MirrorSteamMoustache, MirrorSteamCheeky)
            .SoundsInTurn(Sounds.Voice.Girl.Giggle, Sounds.Voice.Man.Hello, Sounds.Body.Toot, Sounds.Animal.Cat);
    }
}
