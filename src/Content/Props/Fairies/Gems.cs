using static Content.Pictures.Campsite;

namespace Content.Fairies;

/// <summary>
/// Toy gems of five colours. A gem fits into one of the <see cref="FireflyHorns"/>, and gives its colour to the fireflies of that horn.
/// </summary>
public static class Gems
{
    /// <summary>The tag by which gems fit into a horn.</summary>
    internal static readonly Asset<SocketTag> GemTag = SocketTagValues.DefineTag("GEM");

    /// <summary>A gem of each colour, for whatever gives the child new gems.</summary>
    public static readonly Asset<GameObject>[] Templates =
    [
        Template("red", GemRed, 0xf8564f), Template("yellow", GemYellow, 0xffd02e), Template("green", GemGreen, 0x43b86c),
        Template("blue", GemBlue, 0x4a9fe8), Template("violet", GemViolet, 0x8d6fd6),
    ];

    /// <summary>Makes a gem.</summary>
    /// <param name="color">The colour of the picture. The fireflies are paler.</param>
    public static Toy New(Picture look, Color color)
    {
        Toy gem = Toy.FromPicture(look, Stuff.Stone).SoundsWhenTapped(Sounds.Magic.Sparkle).FitsInto(GemTag);
        gem.Root.Add<DataHolderString>().values = ["Gem"]; // a horn asks for this word
        gem.Root.Add<DataHolderColor>().values = [Color.Lerp(color, Color.White, 0.4f)]; // for the fireflies
        gem.Tapped.Spins().Puffs(Puff.Sparkles);
        return gem;
    }

    private static Asset<GameObject> Template(string name, Picture look, int color) =>
        Toy.Template($"Gem {name}", () => New(look, Color.Hex(color)));
}
