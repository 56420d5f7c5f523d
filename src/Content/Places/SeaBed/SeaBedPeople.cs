using static Content.BathingClothes;
using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people who live at the bottom of the sea. There, a fish's tail takes the place of their legs.</summary>
public static class SeaBedPeople
{
    public static readonly CastMember Undine = new("Undine", Woman, Honey, Bun, Teal, Trunks.In(0x2fb3ae), SwimShirt.In(0xfff3df));
    public static readonly CastMember Halvar =
        new("Halvar", Man, Porcelain, Wreath, Ginger, Trunks.In(0x7fb4ee), Tee.In(0x7fb4ee)) { Beard = BeardStyle.Beard, Mood = Laugh };
    public static readonly CastMember Kailani =
        new("Kailani", Girl, Espresso, Afro, Black, Trunks.In(0xffcb52), Tee.In(0xffcb52)) { Mood = Laugh };
    public static readonly CastMember Melusine =
        new("Melusine", Girl, Peach, Pigtails, Pink, Trunks.In(0xf58fb4), SwimShirt.In(0xfff3df)) { Mood = Laugh };
    public static readonly CastMember Corin =
        new("Corin", Boy, Porcelain, Sweep, Chestnut, Trunks.In(0xffd53f), Tee.In(0xffd53f)) { Mood = Laugh };
    public static readonly CastMember Tarn =
        new("Tarn", Boy, Cocoa, Curls, Teal, Trunks.In(0xff8a5c), SwimShirt.In(0xfff3df)) { Mood = Laugh };
    public static readonly CastMember Nerida = new("Nerida", TeenGirl, Caramel, Bun, Pink, Trunks.In(0x8fcfb0), Tee.In(0x8fcfb0));
    public static readonly CastMember Guppy = new("Guppy", BabyGirl, Honey, Curl, Teal, BabySwimsuit.In(0xffb03a)) { Mood = Wonder };
}
