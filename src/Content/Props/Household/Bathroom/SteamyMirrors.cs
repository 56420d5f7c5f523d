using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>
/// A round mirror that shows the person in front of it. Each touch steams it up for a while, with a funny drawing in the steam.
/// </summary>
public static class SteamyMirrors
{
    private const float GLASS_RADIUS = 64; // pixels, in the mirror's picture

    private static readonly Fitting _reflecting = LookingGlasses.Oval("Steamy mirror/Glass", GLASS_RADIUS, GLASS_RADIUS);

    /// <summary>Hangs the mirror on the wall.</summary>
    public static void AddSteamyMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.AddGroup("Mirror", x, y).Layers(Mirror);
        mirror.AddGroup("Glass").CompletedBy(_reflecting);
        Piece steam = mirror.Put(MirrorSteamCat);

        // The first touch already shows the second drawing. So the sounds begin with that of the second.
        mirror.Pressed().Wobbles().ShowsBriefly(steam, seconds: 4)
            .Cycles(steam, MirrorSteamCat, MirrorSteamSmile, MirrorSteamMoustache, MirrorSteamCheeky)
            .PlaysNextSound(Sounds.Voice.Girl.Giggle, Sounds.Voice.Man.Hello, Sounds.Body.Toot, Sounds.Animal.Cat);
    }
}
