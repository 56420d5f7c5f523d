using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>
/// A round mirror that shows the person in front of it. Each touch steams it up for a while, with a funny drawing in the steam.
/// </summary>
public static class SteamyMirrors
{
    private const string GLASS = "Steamy mirror/Glass"; // the name by which the glass is found at each visit

    /// <summary>Makes the glass reflect people. The game finds this field by itself.</summary>
    private static readonly Fitting _reflecting = LookingGlasses.Oval(GLASS, halfWidth: 64, halfHeight: 64);

    /// <summary>Hangs the mirror on the wall.</summary>
    public static void AddSteamyMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.AddGroup("Mirror", x, y).Layers(Mirror);
        mirror.AddGroup("Glass").FindableAs(GLASS);
        Piece steam = mirror.Put(MirrorSteamCat);
        mirror.Pressed().Wobbles().ShowsBriefly(steam, seconds: 4)
            .Cycles(steam, MirrorSteamCat, MirrorSteamSmile, MirrorSteamMoustache, MirrorSteamCheeky)
            .SoundsInTurn(Sounds.Voice.Girl.Giggle, Sounds.Voice.Man.Hello, Sounds.Body.Toot, Sounds.Animal.Cat);
    }
}
