using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The teacher of the art room, and those who paint and play there.</summary>
public static class StudioPeople
{
    public static readonly CastMember Juniper =
        new("Juniper", Woman, Cocoa, Straight, Black, Skirt.In(0x5c7fd0), Pullover.In(0xf2705f), PartyShoes, SquareGlasses);
    public static readonly CastMember Felix =
        new("Felix", Boy, Porcelain, Sweep, Ginger, Jeans, Tee.In(0x5fb548), Sneakers) { Mood = Laugh };
    public static readonly CastMember Anouk = new("Anouk", Girl, Honey, Plaits, Brown, Dress.In(0x58b7cf), Sandals);
    public static readonly CastMember Jamal =
        new("Jamal", Boy, Espresso, Curls, Black, Tee.In(0xffffff), Dungarees, Sneakers) { Mood = Laugh };
    public static readonly CastMember Saskia =
        new("Saskia", Girl, Peach, Bun, Blond, Jeans, Tee.In(0xf58fae), Apron, Sneakers) { Mood = Laugh };
    public static readonly CastMember Emilio =
        new("Emilio", Boy, Caramel, Short, Brown, Jeans, Tee.In(0xf2795f), Sneakers) { Mood = Wonder };
    public static readonly CastMember Rafe =
        new("Rafe", TeenBoy, Honey, Short, Black, PirateTrousers, PirateShirt, RainBoots, PirateHat) { Mood = Laugh };
    public static readonly CastMember Celeste =
        new("Celeste", Girl, Porcelain, Pigtails, Pink, Dress.In(0xb78be0), PartyShoes, Crown) { Mood = Wonder };
    public static readonly CastMember Ginny =
        new("Ginny", Girl, Peach, Puffs, Ginger, Jeans, Tee.In(0xffc74a), Sneakers) { Mood = Laugh };
}
