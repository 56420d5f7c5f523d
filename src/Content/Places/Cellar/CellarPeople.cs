using static Content.Clothes;
using static Content.HairStyle;
using static Content.BodyKind;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>Who is busy in the cellar on washing day.</summary>
public static class CellarPeople
{
    public static readonly CastMember Barnaby =
        new("Barnaby", Boy, Cocoa, Curls, Black, Jeans, Tee.In(0xffb02e)) { Mood = Laugh };
    public static readonly CastMember Wanda =
        new("Wanda", Girl, Peach, Pigtails, Ginger, Tee.In(0xfff3df), Dungarees.In(0x3f8fc4), RainBoots) { Mood = Wonder };
    public static readonly CastMember Irina =
        new("Irina", Woman, Caramel, Bob, Black, Skirt.In(0x5b8fe0), Pullover.In(0xffbe46), PartyShoes);
}
