using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The man who gives out the prizes in the hall of games, and the children who want to win them.</summary>
public static class ArcadePeople
{
    public static readonly CastMember Barney =
        new("Barney", Man, Cocoa, Crop, Silver, Jeans, Tee.In(0x5cb4d6), Sneakers) { Mood = Smile, Beard = BeardStyle.Moustache };
    public static readonly CastMember Dot =
        new("Dot", Girl, Cocoa, Plaits, Black, Dress.In(0xffb02e), Sandals) { Mood = Laugh };
    public static readonly CastMember Ferdy =
        new("Ferdy", Boy, Peach, Short, Chestnut, Jeans.In(0x6b5a8f), Tee.In(0x57b86a), Sneakers) { Mood = Wonder };
    public static readonly CastMember Bibi =
        new("Bibi", BabyGirl, Honey, Fountain, Brown, StripedSuit.In(0xff9ccb)) { Mood = Laugh };
}
