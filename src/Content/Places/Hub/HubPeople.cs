using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people in the dream.</summary>
public static class HubPeople
{
    public static readonly CastMember Selma =
        new("Selma", Girl, Caramel, Bun, Black, PyjamaTrousers.In(0xf8749f), PyjamaTop.In(0xf8749f), Slippers) { Mood = Wonder };
    public static readonly CastMember Nilo = new("Nilo", BabyBoy, Peach, Fountain, Blond, DuckSuit) { Mood = Laugh };
    public static readonly CastMember Kiran =
        new("Kiran", Boy, Honey, Curls, Black, PyjamaTrousers.In(0x6c8fe0), PyjamaTop.In(0x6c8fe0), Slippers) { Mood = Laugh };
    public static readonly CastMember Luna = new("Luna", TeenGirl, Porcelain, Bun, Pink, Dress.In(0xa67fe0), PartyShoes);
    public static readonly CastMember Odile =
        new("Odile", Woman, Cocoa, Bun, Silver, PyjamaTrousers.In(0x7fcdc0), PyjamaTop.In(0x7fcdc0), Slippers);
}
