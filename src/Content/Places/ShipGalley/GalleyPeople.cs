using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>
/// The pirate ship's cooks, and the crew that eats. Those at the long table wear no shoes, because the table would hide them.
/// </summary>
public static class GalleyPeople
{
    public static readonly CastMember Anselmo =
        new("Anselmo", Man, Caramel, Curls, Black, CookTrousers, CookJacket, Apron.In(0x2f9fb5), CookHat, Sneakers)
        { Beard = BeardStyle.Moustache, Mood = Wonder };
    public static readonly CastMember Romy =
        new("Romy", TeenGirl, Caramel, Ponytail, Brown, Jeans, Tee.In(0xfff3df), Apron.In(0xf4694f), Sneakers);
    public static readonly CastMember Jolyon =
        new("Jolyon", TeenBoy, Porcelain, Short, Blond, PirateTrousers, PirateShirt.In(0x3f8fc4), PirateHat) { Mood = Laugh };
    public static readonly CastMember Marnie =
        new("Marnie", Girl, Peach, Plaits, Ginger, Dress.In(0x2fb3ae)) { Mood = Laugh };
    public static readonly CastMember Otis =
        new("Otis", Boy, Cocoa, Sweep, Black, Jeans, Tee.In(0xf4694f)) { Mood = Wonder };
    public static readonly CastMember Bosse =
        new("Bosse", Boy, Peach, Crop, Ginger, Jeans, Tee.In(0x3f8fc4), Apron.In(0xffc93c), Sneakers) { Mood = Laugh };
    public static readonly CastMember Pepper =
        new("Pepper", BabyGirl, Peach, Fountain, Brown, DuckSuit) { Mood = Laugh };
}
