using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people who fish from the pier and from boats.</summary>
public static class HarbourAnglers
{
    public static readonly CastMember PierAngler =
        new("Thaddeus", Man, Peach, Short, Black, Jeans.In(0x3d5a98), Tee.In(0xf8705c), Sneakers) { Beard = BeardStyle.Beard };
    public static readonly CastMember RowingBoatAngler =
        new("Agatha", Woman, Peach, Bun, Silver, Jeans.In(0x7fb4ee), Pullover.In(0x6fb4e0), Sandals, RoundGlasses);
    public static readonly CastMember KayakAngler =
        new("Bryony", Girl, Porcelain, Plaits, Ginger, Shorts, Tee.In(0x2fb3ae), Sandals) { Mood = Laugh };
}
