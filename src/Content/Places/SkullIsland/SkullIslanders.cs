using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people on the beach of the skull island.</summary>
public static class SkullIslanders
{
    public static readonly CastMember Hostess =
        new("Hut girl", Girl, Espresso, Ponytail, Blond, Dress.In(0xffc94d), Sandals) { Mood = Laugh };
    public static readonly CastMember Scout =
        new("Beach scout", Boy, Honey, Sweep, Brown, Shorts.In(0x5c6fb5), Tee.In(0xf8705c), Sandals) { Mood = Laugh };
    public static readonly CastMember Passenger =
        new("Ferry guest", Boy, Espresso, Short, Ginger, Jeans, Tee.In(0x4a9fe8), Sandals) { Mood = Laugh };
    public static readonly CastMember Hider =
        new("Hide-and-seeker", Girl, Honey, Perm, Ginger, Shorts.In(0x2fb3ae), Tee.In(0xfff0d8), Sandals) { Mood = Laugh };
    public static readonly CastMember OldPirate =
        new("Old pirate", Man, Espresso, Locks, Silver, PirateTrousers, PirateShirt.In(0xf8564f), RainBoots, Eyepatch)
        { Beard = BeardStyle.Beard, Mood = Laugh };
    public static readonly CastMember SandBaby = new("Sand baby", BabyBoy, Cocoa, Curl, Pink, StripedSuit.In(0x2fb3ae)) { Mood = Laugh };
}
