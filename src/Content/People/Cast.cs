using static Content.Clothes;
using static Content.HairStyle;
using static Content.BodyKind;
using static Content.Pictures.Faces;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>
/// The people of the town, by the place in which the child first meets them. Each of them exists once, so only one place may add them.
/// People of other lands, such as pirates, are declared beside their places. (How to read an entry: see <see cref="CastMember"/>.)
/// </summary>
public static class Cast
{
    // In the living room.
    public static readonly CastMember Granny =
        new("Granny", Woman, Porcelain, Bun, Silver, Skirt.In(0x5c6fb5), Pullover.In(0xb78be0), Sneakers, RoundGlasses);
    public static readonly CastMember Dad =
        new("Dad", Man, Cocoa, Short, Black, Jeans.In(0x4b5aa8), Tee.In(0xffc23d), Sneakers);
    public static readonly CastMember Ollie =
        new("Ollie", Boy, Peach, Sweep, Ginger, Jeans, Tee.In(0x6fbf5a), Socks) { Mood = Laugh, Paint = Freckles };
    public static readonly CastMember Zuri =
        new("Zuri", TeenGirl, Espresso, Afro, Black, Jeans.In(0x7fb4ee), Tee.In(0xf8749f), Sandals) { Mood = Wonder };
    public static readonly CastMember Pia = new("Pia", BabyGirl, Espresso, Fountain, Black, StripedSuit) { Mood = Wonder };
    public static readonly CastMember Lumi =
        new("Lumi", BabyBoy, Honey, Curl, Brown, StripedSuit.In(0x6cc0d8)) { Mood = Laugh };

    // In the kitchen.
    public static readonly CastMember Cook =
        new("Cook", Man, Caramel, Crop, Black, CookTrousers, CookJacket, Apron, CookHat) { Beard = BeardStyle.Moustache };
    public static readonly CastMember Mum =
        new("Mum", Woman, Caramel, Waves, Brown, MaternityDress, PartyShoes) { Lipstick = Color.Hex(0xe0245a) };
    public static readonly CastMember Bo = new("Bo", BabyBoy, Caramel, Curl, Brown, DuckSuit) { Mood = Laugh };
    public static readonly CastMember Tilda =
        new("Tilda", Girl, Caramel, Ponytail, Brown, Skirt.In(0xffbe46), Tee.In(0xf27a9a), Socks) { Mood = Laugh };

    // In the bedroom and the bathroom.
    public static readonly CastMember Mila = new("Mila", Girl, Honey, Pigtails, Chestnut, PyjamaTrousers, PyjamaTop, Slippers);
    public static readonly CastMember Uncle =
        new("Uncle", Man, Porcelain, Short, Ginger, PyjamaTrousers, PyjamaTop) { Beard = BeardStyle.Beard };
    public static readonly CastMember Poppy =
        new("Poppy", Girl, Peach, Bun, Ginger, Dress.In(0x8fd36a), PartyShoes) { Mood = Laugh };
    public static readonly CastMember Idris =
        new("Idris", Boy, Caramel, Curls, Black, PyjamaTrousers.In(0xffb02e), PyjamaTop.In(0xffb02e));
    public static readonly CastMember Noor =
        new("Noor", BabyGirl, Honey, Curl, Black, StripedSuit.In(0xffb95c)) { Mood = Laugh };
    public static readonly CastMember Bodo =
        new("Bodo", Boy, Porcelain, Curls, Blond, PirateTrousers, PirateShirt, Socks) { Mood = Laugh };
    public static readonly CastMember Teddy = new("Teddy", BabyBoy, Porcelain, Curl, Blond, BearSuit);
    public static readonly CastMember Kofi =
        new("Kofi", Boy, Cocoa, Crop, Black, PyjamaTrousers.In(0x5fb548), PyjamaTop.In(0x5fb548)) { Mood = Laugh };
    public static readonly CastMember Hattie = new("Hattie", Girl, Peach, Pigtails, Ginger) { Mood = Laugh };
    public static readonly CastMember Dotty = new("Dotty", BabyGirl, Peach, Fountain, Black) { Mood = Laugh };
    public static readonly CastMember Tess = new("Tess", Woman, Cocoa, Bob, Black, Jeans, Tee.In(0x7fc6a8), Slippers);

