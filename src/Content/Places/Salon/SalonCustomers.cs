using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The hairdresser of the salon, and the customers who have their hair, their nails or their face done.</summary>
public static class SalonCustomers
{
    public static readonly CastMember Hairdresser =
        new("Figaro", Man, Honey, Crop, Black, CookTrousers, Tee.In(0xf0709f), Apron, Sneakers) { Beard = BeardStyle.Moustache };
    public static readonly CastMember Soaped = new("Norma", Woman, Honey, Crop, Brown, Jeans, Tee.In(0xffffff), Sneakers);
    public static readonly CastMember UnderTheHood =
        new("Beatrice", Woman, Caramel, Perm, Silver, Skirt.In(0x5c6fb5), Pullover.In(0xb78be0), Sneakers) { Mood = Laugh };
    public static readonly CastMember Polished =
        new("Priya", TeenGirl, Caramel, Waves, Black, Dress.In(0x2fb3ae)) { Lipstick = Color.Hex(0xe0245a) };
    public static readonly CastMember Painted =
        new("Fergus", Boy, Porcelain, Curls, Ginger, Jeans, Tee.In(0x5fb548), Sneakers) { Mood = Laugh };
}
