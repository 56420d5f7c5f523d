using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people in the castle's stable and in the garden beside it.</summary>
public static class StablePeople
{
    public static readonly CastMember Gwendolyn =
        new("Gwendolyn", Woman, Cocoa, Bun, Chestnut, Jeans.In(0x5b4a7a), Pullover.In(0xe4587f), RainBoots) { Mood = Laugh };
    public static readonly CastMember Percival =
        new("Percival", Man, Caramel, Curls, Silver, Jeans.In(0x5f83dc), Tee.In(0xfff3df), GardenGloves, StrawHat)
        { Beard = BeardStyle.Moustache };
    public static readonly CastMember Rosalie =
        new("Rosalie", Girl, Espresso, Waves, Black, Dress.In(0xffd45e), PartyShoes) { Mood = Laugh };
    public static readonly CastMember Hamish =
        new("Hamish", Boy, Peach, Curls, Chestnut, Jeans.In(0x5b7fc7), Tee.In(0x7fb7e6), RainBoots) { Mood = Laugh };
    public static readonly CastMember Dagny =
        new("Dagny", Girl, Porcelain, Straight, Blond, Dress.In(0xa98be8), Sandals) { Mood = Wonder };
    public static readonly CastMember Tarquin =
        new("Tarquin", Boy, Caramel, Short, Black, Shorts.In(0xe4587f), Tee.In(0x7fcdc0), Sneakers) { Mood = Wonder };
}
