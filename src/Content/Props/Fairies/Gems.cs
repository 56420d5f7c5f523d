using static Content.Pictures.Campsite;

namespace Content.Fairies;

/// <summary>Gems of five colours. In a horn, they colour the fireflies that come out of it.</summary>
public static class Gems
{
    internal static readonly Asset<SocketTag> Place = SocketTagValues.DefineTag("GEM");

    public static readonly Asset<GameObject>[] Templates =
    [
        Template("red", GemRed, 0xf8564f), Template("yellow", GemYellow, 0xffd02e), Template("green", GemGreen, 0x43b86c),
        Template("blue", GemBlue, 0x4a9fe8), Template("violet", GemViolet, 0x8d6fd6),
    ];

    public static Toy New(Picture look, Color colour)
    {
        Toy gem = Toy.Loose(look, Stuff.Stone).Says(Sounds.Magic.Sparkle).Tagged(Place);
        gem.Root.Add<DataHolderString>().values = ["Gem"];
        gem.Root.Add<DataHolderColor>().values = [Color.Lerp(colour, Color.White, 0.4f)];
        gem.Tapped.Spins().Puffs(Puff.Sparkles);
        return gem;
    }

    private static Asset<GameObject> Template(string name, Picture look, int colour) =>
        Toy.Template($"Gem {name}", () => New(look, Color.Hex(colour)));
}
