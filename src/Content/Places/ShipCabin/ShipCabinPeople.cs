using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The crew below the deck of the pirate ship.</summary>
public static class ShipCabinPeople
{
    public static readonly CastMember Captain =
        new("Captain Bartholomew", Man, Honey, Curls, Black, PirateTrousers, PirateShirt.In(0xf8564f))
        { Beard = BeardStyle.Beard };
    public static readonly CastMember Sleeper =
        new("Wim", Boy, Porcelain, Short, Chestnut, PyjamaTrousers.In(0x7fcdc0), PyjamaTop.In(0x7fcdc0));
    public static readonly CastMember MapReader =
        new("Efua", Girl, Caramel, Afro, Black, PirateTrousers, Tee.In(0xfffaf0)) { Mood = Wonder };
    public static readonly CastMember CabinBoy =
        new("Silvio", Boy, Honey, Short, Chestnut, Shorts.In(0x5c6fb5), Tee.In(0xffc94d), Sneakers, PirateHat) { Mood = Laugh };
    public static readonly CastMember DeckGirl =
        new("Marigold", Girl, Peach, Plaits, Blond, Dress.In(0xa98be8), Sandals, Headscarf) { Mood = Wonder };
    public static readonly CastMember LittlePirate =
        new("Little pirate", BabyBoy, Espresso, Curl, Brown, StripedSuit.In(0x8fcf6a)) { Mood = Laugh };
    public static readonly CastMember GhostWatcher =
        new("Thorvald", TeenBoy, Cocoa, Spikes, Black, PirateTrousers, PirateShirt, RainBoots, Clothes.Eyepatch)
        { Mood = Wonder };
}
