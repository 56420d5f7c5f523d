using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people who work in the two metro stations, and those who travel.</summary>
public static class StationPeople
{
    public static readonly CastMember Magda =
        new("Magda", Woman, Espresso, Ponytail, Black, Jeans.In(0x3f4a78), Pullover.In(0xf2705c), Sneakers, Cap);
    public static readonly CastMember Yara =
        new("Yara", Girl, Honey, Ponytail, Black, Skirt.In(0xf2705c), Tee.In(0xfff3df), Sneakers) { Mood = Laugh };
    public static readonly CastMember Bertram =
        new("Bertram", Man, Cocoa, Wreath, Silver, Jeans.In(0x6b6fa8), Pullover.In(0x7fc6a8), Sneakers, RoundGlasses)
        { Beard = BeardStyle.Beard };
    public static readonly CastMember Lars =
        new("Lars", Boy, Peach, Crop, Blond, Jeans.In(0x4b5aa8), Tee.In(0x6fbf5a), Sneakers) { Mood = Wonder };
    public static readonly CastMember Sanna =
        new("Sanna", TeenGirl, Porcelain, Waves, Ginger, Jeans.In(0x58566f), Tee.In(0xffc23d), Sandals) { Mood = Laugh };
    public static readonly CastMember Mimi =
        new("Mimi", BabyGirl, Cocoa, Fountain, Black, StripedSuit.In(0x7fb4ee)) { Mood = Laugh };
    public static readonly CastMember Ingrid =
        new("Ingrid", Woman, Peach, Bun, Blond, Jeans.In(0x3f4a78), Pullover.In(0x3f8fe0), RainBoots, Cap);
    public static readonly CastMember Emre =
        new("Emre", Boy, Honey, Spikes, Chestnut, Shorts.In(0x57b86a), Tee.In(0xf2705c), Sandals) { Mood = Laugh };
    public static readonly CastMember Liv =
        new("Liv", Girl, Honey, Pigtails, Ginger, Skirt.In(0x35aeb0), Pullover.In(0xffd53f), RainBoots) { Mood = Wonder };

    // The people on the train. They wear no shoes, for the train's wall would hide them.
    public static readonly CastMember Flora =
        new("Flora", Woman, Porcelain, Straight, Teal, Jeans.In(0x4b5aa8), Tee.In(0xa98be8)) { Mood = Laugh };
    public static readonly CastMember Zadie =
        new("Zadie", Woman, Cocoa, Bun, Brown, Skirt.In(0x5c7fd0), Pullover.In(0xff8a9e)) { Mood = Laugh };
    public static readonly CastMember Lio =
        new("Lio", Boy, Cocoa, Crop, Brown, Jeans.In(0x3f8fe0), Tee.In(0xf2705c)) { Mood = Laugh };

    // The people in the station at the seaside.
    public static readonly CastMember Delphine =
        new("Delphine", Woman, Caramel, Waves, Teal, Dress.In(0x35aeb0), Sandals) { Mood = Laugh };
    public static readonly CastMember Kai =
        new("Kai", Boy, Honey, Sweep, Black, Shorts.In(0x3f8fe0), Tee.In(0xffd53f), Sandals) { Mood = Laugh };
    public static readonly CastMember Perla =
        new("Perla", Girl, Espresso, Bun, Pink, Dress.In(0x7fb4ee), PartyShoes) { Mood = Wonder };
    public static readonly CastMember Ansel =
        new("Ansel", Man, Porcelain, Curls, Blond, Jeans.In(0x3f8fc4), Pullover.In(0xfff4e6), RainBoots) { Beard = BeardStyle.Goatee };
}
