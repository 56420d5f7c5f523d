using Content;
using Framework.Core.Sockets;
using Framework.Extensions;
using static Content.Clothes;

namespace Desktop.Tests;

/// <summary>
/// Shows everybody in all clothes and poses, on pages to be looked at in the gallery. A tap turns day into night. One test checks that the
/// clothes have their colours.
/// </summary>
public class CastSheetTests
{
    // How many people a page has room for.
    private const int COLUMNS = 13;
    private const int ROWS = 3;

    // Pixels.
    private const float COLUMN_WIDTH = 260;
    private const float ROW_HEIGHT = 450;

    // Columns from one person to the next, on pages where more people stand side by side than usual.
    private const float TOWN_SPACING = 0.78f;
    private const float HAIR_SPACING = 0.67f;

    private const int MOODS = 6; // the first ones of CharacterEmotionType

    private static readonly Wearable[][] _outfits =
    [
        [Jeans, Tee, Sneakers, Mittens], [Skirt, Pullover, PartyShoes, Scarf], [PyjamaTrousers, PyjamaTop, Slippers],
        [CookTrousers, CookJacket, Apron, Socks], [PirateTrousers, PirateShirt, RainBoots, Eyepatch], [Tee, Dungarees, Sandals],
        [Dress, RoundGlasses], [MaternityDress, SquareGlasses], [Jeans, Pullover, Raincoat, Sunglasses], [],
        [Shorts, Tee, RollerSkates, DivingMask], [Shorts, CookJacket, MuddyBoots, GardenGloves, Stethoscope],
    ];

    private static readonly Wearable[][] _outfitsOfBabies = [[BearSuit], [StripedSuit, Socks], [DuckSuit, Sneakers, Mittens], []];

    private static SocketTag? Standing => SocketTagValues.AREA_CHARACTER_STANDING;

    private static SocketTag? Sitting => SocketTagValues.AREA_CHARACTER_SITTING;

    private static SocketTag? Asleep => SocketTagValues.AREA_CHARACTER_SLEEPING;

    [WindowFact]
    public void Clothes_are_drawn_in_their_colours_and_darken_at_night()
    {
        using var window = TestWindow.OpenScene(Women, 1200, 500);
        const string YELLOW = "#ffc93c";
        string[] coloursOfClothes = ["#2fb3ae", "#8d65c5", YELLOW, "#5b7fc7"];

        const int FEWEST_PIXELS = 200;
        window.WaitUntil(sheet => Assert.All(coloursOfClothes, colour => Assert.True(sheet.Count(colour) > FEWEST_PIXELS, colour)));
        window.Tap(5, 5); // brings the night
        window.WaitUntil(sheet => Assert.Equal(0, sheet.Count(YELLOW)));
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
            Put(sheet, who, column: index / ROWS * TOWN_SPACING, row: index % ROWS, Standing);
    }

    /// <summary>Every hairstyle under a narrow hat, a tight one and an open one.</summary>
    [GalleryScene]
    private static void Hair()
    {
        Piece sheet = NewSheet();
        foreach (HairStyle style in Enum.GetValues<HairStyle>())
        {
            foreach ((int row, Accessory hat) in new[] { Crown, Helmet, Headphones }.Index())
                Put(sheet, Cast.Poppy with { Hair = style, Wears = [hat] }, column: (int)style * HAIR_SPACING, row, Standing);
        }
    }

    /// <summary>Those who have their hands full, the mannequins, and those who wait in the strip.</summary>
    [GalleryScene]
    private static void Others()
    {
        Piece sheet = NewSheet();

        // Each is put into a column and a row.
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
            // The women come first, and then the girls. They stand closer than people, near the lower edge of the page.
            const float SPACING = COLUMN_WIDTH / 1.3f;
            const float FEET_Y = 2.9f * ROW_HEIGHT;
            sheet.AddGroup("Mannequin", (index + 0.5f) * SPACING, FEET_Y).AsMannequin(BodyKind.Woman, wears);
            sheet.AddGroup("Mannequin", (index + 4.5f) * SPACING, FEET_Y).AsMannequin(BodyKind.Girl, wears);
        }
    }

    /// <summary>
    /// Shows one kind of body with a column for each hat: standing with the hat, sitting with full hands, and asleep. The outfits, the
    /// moods and the looks of people in the town take turns.
    /// </summary>
    private static void Page(BodyKind kind)
    {
        Piece sheet = NewSheet();
        Wearable[][] outfits = kind.IsBaby ? _outfitsOfBabies : _outfits;
        IReadOnlyList<CastMember> town = Cast.All;
        foreach ((int column, Accessory hat) in Clothes.All.OfType<Accessory>().Where(each => each.IsHat).Index())
        {
            int firstLook = 7 * (int)kind.Age + 3 * (int)kind.Gender; // another one on each page
            CastMember looks = town[(column + firstLook) % town.Count];
            CastMember who = new($"Model {column}", kind, looks.Skin, looks.Hair, looks.HairColor)
            {
                Wears = outfits[column % outfits.Length],
                Mood = (CharacterEmotionType)(column % MOODS),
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
        camera.Transform.Position = Board.Offset(COLUMNS / 2f * COLUMN_WIDTH, ROWS / 2f * ROW_HEIGHT).WithZ(-10); // the middle of the page
        camera.OrthographicSize = Board.Units(ROWS / 2f * ROW_HEIGHT);
        camera.GameObject.AddComponent<Nightfall>();
        PictureLoader.CompleteNextFrame(); // so that nobody is shown without some of their clothes
        return Piece.Wrap(new GameObject("Sheet"));
    }

    /// <summary>Puts somebody onto a page.</summary>
    /// <param name="pose">The kind of place, which decides whether they stand, sit or sleep there.</param>
    private static Person Put(Piece sheet, CastMember who, float column, int row, SocketTag? pose)
    {
        const float PLACE_Y = 0.72f; // of a row, so that there is room for the head and a hat
        Piece place = sheet.AddGroup("Place", (column + 0.5f) * COLUMN_WIDTH, (row + PLACE_Y) * ROW_HEIGHT);
        return new Holder(place, Board.Box(0, 0, 10, 10), pose).AddPerson(who);
    }
}
