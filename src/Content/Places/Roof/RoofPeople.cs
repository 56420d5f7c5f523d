using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people on the roof of the town house.</summary>
public static class RoofPeople
{
    public static readonly CastMember Neighbour =
        new("Horace", Man, Honey, Wreath, Silver, Jeans, Tee.In(0x4f9fd8), Sandals, Sunglasses) { Mood = Smile };
    public static readonly CastMember KiteFlyer =
        new("Wilma", Girl, Caramel, Ponytail, Black, Dress.In(0xffb02e), Sandals) { Mood = Laugh };
    public static readonly CastMember Pilot =
        new("Amber", Woman, Honey, Ponytail, Brown, Jeans.In(0x4b5aa8), Tee.In(0x6fc07a), Sneakers, Headphones) { Mood = Laugh };
    public static readonly CastMember Cleaner =
        new("Tibor", TeenBoy, Cocoa, Curls, Blond, Jeans.In(0x3f6fa8), Pullover.In(0xffc23d), RainBoots, Cap) { Mood = Smile };
}
