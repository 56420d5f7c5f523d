using static Content.Clothes;
using static Content.HairStyle;
using static Content.BodyKind;
using static Content.Pictures.Faces;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>Everybody in town. Each is put into one place only.</summary>
public static class Cast
{
    private static readonly Color _porcelain = Color.Hex(0xffdcc2), _peach = Color.Hex(0xf8c8a0), _honey = Color.Hex(0xe3a771);
    private static readonly Color _caramel = Color.Hex(0xc4824f), _cocoa = Color.Hex(0x935d3e), _espresso = Color.Hex(0x6d4334);
    private static readonly Color _black = Color.Hex(0x43304f), _brown = Color.Hex(0x6b4034), _chestnut = Color.Hex(0x9a5230);
    private static readonly Color _ginger = Color.Hex(0xe6793a), _blond = Color.Hex(0xf6c65f), _silver = Color.Hex(0xcfc8da);
    private static readonly Color _pink = Color.Hex(0xf47fb0), _teal = Color.Hex(0x35aeb0);

    // In the living room.
    public static readonly CastMember Granny =
        new("Granny", Woman, _porcelain, Bun, _silver, Skirt.In(0x5c6fb5), Pullover.In(0xb78be0), Sneakers, RoundGlasses);
    public static readonly CastMember Dad =
        new("Dad", Man, _cocoa, Short, _black, Jeans.In(0x4b5aa8), Tee.In(0xffc23d), Sneakers);
    public static readonly CastMember Ollie =
        new("Ollie", Boy, _peach, Sweep, _ginger, Jeans, Tee.In(0x6fbf5a), Socks) { Mood = Laugh, Paint = Freckles };
    public static readonly CastMember Zuri =
        new("Zuri", TeenGirl, _espresso, Afro, _black, Jeans.In(0x7fb4ee), Tee.In(0xf8749f), Sandals) { Mood = Wonder };
    public static readonly CastMember Pia = new("Pia", BabyGirl, _espresso, Fountain, _black, StripedSuit) { Mood = Wonder };

    // In the kitchen.
    public static readonly CastMember Cook =
        new("Cook", Man, _caramel, Crop, _black, CookTrousers, CookJacket, Apron, CookHat) { Beard = BeardStyle.Moustache };
    public static readonly CastMember Mum =
        new("Mum", Woman, _caramel, Waves, _brown, MaternityDress, PartyShoes) { Lipstick = Color.Hex(0xe0245a) };
    public static readonly CastMember Bo = new("Bo", BabyBoy, _caramel, Curl, _brown, DuckSuit) { Mood = Laugh };

    // In the bedroom and the bathroom.
    public static readonly CastMember Mila = new("Mila", Girl, _honey, Pigtails, _chestnut, PyjamaTrousers, PyjamaTop, Slippers);
    public static readonly CastMember Uncle =
        new("Uncle", Man, _porcelain, Short, _ginger, PyjamaTrousers, PyjamaTop) { Beard = BeardStyle.Beard };
    public static readonly CastMember Poppy =
        new("Poppy", Girl, _peach, Bun, _ginger, Dress.In(0x8fd36a), PartyShoes) { Mood = Laugh };
    public static readonly CastMember Idris =
        new("Idris", Boy, _caramel, Curls, _black, PyjamaTrousers.In(0xffb02e), PyjamaTop.In(0xffb02e));
    public static readonly CastMember Noor =
        new("Noor", BabyGirl, _honey, Curl, _black, StripedSuit.In(0xffb95c)) { Mood = Laugh };
    public static readonly CastMember Teddy = new("Teddy", BabyBoy, _porcelain, Curl, _blond, BearSuit);
    public static readonly CastMember Kofi =
        new("Kofi", Boy, _cocoa, Crop, _black, PyjamaTrousers.In(0x5fb548), PyjamaTop.In(0x5fb548)) { Mood = Laugh };
    public static readonly CastMember Hattie = new("Hattie", Girl, _peach, Pigtails, _ginger) { Mood = Laugh };
    public static readonly CastMember Tess = new("Tess", Woman, _cocoa, Bob, _black, Jeans, Tee.In(0x7fc6a8), Slippers);

    // In the shop.
    public static readonly CastMember Shopkeeper =
        new("Shopkeeper", Woman, _honey, Bob, _black, Jeans, Tee.In(0xfff3df), Apron.In(0xf28b6a), Sneakers, SquareGlasses);
    public static readonly CastMember Rosa =
        new("Rosa", TeenGirl, _peach, Plaits, _pink, Tee.In(0xfff3df), Dungarees, Sneakers, Crown);
    public static readonly CastMember Mabel = new("Mabel", Woman, _porcelain, Bun, _chestnut, Dress.In(0x8d7fd6), PartyShoes);
    public static readonly CastMember Tilly =
        new("Tilly", Girl, _caramel, Puffs, _brown, Skirt.In(0x2fb3ae), Tee.In(0xffb02e), Sneakers) { Mood = Laugh };
    public static readonly CastMember Hugo = new("Hugo", TeenBoy, _peach, Sweep, _brown, Jeans, Tee.In(0x8fd07a), Sneakers);

