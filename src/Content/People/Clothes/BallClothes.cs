namespace Content;

/// <summary>Clothes, crowns and masks for the ball at the castle. The names are those of their pictures.</summary>
public static class BallClothes
{
    public static readonly Garment Gown = new("gown", Cut.Dress, 0xff8fae);
    public static readonly Garment CourtCoat = new("court-coat", Cut.Shirt, 0x6f93e6);

    public static readonly Accessory KingsCrown = Accessory.Headdress("crown-king", Stuff.Metal);
    public static readonly Accessory PrincesCrown = Accessory.Headdress("crown-prince", Stuff.Metal);
    public static readonly Accessory HeartTiara = Accessory.Headdress("tiara-heart", Stuff.LightMetal);
    public static readonly Accessory StarTiara = Accessory.Headdress("tiara-star", Stuff.LightMetal);
    public static readonly Accessory FlowerCrown = Accessory.Headdress("flower-crown", Stuff.Plant);

    public static readonly Accessory CatMask = Accessory.Glasses("mask-cat");
    public static readonly Accessory FeatherMask = Accessory.Glasses("mask-feather");
    public static readonly Accessory SunMask = Accessory.Glasses("mask-sun");
    public static readonly Accessory ButterflyMask = Accessory.Glasses("mask-butterfly");
}
