using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The band, the disc jockey, and those who can't stand still.</summary>
public static class ClubPeople
{
    public static readonly CastMember Dolores =
        new("Dolores", Woman, Peach, Perm, Silver, Jeans, Pullover.In(0x8d65c5), Sneakers, Headphones, RoundGlasses) { Mood = Laugh };
    public static readonly CastMember Roxy =
        new("Roxy", TeenGirl, Peach, Bob, Pink, Jeans.In(0x4b4380), Tee.In(0xffc93c)) { Mood = Laugh };
    public static readonly CastMember Jules =
        new("Jules", TeenBoy, Cocoa, Locks, Black, Jeans, Tee.In(0xf2705f), Sneakers) { Mood = Smile };
    public static readonly CastMember Melody =
        new("Melody", Girl, Honey, Bob, Black, Dress.In(0xf8564f), PartyShoes) { Mood = Laugh };
    public static readonly CastMember Winston =
        new("Winston", Man, Espresso, Wreath, Silver, Jeans.In(0x6b5a8c), Pullover.In(0x2fb3ae), Slippers) { Mood = Laugh };
    public static readonly CastMember Bubba =
        new("Bubba", BabyBoy, Espresso, Curl, Black, DuckSuit) { Mood = Laugh };
    public static readonly CastMember Yuki =
        new("Yuki", Girl, Caramel, Pigtails, Black, Dress.In(0xffb02e), Sneakers) { Mood = Laugh };
    public static readonly CastMember Anton =
        new("Anton", Boy, Porcelain, Curls, Brown, Shorts.In(0x4a90e2), Tee.In(0x5fb548), Sneakers) { Mood = Laugh };
    public static readonly CastMember Quincy =
        new("Quincy", Boy, Honey, Short, Black, Jeans, Tee.In(0x5cc3ee), Sneakers) { Mood = Laugh };
    public static readonly CastMember Tamika =
        new("Tamika", Girl, Espresso, Plaits, Black, Dress.In(0xf28fb8), PartyShoes) { Mood = Laugh };
    public static readonly CastMember Benny =
        new("Benny", BabyBoy, Porcelain, Curl, Brown, StripedSuit.In(0x5cb8e8)) { Mood = Laugh };
    public static readonly CastMember Carlos =
        new("Carlos", Man, Caramel, Waves, Black, Jeans, Tee.In(0xffc93c), Sandals) { Beard = BeardStyle.Moustache };
}
