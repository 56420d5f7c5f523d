using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The guests in the right half of the salon, and the cream that one of them has on his face.</summary>
public static class SalonGuests
{
    /// <summary>A face mask with slices of cucumber on the eyes.</summary>
    public static readonly Accessory FaceCream = new("salon/face-cream", () => SocketTagValues.CHARACTER_FACE, Stuff.Plant);

    public static readonly CastMember Leopold =
        new("Leopold", Man, Peach, Sweep, Silver, Shorts.In(0xf2705f), Sandals, Clothes.Sunglasses)
        { Beard = BeardStyle.Moustache, Mood = Laugh };
    public static readonly CastMember Odette =
        new("Odette", Woman, Honey, Bun, Blond, PyjamaTrousers.In(0x8fd6b8), PyjamaTop.In(0x8fd6b8));
    public static readonly CastMember Desmond =
        new("Desmond", Man, Espresso, Crop, Black, Jeans.In(0x4b5aa8), Pullover.In(0xf5c04a), FaceCream);
    public static readonly CastMember Nala = new("Nala", BabyGirl, Cocoa, Fountain, Brown, BearSuit) { Mood = Laugh };
    public static readonly CastMember Clementine =
        new("Clementine", Girl, Caramel, Plaits, Chestnut, Dress.In(0xb78be0), PartyShoes) { Mood = Wonder };
    public static readonly CastMember Wilbur = new("Wilbur", BabyBoy, Peach, Curl, Blond, DuckSuit) { Mood = Wonder };
}
