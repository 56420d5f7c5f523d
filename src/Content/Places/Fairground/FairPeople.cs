using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people who work at the fair, and its visitors.</summary>
public static class FairPeople
{
    public static readonly CastMember CandySeller =
        new("Trudy", Woman, Espresso, Bun, Black, Dress.In(0x57c2b0), Apron.In(0xffb3c8), PartyShoes) { Mood = Laugh };
    public static readonly CastMember TicketSeller =
        new("Zeno", TeenBoy, Caramel, Short, Black, Jeans.In(0x5c6fb5), Tee.In(0xffd45e), Sneakers);
    public static readonly CastMember CarouselRider =
        new("Marisol", Girl, Caramel, Pigtails, Teal, Dress.In(0xffd45e), PartyShoes) { Mood = Laugh };
    public static readonly CastMember SlideRider =
        new("Ozzy", Boy, Porcelain, Short, Brown, Jeans.In(0x3f8fe0), Tee.In(0x57b86a), Sneakers) { Mood = Wonder };
    public static readonly CastMember Baby = new("Bixby", BabyBoy, Caramel, Curl, Chestnut, DuckSuit) { Mood = Laugh };
    public static readonly CastMember Visitor =
        new("Dodie", Girl, Honey, Bun, Chestnut, Jeans.In(0x5c6fb5), Tee.In(0xffb45e), Sneakers) { Mood = Laugh };
}
