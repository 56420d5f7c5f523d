using static Content.HairStyle;

namespace Content.Beauty;

/// <summary>
/// The hairstyles that a hairdresser's tools make. Each use of a tool gives the next style of its list. Together, the lists have all
/// styles, so that a child can make each of them.
/// </summary>
public static class Hairdos
{
    public static readonly Asset<GameObject> Cut = StylesFor("Cut", Short, Bob, Sweep, Crop, Spikes);
    public static readonly Asset<GameObject> Curled = StylesFor("Curled", Curls, Waves, Perm, Locks, Afro, Curl);
    public static readonly Asset<GameObject> Combed =
        StylesFor("Combed", Straight, Ponytail, Plaits, Pigtails, Bun, Wreath, Puffs, Fountain);

    /// <summary>Makes a template with one part for each style, as <see cref="CharacterHair.ChangeStyle"/> needs it.</summary>
    private static Asset<GameObject> StylesFor(string name, params HairStyle[] styles) => new($"Hairdos/{name}", () =>
    {
        Piece list = Piece.Wrap(new GameObject(name));
        foreach (HairStyle style in styles) list.AddPivot($"{style}").LitByLamps().AddHair(style, Color.White); // keeps people's own colour
        return list.GameObject;
    });
}
