using static Content.Clothes;
using static Content.HairStyle;
using static Content.BodyKind;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people who work at the café, and its guests.</summary>
public static class CafePeople
{
    public static readonly CastMember Paloma =
        new("Paloma", Woman, Caramel, Bob, Black, Jeans, Tee.In(0xfff4e6), Apron.In(0xf0657f), Sneakers) { Mood = Laugh };
    public static readonly CastMember Marlon =
        new("Marlon", Man, Cocoa, Crop, Black, Jeans.In(0x4b5aa8), Tee.In(0xffc455), Sneakers) { Beard = BeardStyle.Beard };
    public static readonly CastMember Amara =
        new("Amara", Girl, Cocoa, Bun, Black, Dress.In(0x8f89e6), PartyShoes) { Mood = Laugh };
    public static readonly CastMember Sunny =
        new("Sunny", Girl, Peach, Puffs, Blond, Dress.In(0x5fb7dd), Sandals) { Mood = Laugh };
    public static readonly CastMember Rufus =
        new("Rufus", Boy, Porcelain, Short, Ginger, Jeans.In(0x4b5aa8), Tee.In(0x5fb7dd), Socks) { Mood = Wonder };
    public static readonly CastMember Zola =
        new("Zola", Girl, Espresso, Puffs, Black, Dress.In(0xffc455), PartyShoes);
    public static readonly CastMember Coco =
        new("Coco", BabyGirl, Honey, Fountain, Black, StripedSuit.In(0xff9ccb)) { Mood = Laugh };
    public static readonly CastMember Ines =
        new("Ines", Girl, Caramel, Plaits, Brown, Skirt.In(0x3fb0b8), Tee.In(0xfff3df), Sandals) { Mood = Laugh };
    public static readonly CastMember Bartosz =
        new("Bartosz", Man, Peach, Short, Brown, Jeans.In(0x3f4a78), Tee.In(0x5fb548), Apron.In(0xffc455), Sneakers)
        { Beard = BeardStyle.Goatee };

    /// <summary>The confectioner, who sits in the loft.</summary>
    public static readonly CastMember Ludo =
        new("Ludo", Man, Honey, Short, Pink, CookTrousers, CookJacket, Sneakers, CookHat) { Beard = BeardStyle.Moustache, Mood = Laugh };
}
