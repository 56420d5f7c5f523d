using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The castle's cooks, and the guests who come for cake. Those at the table wear no shoes, since it hides their feet.</summary>
public static class CastleKitchenPeople
{
    public static readonly CastMember Gaspard =
        new("Gaspard", Man, Peach, Short, Chestnut, CookTrousers, Tee.In(0x5cc2b0), Apron.In(0xfff3df))
        { Beard = BeardStyle.Beard, Mood = Laugh };
    public static readonly CastMember Petronella =
        new("Petronella", Woman, Caramel, Bun, Black, Skirt.In(0x8d65c5), CookJacket, Apron.In(0xf8749f));
    public static readonly CastMember Fenna =
        new("Fenna", Girl, Espresso, Pigtails, Black, Jeans, Tee.In(0xff8fae)) { Mood = Laugh };
    public static readonly CastMember Tobias =
        new("Tobias", Boy, Honey, Crop, Black, Jeans, Tee.In(0xffc94d), Sneakers) { Mood = Laugh };
    public static readonly CastMember Yusuf =
        new("Yusuf", BabyBoy, Cocoa, Curl, Black, StripedSuit.In(0x8fcf6a)) { Mood = Wonder };
}
