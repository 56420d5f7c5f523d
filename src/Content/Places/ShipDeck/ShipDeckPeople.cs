using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.PirateHats;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The crew on the deck of the pirate ship, and their passengers.</summary>
public static class ShipDeckPeople
{
    public static readonly CastMember Helmswoman =
        new("Captain Mariko", TeenGirl, Honey, Bob, Black, PirateTrousers, PirateShirt.In(0xfffaf0), Sneakers, Captain) { Mood = Laugh };
    public static readonly CastMember Lookout =
        new("Zinnia", Girl, Cocoa, Pigtails, Chestnut, Shorts.In(0x3d5a98), Tee.In(0x2fb3ae), Sandals) { Mood = Laugh };
    public static readonly CastMember Gunner =
        new("Merrick", Boy, Peach, Sweep, Chestnut, Jeans.In(0xf8564f), Pullover.In(0xfffaf0), Sneakers, PirateHat) { Mood = Laugh };
    public static readonly CastMember CabinGirl =
        new("Coralie", Girl, Honey, Pigtails, Teal, Dress.In(0xff9a6e), Sandals) { Mood = Wonder };
    public static readonly CastMember Passenger =
        new("Thandi", Girl, Espresso, Bob, Black, Jeans.In(0x5c6fb5), Tee.In(0xf8705c), Sneakers);
    public static readonly CastMember ShipsBaby =
        new("Paco", BabyBoy, Honey, Curl, Chestnut, StripedSuit.In(0x8fb4e6)) { Mood = Wonder };
    public static readonly CastMember OldSailor =
        new("Old Morgan", Man, Peach, Curls, Silver, PirateTrousers.In(0x7a4a3a), Pullover.In(0x3d5a98), RainBoots, TealBandana, Eyepatch)
        { Beard = BeardStyle.Beard, Mood = Laugh };
}
