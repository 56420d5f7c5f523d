using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>
/// Two children who have come to the shop to buy a toy. The other people there are in <see cref="Cast"/>, since they also live elsewhere.
/// </summary>
internal static class ShopPeople
{
    public static readonly CastMember Tjark =
        new("Tjark", Boy, Espresso, Curls, Chestnut, Shorts.In(0x3f8fe0), Tee.In(0xffc23d), Sneakers) { Mood = Wonder };
    public static readonly CastMember Femke =
        new("Femke", Girl, Porcelain, Bun, Blond, Dress.In(0xf2705c), Sandals) { Mood = Laugh };
}