    // In the shop.
    public static readonly CastMember Shopkeeper =
        new("Shopkeeper", Woman, Honey, Bob, Black, Jeans, Tee.In(0xfff3df), Apron.In(0xf28b6a), Sneakers, SquareGlasses);
    public static readonly CastMember Rosa =
        new("Rosa", TeenGirl, Peach, Plaits, Pink, Tee.In(0xfff3df), Dungarees, Sneakers, Crown);
    public static readonly CastMember Mabel = new("Mabel", Woman, Porcelain, Bun, Chestnut, Dress.In(0x8d7fd6), PartyShoes);
    public static readonly CastMember Tilly =
        new("Tilly", Girl, Caramel, Puffs, Brown, Skirt.In(0x2fb3ae), Tee.In(0xffb02e), Sneakers) { Mood = Laugh };
    public static readonly CastMember Hugo = new("Hugo", TeenBoy, Peach, Sweep, Brown, Jeans, Tee.In(0x8fd07a), Sneakers);

    // In the street and the garden.
    public static readonly CastMember Neighbour =
        new("Neighbour", Woman, Espresso, Perm, Black, Dress.In(0xf8564f), Sandals) { Lipstick = Color.Hex(0xc6265a) };
    public static readonly CastMember Edith =
        new("Edith", Woman, Porcelain, Perm, Silver, Jeans.In(0x5c6fb5), Pullover.In(0x7fb7e6), Sneakers, RoundGlasses);
    public static readonly CastMember Remy =
        new("Remy", Boy, Cocoa, Curls, Black, Jeans.In(0x3f8fe0), Tee.In(0xffd53f), Sneakers) { Mood = Laugh };
    public static readonly CastMember Firefighter =
        new("Firefighter", Woman, Caramel, Curls, Brown, Jeans.In(0x58566f), Pullover.In(0xffb02e), RainBoots);
    public static readonly CastMember Lulu = new("Lulu", BabyGirl, Caramel, Fountain, Chestnut, DuckSuit.In(0x8fd6f5));
    public static readonly CastMember Jin =
        new("Jin", TeenBoy, Honey, Sweep, Black, Jeans.In(0x58566f), Pullover.In(0x3fb8e8), Sneakers, Cap);
    public static readonly CastMember Grandpa =
        new("Grandpa", Man, Peach, Wreath, Silver, Tee.In(0xf8564f), Dungarees.In(0x5fa05a), RainBoots, StrawHat)
        { Beard = BeardStyle.Beard };
    public static readonly CastMember Nia = new("Nia", Girl, Espresso, Locks, Black, Jeans, Raincoat, RainBoots, RainHat);
    public static readonly CastMember Lotte =
        new("Lotte", Girl, Peach, Pigtails, Blond, Dress.In(0xf8564f), Sandals) { Mood = Laugh };
    public static readonly CastMember Otto = new("Otto", BabyBoy, Peach, Curl, Ginger) { Mood = Laugh };
    public static readonly CastMember Amir =
        new("Amir", Man, Honey, Sweep, Black, Jeans.In(0x4b5aa8), Tee.In(0xf8705c), Sandals, Clothes.Sunglasses)
        { Beard = BeardStyle.Beard, Mood = Laugh };
    public static readonly CastMember Wren =
        new("Wren", BabyGirl, Porcelain, Fountain, Brown, StripedSuit.In(0xb78be0)) { Mood = Laugh };

    // On the street from the town house to the harbour.
    public static readonly CastMember Cleo =
        new("Cleo", TeenGirl, Cocoa, Plaits, Teal, Jeans.In(0x8d65c5), Tee.In(0xffd53f), Sneakers, Headphones) { Mood = Laugh };
    public static readonly CastMember Theo =
        new("Theo", Boy, Honey, Spikes, Brown, Jeans.In(0x4b5aa8), Tee.In(0xf8705c), Sneakers) { Mood = Laugh, Paint = Freckles };
    public static readonly CastMember Bruno =
        new("Bruno", Man, Caramel, Locks, Black, Jeans.In(0x58566f), Pullover.In(0xf28b4a), Sneakers, Scarf)
        { Beard = BeardStyle.Goatee, Mood = Laugh };
    public static readonly CastMember Skipper =
        new("Skipper", Man, Peach, Short, Silver, Jeans.In(0x3d5a98), Raincoat, RainBoots, RainHat) { Beard = BeardStyle.Beard };

