using static Content.BodyKind;
using static Content.Clothes;
using static Content.GhostRoomPeople;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The witch, her grandmother, and the people who cook with them.</summary>
public static class WitchKitchenPeople
{
    public static readonly CastMember Hedda =
        new("Hedda", Woman, Peach, Curls, Ginger, Skirt.In(0x8f6fd0), Tee.In(0xff8fb0), Apron.In(0x9be04a), RainBoots, WitchHat)
        { Mood = Laugh };
    public static readonly CastMember Ottoline =
        new("Ottoline", Woman, Porcelain, Curls, Silver, Skirt.In(0x4f8f6a), Pullover.In(0xffb03a), Slippers, RoundGlasses)
        { Mood = Laugh };
    public static readonly CastMember Lennard =
        new("Lennard", Man, Cocoa, Curls, Black, Jeans.In(0x5b6fb5), Tee.In(0xff8f6b), Sneakers) { Mood = Wonder };
    public static readonly CastMember Jabari =
        new("Jabari", Boy, Espresso, Curls, Brown, Jeans.In(0x3f6fb0), Tee.In(0xffcb2e), Sneakers) { Mood = Wonder };
    public static readonly CastMember Suri =
        new("Suri", Girl, Honey, Pigtails, Black, Dungarees.In(0x58b0c8), Tee.In(0xff7d6b), Sneakers) { Mood = Laugh };
    public static readonly CastMember Alva =
        new("Alva", Girl, Caramel, Plaits, Black, Dress.In(0x8f6fd0), RainBoots) { Mood = Laugh };
    public static readonly CastMember Pim = new("Pim", BabyGirl, Porcelain, Fountain, Ginger, BearSuit) { Mood = Laugh };

    public static void AddWitchFriends(this Stage room)
    {
        room.AddPerson(Hedda, 1290, 706);
        room.AddPerson(Lennard, 296, 722);
        room.AddPerson(Jabari, 1716, 720);
        room.AddPerson(Suri, 2226, 720);
    }
}
