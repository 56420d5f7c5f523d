using Content;
using Framework.Core.Sockets;
using Framework.Extensions;
using static Content.Clothes;

namespace Desktop.Tests;

/// <summary>
/// A page for each kind of body, to be looked at: in every garment standing, and sitting with full hands; in every hat asleep.
/// </summary>
public class CastSheetTests
{
    private const float COLUMN = 260, ROW = 450; // twelve by three

    private static readonly Wearable[][] _grownUp =
    [
        [Jeans, Tee, Sneakers, Mittens], [Skirt, Pullover, PartyShoes, Scarf], [PyjamaTrousers, PyjamaTop, Slippers],
        [CookTrousers, CookJacket, Apron, Socks], [PirateTrousers, PirateShirt, RainBoots, Eyepatch], [Tee, Dungarees, Sandals],
        [Dress, RoundGlasses], [MaternityDress, SquareGlasses], [Jeans, Pullover, Raincoat, Sunglasses], [],
    ];

    private static readonly Wearable[][] _baby = [[BearSuit], [StripedSuit, Socks], [DuckSuit, Sneakers, Mittens], []];

    private static SocketTag? Standing => SocketTagValues.AREA_CHARACTER_STANDING;

    private static SocketTag? Sitting => SocketTagValues.AREA_CHARACTER_SITTING;

    private static SocketTag? Asleep => SocketTagValues.AREA_CHARACTER_SLEEPING;

    [WindowFact]
    public void Clothes_are_drawn_in_their_colours()
    {
        using var window = TestWindow.OpenScene(Women, 1200, 500);

        window.WaitUntil(sheet => Assert.All(
            new[] { "#2fb3ae", "#8d65c5", "#ffc93c", "#5b7fc7" }, cloth => Assert.True(sheet.Count(cloth) > 200, cloth)));
    }

    [GalleryScene]
    private static void Men() => Page(BodyKind.Man);

    [GalleryScene]
    private static void Women() => Page(BodyKind.Woman);

    [GalleryScene]
    private static void TeenBoys() => Page(BodyKind.TeenBoy);

    [GalleryScene]
    private static void TeenGirls() => Page(BodyKind.TeenGirl);

    [GalleryScene]
    private static void Boys() => Page(BodyKind.Boy);

    [GalleryScene]
    private static void Girls() => Page(BodyKind.Girl);

    [GalleryScene]
    private static void Babies() => Page(BodyKind.BabyGirl);

    /// <summary>Everybody in town, and those who have their hands full.</summary>
    [GalleryScene]
    private static void Town()
    {
        Piece sheet = NewSheet();
        foreach ((int index, CastMember who) in Cast.All.Index()) Put(sheet, who, index % 12, index / 12, Standing);

        Put(sheet, Cast.Neighbour, 5.2f, 2, Standing).Carries(Cast.Lulu);
        Put(sheet, Cast.Nia, 6.6f, 2, Standing).Holds(Belongings.Umbrella());
        Put(sheet, Cast.Dad, 7.8f, 2, Standing).Holds(Belongings.Parcel());
        Put(sheet, Cast.Max, 9, 2, Standing).Holds(Belongings.Parcel(), Side.Right);
        Put(sheet, Cast.Bo, 10, 2, Sitting).Holds(Belongings.Rattle()).Wears(Belongings.Dummy());
        Put(sheet, Cast.Jin, 11, 2, Standing).Wears(Belongings.BoxingGlove()).Holds(Tee.Make(), Side.Right);
    }

    private static void Page(BodyKind kind)
    {
        Piece sheet = NewSheet();
        Wearable[][] outfits = kind.IsBaby ? _baby : _grownUp;
        foreach ((int column, Accessory hat) in Hats.Index())
        {
            CastMember looks = Cast.All[(column + 7 * (int)kind.Age + 3 * (int)kind.Gender) % Cast.All.Count];
            CastMember who = new($"Model {column}", kind, looks.Skin, looks.Hair, looks.HairColor)
            {
                Wears = outfits[column % outfits.Length],
                Mood = (CharacterEmotionType)(column % 6),
            };
            Put(sheet, who with { Wears = [.. who.Wears, hat] }, column, 0, Standing);
            Put(sheet, who, column, 1, Sitting)
                .Holds(Icons.RedApple, Stuff.Food, high: 40).Holds(Icons.Lollipop, Stuff.Food, high: 50, Side.Right);
            Put(sheet, who with { Wears = column % 2 == 0 ? [hat] : [] }, column + 0.3f, 2, Asleep);
        }
    }

    private static Piece NewSheet()
    {
        var camera = new GameObject("Camera") { Tag = Camera.MAIN_TAG }.AddComponent<Camera>();
        camera.Transform.Position = Board.Offset(6 * COLUMN, 1.5f * ROW).WithZ(-10);
        (camera.OrthographicSize, camera.BackgroundColor) = (Board.Units(1.5f * ROW), Color.Hex(0xcfe9e1));
        return Piece.Of(new GameObject("Sheet"));
    }

    private static Person Put(Piece sheet, CastMember who, float column, int row, SocketTag? pose) =>
        new Holder(sheet.Thing("Place", (column + 0.5f) * COLUMN, (row + 0.72f) * ROW), Board.Box(0, 0, 10, 10), pose)
            .Person(who);
}
