using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>
/// People who come when the child calls them on the toy phone. Until then, they are in the strip of people at the edge of the screen. (How
/// to read an entry: see <see cref="CastMember"/>.)
/// </summary>
public static class Callers
{
    public static readonly CastMember Courier =
        new("Courier", TeenGirl, Cocoa, Puffs, Black, Jeans.In(0x58566f), Tee.In(0xff7a5c), Sneakers, Cap) { Mood = Laugh };

    /// <summary>The driver of the sleigh.</summary>
    public static readonly CastMember Nicholas =
        new("Nicholas", Man, Porcelain, Short, Silver, Jeans.In(0xb8404f), Pullover.In(0xf2525a), RainBoots, WoollyHat)
        { Beard = BeardStyle.Beard, Mood = Laugh };

    // Friends with a car. Their looks must match their portraits among the phone's contacts.
    public static readonly CastMember Rory =
        new("Rory", Man, Peach, Short, Ginger, Jeans, Pullover.In(0x2fa7a0), Sneakers) { Beard = BeardStyle.Beard };
    public static readonly CastMember Lena =
        new("Lena", Woman, Caramel, Bob, Brown, Jeans.In(0x4b5aa8), Tee.In(0xf8564f), Sneakers);
}
