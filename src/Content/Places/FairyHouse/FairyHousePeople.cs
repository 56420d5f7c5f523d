using static Content.BathingClothes;
using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The fairy's guests.</summary>
public static class FairyHousePeople
{
    public static readonly CastMember Hazel =
        new("Hazel", Woman, Caramel, Bun, Ginger, Skirt.In(0x6fbf7a), Tee.In(0xfff0b5), PartyShoes) { Mood = Laugh };
    public static readonly CastMember Sorrel =
        new("Sorrel", Boy, Honey, Sweep, Ginger, Trunks.In(0x5c6fb5), SwimShirt.In(0xff8f6b)) { Mood = Laugh };
    public static readonly CastMember Bluebell = new("Bluebell", Girl, Cocoa, Pigtails, Pink, Dress.In(0xffcf4d), Sandals) { Mood = Laugh };
    public static readonly CastMember Fern = new("Fern", Girl, Peach, Bob, Teal, Jeans.In(0x4b7fd0), Tee.In(0x57b8a6), Sneakers);
    public static readonly CastMember Briony =
        new("Briony", TeenGirl, Porcelain, Afro, Ginger, Dress.In(0xa9e0c0), PartyShoes) { Mood = Laugh };
    public static readonly CastMember Tansy = new("Tansy", BabyGirl, Caramel, Fountain, Blond, DuckSuit) { Mood = Wonder };
}
