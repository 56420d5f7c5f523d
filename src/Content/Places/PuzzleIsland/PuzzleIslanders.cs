using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The visitors of the puzzle island.</summary>
public static class PuzzleIslanders
{
    public static readonly CastMember Swinger =
        new("Nandi", Girl, Cocoa, Puffs, Chestnut, Dress.In(0xffc93c), Sneakers) { Mood = Laugh };
    public static readonly CastMember Balancer =
        new("Jelani", Boy, Espresso, Short, Black, Jeans.In(0x3f6fb0), Tee.In(0xff7d6b), Sneakers) { Mood = Laugh };
    public static readonly CastMember Professor =
        new("Taro", Man, Honey, Spikes, Black, Jeans.In(0x5b7fc7), Tee.In(0x2fb3ae), Sneakers);
    public static readonly CastMember Finder =
        new("Nuri", Boy, Porcelain, Sweep, Brown, Jeans.In(0x4f8f6a), Tee.In(0xffb03a), Sneakers) { Mood = Laugh };
    public static readonly CastMember FruitPicker =
        new("Juna", Girl, Peach, Ponytail, Brown, Dungarees.In(0x5b7fc7), Tee.In(0xff8fb0), RainBoots) { Mood = Laugh };
    public static readonly CastMember Dancer =
        new("Kavya", Girl, Caramel, Bob, Black, Skirt.In(0x8f7fe0), Tee.In(0xfff3df), Sandals) { Mood = Laugh };
    public static readonly CastMember Crawler = new("Pipa", BabyGirl, Caramel, Fountain, Brown, StripedSuit.In(0xff9ccb)) { Mood = Laugh };
}
