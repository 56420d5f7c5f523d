namespace Content;

/// <summary>The colours of people's skin and hair.</summary>
public static class Tones
{
    // Skin, from light to dark. None may share its red, green or blue with the colour of a stung face: see BeeHives.Stung.
    public static readonly Color Porcelain = Color.Hex(0xffdcc2);
    public static readonly Color Peach = Color.Hex(0xf8c8a0);
    public static readonly Color Honey = Color.Hex(0xe3a771);
    public static readonly Color Caramel = Color.Hex(0xc4824f);
    public static readonly Color Cocoa = Color.Hex(0x935d3e);
    public static readonly Color Espresso = Color.Hex(0x6d4334);

    // Hair.
    public static readonly Color Black = Color.Hex(0x43304f);
    public static readonly Color Brown = Color.Hex(0x6b4034);
    public static readonly Color Chestnut = Color.Hex(0x9a5230);
    public static readonly Color Ginger = Color.Hex(0xe6793a);
    public static readonly Color Blond = Color.Hex(0xf6c65f);
    public static readonly Color Silver = Color.Hex(0xcfc8da);
    public static readonly Color Pink = Color.Hex(0xf47fb0);
    public static readonly Color Teal = Color.Hex(0x35aeb0);
}
