using static Content.Pictures.Campsite;

namespace Content.Fairies;

/// <summary>Gems of five colours. The gem in a <see cref="FireflyHorns">horn</see> colours the fireflies that come out of it.</summary>
public static class Gems
{
    /// <summary>The tag of the place for a gem in a horn.</summary>
    internal static readonly Asset<SocketTag> GemTag = SocketTagValues.DefineTag("GEM");

    public static readonly Asset<GameObject>[] Templates =
    [
        Template("red", GemRed, 0xf8564f), Template("yellow", GemYellow, 0xffd02e), Template("green", GemGreen, 0x43b86c),
        Template("blue", GemBlue, 0x4a9fe8), Template("violet", GemViolet, 0x8d6fd6),
    ];

    public static Toy New(Picture look, Color color)
    {
        Toy gem = Toy.Loose(look, Stuff.Stone).Says(Sounds.Magic.Sparkle).Tagged(GemTag);
        gem.Root.Add<DataHolderString>().values = ["Gem"]; // by which the horn knows it
        gem.Root.Add<DataHolderColor>().values = [Color.Lerp(color, Color.White, 0.4f)]; // of the fireflies, paler than the gem
        gem.Tapped.Spins().Puffs(Puff.Sparkles);
        return gem;
    }

    private static Asset<GameObject> Template(string name, Picture look, int color) =>
        Toy.Template($"Gem {name}", () => New(look, Color.Hex(color)));
}
