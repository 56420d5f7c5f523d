using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>Some of the people in the playground. The others are in <see cref="Cast"/>, since they also live elsewhere.</summary>
internal static class PlaygroundPeople
{
    public static readonly CastMember Amelie =
        new("Amelie", Woman, Honey, Bob, Brown, Jeans.In(0x4b5aa8), Pullover.In(0x7fc6a8), Sneakers);
    public static readonly CastMember Piet =
        new("Piet", BabyBoy, Honey, Curl, Blond, DuckSuit) { Mood = Laugh };
    public static readonly CastMember Salome =
        new("Salome", Girl, Espresso, Puffs, Chestnut, Dress.In(0xffd53f), PartyShoes) { Mood = Laugh };
    public static readonly CastMember Birk =
        new("Birk", Boy, Peach, Crop, Chestnut, Jeans.In(0x3f4a78), Tee.In(0xfff3df), RainBoots, Cap) { Mood = Laugh };
    public static readonly CastMember Hanno =
        new("Hanno", Boy, Caramel, Curls, Chestnut, Shorts.In(0x3f8fe0), Tee.In(0x6fbf5a), Sneakers) { Mood = Wonder };
    public static readonly CastMember Jette =
        new("Jette", Girl, Porcelain, Plaits, Chestnut, Skirt.In(0x35aeb0), Tee.In(0xff9ec4), Sandals) { Mood = Laugh };
}
