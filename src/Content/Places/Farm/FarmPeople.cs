using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The farmer's family.</summary>
public static class FarmPeople
{
    public static readonly CastMember Farmer =
        new("Farmer", Man, Honey, Short, Black, Tee.In(0xf8705c), Dungarees.In(0x4b5aa8))
        { Beard = BeardStyle.Beard, Mood = Laugh };
    public static readonly CastMember Granny =
        new("Farm granny", Woman, Honey, Bun, Silver, Jeans.In(0x5c6fb5), Pullover.In(0x7fb7e6), RainBoots, RoundGlasses);
    public static readonly CastMember Girl =
        new("Farm girl", BodyKind.Girl, Porcelain, Pigtails, Blond, Tee.In(0xfff3df), Dungarees.In(0xf8564f), RainBoots) { Mood = Laugh };
    public static readonly CastMember Boy =
        new("Farm boy", BodyKind.Boy, Caramel, Curls, Brown, Jeans, Tee.In(0xffb02e)) { Mood = Laugh };
    public static readonly CastMember Baby =
        new("Farm baby", BabyGirl, Caramel, Fountain, Black, BearSuit.In(0xf9a8bf)) { Mood = Laugh };
}
