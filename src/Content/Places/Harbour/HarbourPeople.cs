using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people on the beach, on the pier and at the lighthouse.</summary>
public static class HarbourPeople
{
    public static readonly CastMember FishSeller =
        new("Fish seller", Man, Porcelain, Curls, Ginger, Jeans.In(0x3d5a98), Tee.In(0xfffaf0), Apron.In(0x7fb7e6), RainBoots)
        { Beard = BeardStyle.Beard, Mood = Laugh };
    public static readonly CastMember Sunbather =
        new("Bather", Woman, Cocoa, Curls, Chestnut, Shorts.In(0x4b5aa8), Tee.In(0xf478b4), Sandals, Clothes.Sunglasses);
    public static readonly CastMember CastleBuilder =
        new("Castle builder", BabyBoy, Cocoa, Curl, Ginger, StripedSuit.In(0xffd45e)) { Mood = Laugh };
    public static readonly CastMember IceCreamBoy =
        new("Ice cream boy", Boy, Peach, Curls, Brown, Shorts.In(0x4b7fd0), Tee.In(0x57b86a), Sandals) { Mood = Wonder };
    public static readonly CastMember CraneDriver =
        new("Crane driver", TeenGirl, Caramel, Bob, Pink, Jeans.In(0x5c6fb5), Tee.In(0xfff3df), Sneakers, Helmet);
    public static readonly CastMember CranePassenger =
        new("Dangler", Girl, Espresso, Plaits, Chestnut, Shorts.In(0x3f8fe0), Tee.In(0xffd53f)) { Mood = Laugh };
    public static readonly CastMember Lookout =
        new("Lookout", Girl, Cocoa, Puffs, Ginger, Dress.In(0xffb02e), Sandals) { Mood = Laugh };
    public static readonly CastMember Sailor =
        new("Sailor", TeenBoy, Espresso, Locks, Brown, Jeans.In(0xfffaf0), Pullover.In(0x3d5a98), Sandals, Cap)
        { Mood = Laugh };
}