    // In the part of the street that belongs to the people of the sea.
    public static readonly CastMember Marina =
        new("Marina", TeenGirl, Honey, Waves, Teal, Skirt.In(0x2fb3ae), Tee.In(0xf9a8bf), Sandals) { Mood = Laugh };
    public static readonly CastMember Arlo =
        new("Arlo", Boy, Peach, Spikes, Ginger, Jeans.In(0x3f9fc4), Tee.In(0xf28b4a), Sandals) { Mood = Laugh, Paint = Freckles };
    public static readonly CastMember Coral =
        new("Coral", Woman, Cocoa, Afro, Pink, Dress.In(0xf8705c), Sandals, Clothes.Sunglasses) { Mood = Laugh };

    // At the playground.
    public static readonly CastMember Ada =
        new("Ada", Girl, Cocoa, Puffs, Black, Dress.In(0xffb02e), Sandals) { Mood = Laugh, Paint = PaintButterfly };
    public static readonly CastMember Max =
        new("Max", Boy, Porcelain, Spikes, Ginger, Jeans, Tee.In(0x3fb8e8), Sneakers) { Paint = PaintTiger };
    public static readonly CastMember Finn =
        new("Finn", TeenBoy, Caramel, Short, Brown, PirateTrousers, PirateShirt, RainBoots, PirateHat, Clothes.Eyepatch)
        { Mood = Laugh };
    public static readonly CastMember Elsie =
        new("Elsie", Girl, Porcelain, Ponytail, Blond, Skirt, Tee.In(0x8d65c5), PartyShoes);
    public static readonly CastMember Juno =
        new("Juno", BabyGirl, Peach, Fountain, Ginger, BearSuit.In(0xf9a8bf)) { Mood = Laugh };
    public static readonly CastMember Ravi =
        new("Ravi", Boy, Caramel, Sweep, Black, Jeans.In(0x4b5aa8), Tee.In(0xf8564f), Sandals);
    public static readonly CastMember Greta =
        new("Greta", Woman, Peach, Straight, Chestnut, Jeans, Tee.In(0xffc93c), Apron.In(0x8fd0c4), Sandals)
        { Mood = Laugh };

    /// <summary>
    /// People who live in no place. From the beginning, the child finds them in the strip of people at the edge of the screen.
    /// </summary>
    public static readonly IReadOnlyList<CastMember> Spare =
    [
        new("Sam", Man, Espresso, Locks, Black, Jeans, Pullover.In(0xffc93c), Sneakers, Scarf) { Beard = BeardStyle.Goatee },
        new("Ivy", Woman, Peach, Straight, Ginger, Dress.In(0x5fb548), PartyShoes) { EyeShadow = Color.Hex(0x8d65c5) },
        new("Leo", TeenBoy, Porcelain, Curls, Blond, Jeans, Tee.In(0xf28b4a), Sneakers, Headphones),
        new("Kit", TeenGirl, Caramel, Bob, Teal, Skirt.In(0x8d65c5), Pullover.In(0xffc93c), Sneakers, CatEars)
        { Paint = PaintCat },
        new("Omar", Boy, Honey, Crop, Brown, Jeans, Pullover.In(0x2fb3ae), Sneakers, WoollyHat, Mittens),
        new("June", Girl, Peach, Perm, Chestnut, Dress.In(0x6cc0d8), PartyShoes) { Paint = Freckles },
        new("Pip", BabyBoy, Cocoa, Curl, Brown, StripedSuit.In(0x8fd36a), PartyHat) { Mood = Laugh },
    ];

    /// <summary>Everybody whom any class of this project declares in a static readonly field.</summary>
    public static IReadOnlyList<CastMember> All => [.. DeclaredObjects.FindAll<CastMember>(typeof(Cast).Assembly)];
}
