using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people on the mountain, all in warm clothes.</summary>
public static class MountainPeople
{
    public static readonly CastMember Host =
        new("Solveig", Woman, Honey, Perm, Silver, Jeans.In(0x5c6fb5), Pullover.In(0x3fa7a0), RainBoots, Mittens, RoundGlasses);
    public static readonly CastMember Woodsman =
        new("Sven", Man, Peach, Short, Blond, Jeans.In(0x4b5aa8), Pullover.In(0xf8564f), RainBoots, WoollyHat)
        { Beard = BeardStyle.Beard, Mood = Laugh };
    public static readonly CastMember Skier =
        new("Matteo", TeenBoy, Honey, Sweep, Brown, Jeans.In(0x4b5aa8), Pullover.In(0xf8705c), Skis, Mittens, Scarf, WoollyHat);
    public static readonly CastMember Boarder =
        new("Astrid", TeenGirl, Porcelain, Plaits, Blond, Jeans.In(0x58668f), Pullover.In(0xffc93c), RainBoots, Mittens, Headphones)
        { Mood = Laugh };
    public static readonly CastMember Skater =
        new("Heidi", Girl, Peach, Pigtails, Chestnut, Jeans.In(0x5c6fb5), Pullover.In(0x8fc76a), RainBoots, Mittens, Scarf, WoollyHat);
    public static readonly CastMember Twirler =
        new("Milo", Boy, Cocoa, Spikes, Black, Jeans.In(0x4b5aa8), Pullover.In(0xffb02e), RainBoots, Mittens, Scarf) { Mood = Laugh };
    public static readonly CastMember Sledger =
        new("Imani", Girl, Espresso, Ponytail, Black, Jeans.In(0x58668f), Pullover.In(0x8d65c5), RainBoots, Mittens, Scarf, Helmet)
        { Mood = Laugh };
    public static readonly CastMember Curious =
        new("Ziggy", Boy, Caramel, Spikes, Black, Jeans.In(0x3f8fe0), Pullover.In(0xf28b4a), RainBoots, Scarf) { Mood = Wonder };
    public static readonly CastMember Baby =
        new("Snowdrop", BabyGirl, Porcelain, Curl, Ginger, BearSuit) { Mood = Laugh };
    public static readonly CastMember Pilot =
        new("Viggo", Man, Caramel, Short, Black, Jeans.In(0x4b5aa8), Pullover.In(0x4f9fd8), RainBoots, Headphones)
        { Beard = BeardStyle.Beard, Mood = Laugh };
}
