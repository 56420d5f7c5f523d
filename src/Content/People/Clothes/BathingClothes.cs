namespace Content;

/// <summary>Clothes for the pool and the beach. The names are those of their pictures, and the numbers are colours.</summary>
public static class BathingClothes
{
    public static readonly Garment Swimsuit = new("swimsuit", Cut.Dress, 0xff7f9f);
    public static readonly Garment Trunks = new("trunks", Cut.Pants, 0x3f9fe0);
    public static readonly Garment SwimShirt = new("swim-shirt", Cut.Shirt, 0xffc93c);
    public static readonly Garment BabySwimsuit = new("baby-swimsuit", Cut.BabySuit, 0x8fd36a);
    public static readonly Accessory SwimCap = Accessory.Hat("swim-cap", Stuff.Ball) with { Tint = Color.Hex(0x38b3b0) };

    public static readonly Pair Flippers = Accessory.PairOf("flipper", Figure.ShoeTag, Stuff.Ball);

    /// <summary>Returns a swim cap in another colour.</summary>
    public static Accessory CapIn(int color) => SwimCap with { Tint = Color.Hex(color) };
}
