namespace Content;

/// <summary>The colours that are set in code, to go with those of the pictures.</summary>
public static class Palette
{
    /// <summary>The darkest colour of the game, for texts and shades.</summary>
    public static readonly Color Plum = Color.Hex(0x3b2344);

    public static readonly Color Cream = Color.Hex(0xfffaf0);
    public static readonly Color Coral = Color.Hex(0xf8564f);
    public static readonly Color Sky = Color.Hex(0xbfe8f8);

    /// <summary>The colour of digits on a dark screen.</summary>
    public static readonly Color Screen = Color.Hex(0xa8f5d8);

    public static readonly IReadOnlyList<Color> Rainbow =
        [Coral, Color.Hex(0xff9a3d), Color.Hex(0xffd53f), Color.Hex(0x7ccb5a), Color.Hex(0x4fb0ec), Color.Hex(0xa67fe0)];

    /// <summary>The shade that lies over the room behind a popup.</summary>
    public static readonly Color Dim = Plum.WithAlpha(0.5f);
}
