using static Content.BathingClothes;
using static Content.BodyKind;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The lifeguard and the bathers of the swimming pool.</summary>
public static class PoolPeople
{
    public static readonly CastMember Ronja =
        new("Ronja", Woman, Cocoa, Waves, Black, Trunks.In(0xf8564f), SwimShirt.In(0xfff3df));
    public static readonly CastMember Kojo =
        new("Kojo", Boy, Espresso, Spikes, Black, Trunks.In(0xf8705c), SwimShirt) { Mood = Laugh };
    public static readonly CastMember Maeve =
        new("Maeve", Girl, Peach, Waves, Ginger, Swimsuit.In(0x57b86a)) { Mood = Laugh };
    public static readonly CastMember Ayo = new("Ayo", TeenGirl, Espresso, Bun, Black, Swimsuit.In(0xf58fb4)) { Mood = Laugh };
    public static readonly CastMember Robin =
        new("Robin", BabyBoy, Peach, Curl, Chestnut, BabySwimsuit.In(0x8fd6f5)) { Mood = Laugh };
    public static readonly CastMember Linh = new("Linh", Girl, Honey, Pigtails, Pink, Swimsuit.In(0x8d65c5)) { Mood = Laugh };
    public static readonly CastMember Emil =
        new("Emil", TeenBoy, Peach, Curls, Brown, Trunks.In(0x38b3b0), SwimShirt.In(0xa5dc7c)) { Mood = Wonder };
    public static readonly CastMember Ignatius =
        new("Ignatius", Man, Caramel, Wreath, Silver, Trunks.In(0xffb02e), SwimShirt.In(0x7fb4ee), CapIn(0xf8705c))
        { Beard = BeardStyle.Moustache };
    public static readonly CastMember Lolo =
        new("Lolo", BabyGirl, Espresso, Fountain, Brown, BabySwimsuit.In(0xff9ccb)) { Mood = Laugh };
}
