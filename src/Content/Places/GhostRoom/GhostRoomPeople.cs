using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people who visit the ghosts.</summary>
public static class GhostRoomPeople
{
    public static readonly Accessory WitchHat = Accessory.Hat("witch-hat", Stuff.Cloth);

    public static readonly CastMember Grizelda =
        new("Grizelda", Woman, Cocoa, Perm, Silver, Skirt.In(0x5c6fb5), Pullover.In(0xe07a96), Slippers, RoundGlasses);
    public static readonly CastMember Nyala =
        new("Nyala", Girl, Caramel, Puffs, Black, Dress.In(0xff9338), Sneakers) { Mood = Laugh };
    public static readonly CastMember Florin =
        new("Florin", Boy, Honey, Curls, Chestnut, Jeans.In(0x5b7fc7), Tee.In(0x8fd06a), Sneakers) { Mood = Laugh };
    public static readonly CastMember Wendel =
        new("Wendel", Boy, Porcelain, Crop, Blond, Jeans, Tee.In(0xf8564f), Sneakers) { Mood = Wonder };
    public static readonly CastMember Kobi = new("Kobi", BabyBoy, Caramel, Curl, Black, BearSuit.In(0xff9338)) { Mood = Laugh };
    public static readonly CastMember Morwenna =
        new("Morwenna", TeenGirl, Porcelain, Plaits, Teal, Skirt.In(0x7a4a9e), Pullover.In(0x5b4799), RainBoots, WitchHat);
    public static readonly CastMember Siebe =
        new("Siebe", Boy, Peach, Sweep, Brown, PyjamaTrousers.In(0x8d65c5), PyjamaTop.In(0x8d65c5));
}
