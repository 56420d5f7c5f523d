using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people in the <see cref="Hub"/>, which is a dream. Most of them wear pyjamas.</summary>
public static class HubPeople
{
    // After the skin come the hair, its colour, and the clothes.
    public static readonly CastMember Selma = new("Selma", Girl, Caramel, Bun, Black, Pyjamas(0xf8749f)) { Mood = Wonder };
    public static readonly CastMember Nilo = new("Nilo", BabyBoy, Peach, Fountain, Blond, DuckSuit) { Mood = Laugh };
    public static readonly CastMember Kiran = new("Kiran", Boy, Honey, Curls, Black, Pyjamas(0x6c8fe0)) { Mood = Laugh };
    public static readonly CastMember Luna = new("Luna", TeenGirl, Porcelain, Bun, Pink, Dress.In(0xa67fe0), PartyShoes);
    public static readonly CastMember Odile = new("Odile", Woman, Cocoa, Bun, Silver, Pyjamas(0x7fcdc0));

    private static Wearable[] Pyjamas(int color) => [PyjamaTrousers.In(color), PyjamaTop.In(color), Slippers];
}
