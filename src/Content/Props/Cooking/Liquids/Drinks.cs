namespace Content.Cooking;

/// <summary>The colours of all drinks. A vessel knows its drink only by its colour.</summary>
public static class Drinks
{
    public static readonly Color Water = Color.Hex(0x8fdcf2);
    public static readonly Color Milk = Color.White;
    public static readonly Color OrangeJuice = Color.Hex(0xff9f3d);
    public static readonly Color BerryJuice = Color.Hex(0xf0657f);
    public static readonly Color AppleJuice = Color.Hex(0xa9d45c);
    public static readonly Color Lemonade = Color.Hex(0xffe066);
    public static readonly Color Cocoa = Color.Hex(0xb57a52);
    public static readonly Color Tea = Color.Hex(0xd98b45);
}