    // In the street and the garden.
    public static readonly CastMember Neighbour =
        new("Neighbour", Woman, _espresso, Perm, _black, Dress.In(0xf8564f), Sandals) { Lipstick = Color.Hex(0xc6265a) };
    public static readonly CastMember Edith =
        new("Edith", Woman, _porcelain, Perm, _silver, Jeans.In(0x5c6fb5), Pullover.In(0x7fb7e6), Sneakers, RoundGlasses);
    public static readonly CastMember Remy =
        new("Remy", Boy, _cocoa, Curls, _black, Jeans.In(0x3f8fe0), Tee.In(0xffd53f), Sneakers) { Mood = Laugh };
    public static readonly CastMember Firefighter =
        new("Firefighter", Woman, _caramel, Curls, _brown, Jeans.In(0x58566f), Pullover.In(0xffb02e), RainBoots);
    public static readonly CastMember Lulu = new("Lulu", BabyGirl, _caramel, Fountain, _chestnut, DuckSuit.In(0x8fd6f5));
    public static readonly CastMember Jin =
        new("Jin", TeenBoy, _honey, Sweep, _black, Jeans.In(0x58566f), Pullover.In(0x3fb8e8), Sneakers, Cap);
    public static readonly CastMember Grandpa =
        new("Grandpa", Man, _peach, Wreath, _silver, Tee.In(0xf8564f), Dungarees.In(0x5fa05a), RainBoots, StrawHat)
        { Beard = BeardStyle.Beard };
    public static readonly CastMember Nia = new("Nia", Girl, _espresso, Locks, _black, Jeans, Raincoat, RainBoots, RainHat);
    public static readonly CastMember Lotte =
        new("Lotte", Girl, _peach, Pigtails, _blond, Dress.In(0xf8564f), Sandals) { Mood = Laugh };
    public static readonly CastMember Otto = new("Otto", BabyBoy, _peach, Curl, _ginger) { Mood = Laugh };
    public static readonly CastMember Amir =
        new("Amir", Man, _honey, Sweep, _black, Jeans.In(0x4b5aa8), Tee.In(0xf8705c), Sandals, Clothes.Sunglasses)
        { Beard = BeardStyle.Beard, Mood = Laugh };
    public static readonly CastMember Wren =
        new("Wren", BabyGirl, _porcelain, Fountain, _brown, StripedSuit.In(0xb78be0)) { Mood = Laugh };

    // At the playground.
    public static readonly CastMember Ada =
        new("Ada", Girl, _cocoa, Puffs, _black, Dress.In(0xffb02e), Sandals) { Mood = Laugh, Paint = PaintButterfly };
    public static readonly CastMember Max =
        new("Max", Boy, _porcelain, Spikes, _ginger, Jeans, Tee.In(0x3fb8e8), Sneakers) { Paint = PaintTiger };
    public static readonly CastMember Finn =
        new("Finn", TeenBoy, _caramel, Short, _brown, PirateTrousers, PirateShirt, RainBoots, PirateHat, Clothes.Eyepatch)
        { Mood = Laugh };
    public static readonly CastMember Elsie =
        new("Elsie", Girl, _porcelain, Ponytail, _blond, Skirt, Tee.In(0x8d65c5), PartyShoes);
    public static readonly CastMember Juno =
        new("Juno", BabyGirl, _peach, Fountain, _ginger, BearSuit.In(0xf9a8bf)) { Mood = Laugh };
    public static readonly CastMember Ravi =
        new("Ravi", Boy, _caramel, Sweep, _black, Jeans.In(0x4b5aa8), Tee.In(0xf8564f), Sandals);
    public static readonly CastMember Greta =
        new("Greta", Woman, _peach, Straight, _chestnut, Jeans, Tee.In(0xffc93c), Apron.In(0x8fd0c4), Sandals)
        { Mood = Laugh };

    /// <summary>One of each kind who lives nowhere, and waits in the strip of people.</summary>
    public static readonly IReadOnlyList<CastMember> Spare =
    [
        new("Sam", Man, _espresso, Locks, _black, Jeans, Pullover.In(0xffc93c), Sneakers, Scarf) { Beard = BeardStyle.Goatee },
        new("Ivy", Woman, _peach, Straight, _ginger, Dress.In(0x5fb548), PartyShoes) { EyeShadow = Color.Hex(0x8d65c5) },
        new("Leo", TeenBoy, _porcelain, Curls, _blond, Jeans, Tee.In(0xf28b4a), Sneakers, Headphones),
        new("Kit", TeenGirl, _caramel, Bob, _teal, Skirt.In(0x8d65c5), Pullover.In(0xffc93c), Sneakers, CatEars)
        { Paint = PaintCat },
        new("Omar", Boy, _honey, Crop, _brown, Jeans, Pullover.In(0x2fb3ae), Sneakers, WoollyHat, Mittens),
        new("June", Girl, _peach, Perm, _chestnut, Dress.In(0x6cc0d8), PartyShoes) { Paint = Freckles },
        new("Pip", BabyBoy, _cocoa, Curl, _brown, StripedSuit.In(0x8fd36a), PartyHat) { Mood = Laugh },
    ];

    /// <summary>All who are declared, here or beside their place.</summary>
    public static IReadOnlyList<CastMember> All => [.. Declared.In<CastMember>(typeof(Cast).Assembly)];
}
