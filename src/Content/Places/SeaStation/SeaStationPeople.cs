using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>
/// The ice cream seller in the metro station at the seaside, and her customer. He wears no shoes, because his seat would hide them.
/// </summary>
public static class SeaStationPeople
{
    public static readonly CastMember Nerissa =
        new("Nerissa", TeenGirl, Cocoa, Waves, Teal, Jeans.In(0x3f8fc4), Tee.In(0xfff3df), Apron.In(0xff8a9e), Sneakers) { Mood = Laugh };
    public static readonly CastMember Maris =
        new("Maris", Boy, Caramel, Curls, Ginger, Shorts.In(0x2fb3ae), Tee.In(0xffc93c)) { Mood = Wonder };
}
