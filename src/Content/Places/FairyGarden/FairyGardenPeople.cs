using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people among the giant flowers, and the fairies' wings that some of them wear.</summary>
public static class FairyGardenPeople
{
    public static readonly Garment RoseWings =
        new("fairy-wings-rose", Cut.Wings, 0xffffff) { Folded = Pictures.FairyGarden.FairyWingsRose };
    public static readonly Garment MintWings =
        new("fairy-wings-mint", Cut.Wings, 0xffffff) { Folded = Pictures.FairyGarden.FairyWingsMint };

    public static readonly CastMember Clover =
        new("Clover", Girl, Peach, Ponytail, Ginger, Dress.In(0xa9e0c0), PartyShoes, RoseWings) { Mood = Laugh };
    public static readonly CastMember Primrose = new("Primrose", TeenGirl, Caramel, Plaits, Pink, Dress.In(0x8fd0f5), Sandals, MintWings);
    public static readonly CastMember Basil =
        new("Basil", Boy, Honey, Spikes, Black, Jeans.In(0x4b7fd0), Tee.In(0xff8f6b), Sneakers) { Mood = Wonder };
    public static readonly CastMember Heath =
        new("Heath", Man, Espresso, Curls, Brown, Jeans.In(0x4b5aa8), Tee.In(0x7fcdc0), Sneakers) { Mood = Laugh };
    public static readonly CastMember Saffron = new("Saffron", BabyGirl, Honey, Fountain, Pink, DuckSuit) { Mood = Laugh };
    public static readonly CastMember Briar =
        new("Briar", Woman, Porcelain, Waves, Silver, Skirt.In(0x5c6fb5), Pullover.In(0xb58af0), Slippers, RoundGlasses) { Mood = Laugh };
}
