using LanguageLocalization;
using LanguageLocalization.Core;
using static LanguageLocalization.Language;

namespace Content.Ways;

/// <summary>Signposts in the player's language.</summary>
public static class Signposts
{
    private const int SIZE = 25; // pixels
    private const int LARGE_SIZE = 28; // pixels
    private const int SMALL_SIZE = 23; // pixels
    private const float WIDTH = 136; // of a board beside its badge, less a margin

    private static readonly Language[] _longWelcomes =
        [Russian, Hebrew, Indonesian, Turkish, German, Spanish, Portuguese, Danish, Norwegian, Swedish, Finnish];

    public static void AddWelcomeSign(this Backdrop scenery, float x, float y)
    {
        Piece post = scenery.AddPost("Signpost", Pictures.LivingRoom.Signpost, x, y);
        post.AddBoard(-225, 110);
        LocalizedTextMesh welcome = post.AddLettering(Texts.SIGN_WELCOME, -8, -216);

        // Every language has an entry, since a layout stays until another takes its place.
        welcome.GameObject.AddComponent<LocalizedTextException>().Languages =
        [
            .. Enum.GetValues<Language>().Select(language => new LocalizedTextException.FormatException
            {
                Language = language,
                TextPosition = welcome.Transform.Position,
                FontSize = _longWelcomes.Contains(language) ? SMALL_SIZE : LARGE_SIZE,
                FontSpacing = 0.66f,
            }),
        ];
    }

    /// <summary>Points right to the kitchen and left to the street.</summary>
    public static void AddWaySign(this Backdrop scenery, float x, float y)
    {
        Piece post = scenery.AddPost("Way sign", Pictures.LivingRoom.SignpostTwo, x, y);
        post.AddBoard(-264, 78).PointsTo(Kitchen.Definition);
        post.AddBoard(-186, 78).PointsTo(Street.Definition);
        post.AddLettering(Texts.SIGN_KITCHEN, -8, -264);
        post.AddLettering(Texts.SIGN_OUTSIDE, 6, -186).InLine = true;
    }

    private static Piece AddPost(this Backdrop scenery, string name, Picture picture, float x, float y)
    {
        Piece post = scenery.Thing(name, x, y).AtDepth(y).Shadow(40, 6).Layers(picture);
        post.Edge(0, -115, 110).Pressed().Wobbles(post).Sounds(Sounds.Tap.Wood);
        return post;
    }

    private static Piece AddBoard(this Piece post, float y, float height)
    {
        Piece board = post.Thing("Board", 0, y).TouchArea(0, 0, 260, height);
        board.Pressed().Swings(post, degrees: 4).Sounds(Sounds.Tap.Wood);
        return board;
    }

    // A tap only, as on the door itself: the room may be slid from here.
    private static void PointsTo(this Piece board, PlaceDefinition to)
    {
        Signboard sign = board.Add<Signboard>();
        sign.goToRoom = to;
        board.Tapped().Does(sign.Follow).Whooshes();
    }

    private static LocalizedTextMesh AddLettering(this Piece post, string key, float x, float y)
    {
        TextMesh text = post.Lettering("", x, y, SIZE);
        text.GameObject.Name = key;
        LocalizedTextMesh localized = text.GameObject.AddComponent<LocalizedTextMesh>();
        localized.Text = text;
        localized.MaxWidth = Board.Units(WIDTH);
        localized.Key = key;
        return localized;
    }
}
