using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people on the campsite.</summary>
public static class CampsitePeople
{
    public static readonly CastMember CamperHost =
        new("Momo", Woman, Espresso, Bob, Teal, Jeans.In(0x5c6fb5), Tee.In(0xfffaf0), Apron.In(0x8fd3f0), Sneakers) { Mood = Laugh };
    public static readonly CastMember Storyteller =
        new("Ramon", Man, Caramel, Crop, Brown, Jeans.In(0x5c6fb5), Pullover.In(0xf8705c), Sneakers)
        { Beard = BeardStyle.Beard, Mood = Laugh };
    public static readonly CastMember TentCamper =
        new("Jonte", Boy, Peach, Curls, Blond, Shorts.In(0x3f8fe0), Tee.In(0x57b86a), Sneakers) { Mood = Laugh };
    public static readonly CastMember CocoaDrinker =
        new("Abeni", Girl, Cocoa, Bob, Black, Jeans.In(0x8d6fd6), Tee.In(0xff9ccb), Sneakers) { Mood = Laugh };
    public static readonly CastMember Roaster =
        new("Milan", Boy, Honey, Sweep, Chestnut, Jeans.In(0x2fa39b), Tee.In(0xffc94d), Sneakers);
    public static readonly CastMember Dreamer =
        new("Freya", Girl, Porcelain, Puffs, Blond, PyjamaTrousers.In(0xffc94d), PyjamaTop.In(0xffc94d)) { Mood = Laugh };
    public static readonly CastMember GemDigger =
        new("Tariq", Boy, Cocoa, Short, Brown, Jeans.In(0x2fb3ae), Tee.In(0xffc94d), RainBoots, Helmet) { Mood = Laugh };
    public static readonly CastMember Sleeper =
        new("Enzo", Boy, Caramel, Crop, Black, PyjamaTrousers.In(0x4fc3b8), PyjamaTop.In(0x4fc3b8));
}
