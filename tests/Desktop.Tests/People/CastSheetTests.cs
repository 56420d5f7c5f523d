using Content;
using Framework.Core.Sockets;
using Framework.Extensions;
using static Content.Clothes;

namespace Desktop.Tests;

/// <summary>
/// A page for each kind of body, to be looked at: in every garment standing, and sitting with full hands; in every hat asleep.
/// A tap brings the night.
/// </summary>
public class CastSheetTests
{
    // Thirteen by three.
    private const float COLUMN = 260;
    private const float ROW = 450;

    private static readonly Wearable[][] _grownUp =
    [
        [Jeans, Tee, Sneakers, Mittens], [Skirt, Pullover, PartyShoes, Scarf], [PyjamaTrousers, PyjamaTop, Slippers],
        [CookTrousers, CookJacket, Apron, Socks], [PirateTrousers, PirateShirt, RainBoots, Eyepatch], [Tee, Dungarees, Sandals],
        [Dress, RoundGlasses], [MaternityDress, SquareGlasses], [Jeans, Pullover, Raincoat, Sunglasses], [],
        [Shorts, Tee, RollerSkates, DivingMask], [Shorts, CookJacket, MuddyBoots, GardenGloves, Stethoscope],
    ];

    private static readonly Wearable[][] _baby = [[BearSuit], [StripedSuit, Socks], [DuckSuit, Sneakers, Mittens], []];

    private static SocketTag? Standing => SocketTagValues.AREA_CHARACTER_STANDING;

    private static SocketTag? Sitting => SocketTagValues.AREA_CHARACTER_SITTING;

    private static SocketTag? Asleep => SocketTagValues.AREA_CHARACTER_SLEEPING;

    [WindowFact]
    public void Clothes_are_drawn_in_their_colours_and_darken_at_night()
    {
        using var window = TestWindow.OpenScene(Women, 1200, 500);
        string[] cloths = ["#2fb3ae", "#8d65c5", "#ffc93c", "#5b7fc7"];

        window.WaitUntil(sheet => Assert.All(cloths, cloth => Assert.True(sheet.Count(cloth) > 200, cloth)));
        window.Tap(5, 5);
        window.WaitUntil(sheet => Assert.Equal(0, sheet.Count("#ffc93c")));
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

    /// <summary>Everybody who lives in a place.</summary>
    [GalleryScene]
    private static void Town()
    {
        Piece sheet = NewSheet();
        foreach ((int index, CastMember who) in Cast.All.Except(Cast.Spare).Index())
            Put(sheet, who, index / 3 * 0.78f, index % 3, Standing);
    }

    /// <summary>Every hairstyle under a narrow hat, a tight one and an open one.</summary>
    [GalleryScene]
    private static void Hair()
    {
        Piece sheet = NewSheet();
        foreach (HairStyle style in Enum.GetValues<HairStyle>())
        {
            foreach ((int row, Accessory hat) in new[] { Crown, Helmet, Headphones }.Index())
                Put(sheet, Cast.Poppy with { Hair = style, Wears = [hat] }, (int)style * 0.67f, row, Standing);
        }
    }

    /// <summary>Those who have their hands full, the mannequins, and those who wait in the strip.</summary>
    [GalleryScene]
    private static void Others()
    {
        Piece sheet = NewSheet();
        Put(sheet, Cast.Neighbour, 0, 0, Standing).Carries(Cast.Lulu);
        Put(sheet, Cast.Grandpa, 1.6f, 0, Sitting).Carries(Cast.Bo, Side.Right);
        Put(sheet, Cast.Nia, 2.6f, 0, Standing).Holds(Belongings.Umbrella);
        Put(sheet, Cast.Mum, 4.6f, 0, Standing).Holds(Belongings.Umbrella, Side.Right);
        Put(sheet, Cast.Poppy, 5.6f, 0, Sitting).Carries(Cast.Noor);
        Put(sheet, Cast.Dad, 0, 1, Standing).Holds(Belongings.Parcel());
        Put(sheet, Cast.Max, 1, 1, Standing).Holds(Belongings.Parcel(), Side.Right);
        Put(sheet, Cast.Pia, 2, 1, Sitting).Holds(Belongings.Rattle()).Wears(Belongings.Dummy());
        Put(sheet, Cast.Jin, 3, 1, Standing).Wears(Belongings.BoxingGlove()).Holds(Tee.Make(), Side.Right);
        Put(sheet, Cast.Tess with { Wears = [.. Cast.Tess.Wears, Headscarf] }, 4, 1, Standing);
        foreach ((int index, CastMember who) in Cast.Spare.Index()) Put(sheet, who, 5 + index, 1, Standing);

        Wearable[][] displays = [[Dress, StrawHat], [Jeans, Pullover, Scarf, Sneakers], [Skirt, Tee, Raincoat, Cap], []];
        foreach ((int index, Wearable[] wears) in displays.Index())
        {
            sheet.AddGroup("Mannequin", (index + 0.5f) * COLUMN / 1.3f, 2.9f * ROW).AsMannequin(BodyKind.Woman, wears);
            sheet.AddGroup("Mannequin", (index + 4.5f) * COLUMN / 1.3f, 2.9f * ROW).AsMannequin(BodyKind.Girl, wears);
        }
    }

    private static void Page(BodyKind kind)
    {
        Piece sheet = NewSheet();
        Wearable[][] outfits = kind.IsBaby ? _baby : _grownUp;
        IReadOnlyList<CastMember> town = Cast.All;
        foreach ((int column, Accessory hat) in Clothes.All.OfType<Accessory>().Where(each => each.IsHat).Index())
        {
            CastMember looks = town[(column + 7 * (int)kind.Age + 3 * (int)kind.Gender) % town.Count];
            CastMember who = new($"Model {column}", kind, looks.Skin, looks.Hair, looks.HairColor)
            {
                Wears = outfits[column % outfits.Length],
                Mood = (CharacterEmotionType)(column % 6),
            };
            Put(sheet, who with { Wears = [.. who.Wears, hat] }, column, 0, Standing);
            Put(sheet, who, column, 1, Sitting)
                .Holds(Icons.RedApple, Stuff.Food, height: 40).Holds(Icons.Lollipop, Stuff.Food, height: 50, Side.Right);
            Put(sheet, who with { Wears = column % 2 == 0 ? [hat] : [] }, column + 0.3f, 2, Asleep);
        }
    }

    private static Piece NewSheet()
    {
        Camera camera = Stage.AddCamera(Nightfall.Wall);
        camera.Transform.Position = Board.Offset(6.5f * COLUMN, 1.5f * ROW).WithZ(-10);
        camera.OrthographicSize = Board.Units(1.5f * ROW);
        camera.GameObject.AddComponent<Nightfall>();
        PictureLoader.CompleteNextFrame();
        return Piece.Wrap(new GameObject("Sheet"));
    }

    private static Person Put(Piece sheet, CastMember who, float column, int row, SocketTag? pose) =>
        new Holder(sheet.AddGroup("Place", (column + 0.5f) * COLUMN, (row + 0.72f) * ROW), Board.Box(0, 0, 10, 10), pose)
            .AddPerson(who);
}
