using static Content.Accessory;

namespace Content;

/// <summary>
/// Clothes, hats, glasses and shoes for everyday life. The names are those of their pictures, and the numbers are colours. All of them fit
/// everybody, but only babies wear a <see cref="Cut.BabySuit"/>, and they wear nothing else on their bodies.
/// </summary>
public static class Clothes
{
    public static readonly Garment Tee = new("tee", Cut.Shirt, 0x2fb3ae);
    public static readonly Garment Pullover = new("pullover", Cut.Shirt, 0x8d65c5);
    public static readonly Garment PyjamaTop = new("pyjama-top", Cut.Shirt, 0x6c8fe0);
    public static readonly Garment CookJacket = new("cook-jacket", Cut.Shirt, 0xffffff);
    public static readonly Garment PirateShirt = new("pirate-shirt", Cut.Shirt, 0x7a4a9e);
    public static readonly Garment Jeans = new("jeans", Cut.Pants, 0x5b7fc7);
    public static readonly Garment Shorts = new("shorts", Cut.Pants, 0xf28b4a);
    public static readonly Garment Skirt = new("skirt", Cut.Pants, 0xf8564f);
    public static readonly Garment PyjamaTrousers = new("pyjama-trousers", Cut.Pants, 0x6c8fe0);
    public static readonly Garment CookTrousers = new("cook-trousers", Cut.Pants, 0xeef3fb);
    public static readonly Garment PirateTrousers = new("pirate-trousers", Cut.Pants, 0x3d5a98);
    public static readonly Garment Dungarees = new("dungarees", Cut.Dungarees, 0x3f8fc4);
    public static readonly Garment Dress = new("dress", Cut.Dress, 0xf8749f);
    public static readonly Garment MaternityDress = new("maternity-dress", Cut.MaternityDress, 0x2fb3ae);
    public static readonly Garment Raincoat = new("raincoat", Cut.Jacket, 0xffc93c);
    public static readonly Garment Apron = new("apron", Cut.Apron, 0x7fcdc0);
    public static readonly Garment SafetyVest = new("safety-vest", Cut.Apron, 0xff8a3d);
    public static readonly Garment BearSuit = new("bear-suit", Cut.BabySuit, 0xc98a5b);
    public static readonly Garment StripedSuit = new("striped-suit", Cut.BabySuit, 0xf8749f);
    public static readonly Garment DuckSuit = new("duck-suit", Cut.BabySuit, 0xffd23f);

    public static readonly Accessory Cap = Hat("cap", Stuff.Cloth);
    public static readonly Accessory WoollyHat = Hat("woolly-hat", Stuff.Cloth);
    public static readonly Accessory CookHat = Hat("cook-hat", Stuff.Cloth);
    public static readonly Accessory PirateHat = Hat("pirate-hat", Stuff.Cloth);
    public static readonly Accessory RainHat = Hat("rain-hat", Stuff.Cloth);
    public static readonly Accessory StrawHat = Hat("straw-hat", Stuff.Plant);
    public static readonly Accessory PartyHat = Headdress("party-hat", Stuff.Paper);
    public static readonly Accessory Crown = Headdress("crown", Stuff.LightMetal);
    public static readonly Accessory Helmet = Hat("helmet", Stuff.Plastic);
    public static readonly Accessory Headphones = Headdress("headphones", Stuff.Plastic);
    public static readonly Accessory FireHelmet = Hat("fire-helmet", Stuff.Plastic);
    public static readonly Accessory TopHat = Hat("top-hat", Stuff.Cloth);
    public static readonly Accessory Bow = Headdress("bow", Stuff.Cloth);
    public static readonly Accessory CatEars = Headdress("cat-ears", Stuff.Plush with { Knock = Sounds.Animal.Cat });
    public static readonly Accessory Hood = Hat("hood", Stuff.Cloth) with { Tint = Raincoat.Color, SetUp = ClothingPowers.CoversHair };
    public static readonly Accessory Headscarf = Wig("headscarf");

    public static readonly Accessory RoundGlasses = Glasses("glasses-round");
    public static readonly Accessory SquareGlasses = Glasses("glasses-square");
    public static readonly Accessory Sunglasses = Glasses("sunglasses");
    public static readonly Accessory Eyepatch = Glasses("eyepatch");
    public static readonly Accessory DivingMask = Glasses("diving-mask");
    public static readonly Accessory Goggles = Glasses("goggles");

    public static readonly Accessory Scarf = RoundTheNeck("scarf", Stuff.Cloth);
    public static readonly Accessory Medal = RoundTheNeck("medal", Stuff.LightMetal);
    public static readonly Accessory Stethoscope = RoundTheNeck("stethoscope", Stuff.Plastic with { Knock = Sounds.ToyMusic.Drum });

    public static readonly Pair Sneakers = PairOf("sneaker", Figure.ShoeTag, Stuff.Cloth);
    public static readonly Pair Sandals = PairOf("sandal", Figure.ShoeTag, Stuff.Plastic);
    public static readonly Pair PartyShoes = PairOf("party-shoe", Figure.ShoeTag, Stuff.Plastic);
    public static readonly Pair BalletShoes = PairOf("ballet-shoe", Figure.ShoeTag, Stuff.Cloth);
    public static readonly Pair RainBoots = PairOf("rain-boot", Figure.ShoeTag, Stuff.Ball);
    public static readonly Pair Slippers = PairOf("bunny-slipper", Figure.ShoeTag, Stuff.Plush);
    public static readonly Pair Socks = PairOf("sock", Figure.ShoeTag, Stuff.Cloth, ClothingPowers.BecomesSock);
    public static readonly Pair MuddyBoots = PairOf("muddy-boot", Figure.ShoeTag, Stuff.Heavy, ClothingPowers.SpreadsMud);
    public static readonly Pair RollerSkates = PairOf("roller-skate", Figure.ShoeTag, Stuff.Plastic with { Knock = Sounds.Tap.Spin });
    public static readonly Pair IceSkates = PairOf("ice-skate", Figure.ShoeTag, Stuff.Metal);
    public static readonly Pair Skis = new(Ski(Side.Right), Ski(Side.Left));
    public static readonly Pair Mittens = PairOf("mitten", Figure.GloveTag, Stuff.Cloth);
    public static readonly Pair GardenGloves = PairOf("garden-glove", Figure.GloveTag, Stuff.Cloth);
    public static readonly Accessory Glove =
        new("clothes/glove", () => SocketTagValues.CHARACTER_GLOVE_RIGHT, Stuff.Cloth) { SetUp = ClothingPowers.ShowsOnBothHands };

    /// <summary>Everything to wear that any class of this project declares in a static readonly field.</summary>
    public static IReadOnlyList<Wearable> All => [.. DeclaredObjects.FindAll<Wearable>(typeof(Clothes).Assembly)];

    private static Accessory Ski(Side side) =>
        new("mountain/ski", () => Figure.ShoeTag(side), Stuff.Wood with { Knock = Sounds.Handling.Throw })
        { SetUp = ClothingPowers.HangsUpright };
}
