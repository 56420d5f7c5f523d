using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The crew of the flying pirate ship, and a castaway on the sandbank beside it.</summary>
public static class BayCrew
{
    public static readonly CastMember Captain =
        new("Captain Coral", Woman, Cocoa, Straight, Pink, PirateTrousers, PirateShirt.In(0xfffaf0), RainBoots, PirateHat) { Mood = Laugh };
    public static readonly CastMember Mate =
        new("First mate", Man, Honey, Wreath, Teal, PirateTrousers.In(0x7a4a9e), Tee.In(0xffc94d), Sandals)
        { Beard = BeardStyle.Beard, Mood = Laugh };
    public static readonly CastMember Diver =
        new("Plank diver", Boy, Honey, Spikes, Teal, Shorts.In(0x3f8fe0), Tee.In(0xffc94d), Sandals) { Mood = Wonder };
    public static readonly CastMember Rower =
        new("Rower", TeenGirl, Espresso, Plaits, Teal, Shorts.In(0x5c6fb5), Tee.In(0xff9a6e), Sandals) { Mood = Laugh };
    public static readonly CastMember CabinBaby =
        new("Cabin baby", BabyGirl, Peach, Fountain, Teal, StripedSuit.In(0xf8564f)) { Mood = Laugh };
    public static readonly CastMember Castaway =
        new("Castaway", Girl, Porcelain, Waves, Teal, Dress.In(0x57b86a), Sunglasses) { Mood = Laugh };
}
