using static Content.HairStyle;

namespace Content.Beauty;

/// <summary>What a hairdresser's tools make of hair, each a style further at every use. Together they know them all.</summary>
public static class Hairdos
{
    public static readonly Asset<GameObject> Cut = Of("Cut", Short, Bob, Sweep, Crop, Spikes);
    public static readonly Asset<GameObject> Curled = Of("Curled", Curls, Waves, Perm, Locks, Afro, Curl);
    public static readonly Asset<GameObject> Combed = Of("Combed", Straight, Ponytail, Plaits, Pigtails, Bun, Wreath, Puffs, Fountain);

    private static Asset<GameObject> Of(string name, params HairStyle[] styles) => new($"Hairdos/{name}", () =>
    {
        Piece all = Piece.Wrap(new GameObject(name));
        foreach (HairStyle style in styles) all.Joint($"{style}").Lit().AddHair(style, Color.White);
        return all.GameObject;
    });
}
