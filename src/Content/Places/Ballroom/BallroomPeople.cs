using static Content.BallClothes;
using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The king, the queen and their guests.</summary>
public static class BallroomPeople
{
    public static readonly CastMember Cornelius =
        new("Cornelius", Man, Honey, Short, Brown, Jeans.In(0xfff3df), CourtCoat.In(0x5b7fe0), PartyShoes, KingsCrown)
        { Beard = BeardStyle.Beard, Mood = Laugh };
    public static readonly CastMember Philippa = new("Philippa", Woman, Espresso, Afro, Black, Gown.In(0xff9fb8), PartyShoes, StarTiara);
    public static readonly CastMember Leonora =
        new("Leonora", Woman, Peach, Waves, Silver, Gown.In(0x5cc2b0), PartyShoes, FeatherMask);
    public static readonly CastMember Evander =
        new("Evander", Boy, Porcelain, Short, Blond, Jeans.In(0x3b4a8c), CourtCoat.In(0x57b8a6), PartyShoes, PrincesCrown) { Mood = Laugh };
    public static readonly CastMember Seraphina =
        new("Seraphina", Girl, Cocoa, Puffs, Teal, Gown.In(0xffd45e), PartyShoes) { Mood = Wonder };
    public static readonly CastMember Isolde =
        new("Isolde", TeenGirl, Peach, Waves, Brown, Gown.In(0x8fc4f2), PartyShoes, FlowerCrown) { Mood = Laugh };
    public static readonly CastMember Aurelio =
        new("Aurelio", TeenBoy, Caramel, Curls, Black, Jeans.In(0xfff3df), CourtCoat.In(0xf28b46), PartyShoes);
}
