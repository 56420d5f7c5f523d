using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The visitors of the aquarium, which is round the corner of the swimming pool.</summary>
public static class AquariumPeople
{
    public static readonly CastMember Ottilie =
        new("Ottilie", Woman, Caramel, Bun, Silver, Skirt.In(0xf08fa8), Pullover.In(0x8fcfb0), RoundGlasses);
    public static readonly CastMember Thabo =
        new("Thabo", TeenBoy, Espresso, Crop, Black, Jeans, Tee.In(0x8fcf6a), Sneakers) { Mood = Laugh };
    public static readonly CastMember Fumi = new("Fumi", BabyGirl, Honey, Fountain, Chestnut, BearSuit.In(0xf58fb4)) { Mood = Wonder };
}
