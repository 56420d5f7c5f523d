using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The children who play in the hall of games, with balls and at the machines.</summary>
public static class ArcadePlayers
{
    public static readonly CastMember Lani =
        new("Lani", Girl, Caramel, Bob, Brown, Jeans, Tee.In(0xf58fae), Sneakers) { Mood = Laugh };
    public static readonly CastMember Rollo =
        new("Rollo", Boy, Peach, Curls, Ginger, Shorts.In(0x5b7fc7), Tee.In(0x58b7cf), Sneakers) { Mood = Laugh };
    public static readonly CastMember Jojo =
        new("Jojo", Boy, Espresso, Crop, Black, Jeans, Tee.In(0xffc23d), Sneakers) { Mood = Laugh };
    public static readonly CastMember Suki =
        new("Suki", Girl, Honey, Bun, Teal, Skirt.In(0x8d65c5), Tee.In(0xf8749f), Sneakers) { Mood = Laugh };
    public static readonly CastMember Nils = new("Nils", Boy, Porcelain, Crop, Brown, Shorts, Tee.In(0x6fbf5a), Sneakers);
    public static readonly CastMember Maya =
        new("Maya", Girl, Cocoa, Ponytail, Brown, Shorts.In(0xf8749f), Tee.In(0xffffff), Sandals) { Mood = Laugh };
    public static readonly CastMember Talia =
        new("Talia", Girl, Peach, Ponytail, Teal, Skirt.In(0xffffff), Tee.In(0xffc23d), Sneakers) { Mood = Laugh };
    public static readonly CastMember Bram =
        new("Bram", Boy, Cocoa, Curls, Brown, Shorts.In(0xffffff), Tee.In(0x8d65c5), Sneakers) { Mood = Laugh };
}
