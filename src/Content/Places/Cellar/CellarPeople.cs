using static Content.Clothes;
using static Content.HairStyle;
using static Content.BodyKind;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people in the cellar.</summary>
public static class CellarPeople
{
    public static readonly CastMember Barnaby =
        new("Barnaby", Boy, Honey, Curls, Brown, Jeans, Tee.In(0xffb02e)) { Mood = Laugh };
    public static readonly CastMember Wanda =
        new("Wanda", Girl, Porcelain, Pigtails, Ginger, Tee.In(0xfff3df), Dungarees.In(0x3f8fc4), RainBoots) { Mood = Wonder };
    public static readonly CastMember Irina =
        new("Irina", Woman, Espresso, Bob, Black, Skirt.In(0x5b8fe0), Pullover.In(0xffbe46), PartyShoes);
    public static readonly CastMember Gustav =
        new("Gustav", Man, Honey, Short, Silver, Jeans.In(0x6b6fa8), Tee.In(0x35aa9e), Apron.In(0xffbe46), Sneakers, RoundGlasses)
        { Beard = BeardStyle.Moustache, Mood = Laugh };
    public static readonly CastMember Fifi =
        new("Fifi", BabyGirl, Porcelain, Fountain, Black, StripedSuit.In(0xf27a68)) { Mood = Laugh };
    public static readonly CastMember Caspar =
        new("Caspar", Boy, Porcelain, Sweep, Blond, Jeans.In(0x5b7fc7), Tee.In(0xf27a68), Sneakers) { Mood = Wonder };
}
