using LanguageLocalization;
using LanguageLocalization.Core;
using static LanguageLocalization.Language;

namespace Content.Ways;

/// <summary>Wooden signposts with texts in the language of the device.</summary>
public static class Signposts
{
    // Heights of the letters, in pixels.
    private const int FONT_SIZE = 25;
    private const int WELCOME_FONT_SIZE = 28;
    private const int LONG_WELCOME_FONT_SIZE = 23;

    private const float LINE_SPACING = 0.66f; // of the usual distance between two lines
    private const float MAX_TEXT_WIDTH = 136; // pixels: a longer text is made smaller

    // In these languages, "Welcome" is a long word, and gets smaller letters.
    private static readonly Language[] _languagesWithLongWelcome =
        [Russian, Hebrew, Indonesian, Turkish, German, Spanish, Portuguese, Danish, Norwegian, Swedish, Finnish];

    public static void AddWelcomeSign(this Backdrop scenery, float x, float y)
    {
        Piece post = scenery.AddPost("Signpost", Pictures.LivingRoom.Signpost, x, y);
        post.AddTouchableBoard(-225, 110);
        LocalizedTextMesh welcome = post.AddLettering(Texts.SIGN_WELCOME, -8, -216);

        // Every language needs an entry. Otherwise the layout of the previous language would stay when the language changes.
        welcome.GameObject.AddComponent<LocalizedTextException>().Languages =
        [
            .. Enum.GetValues<Language>().Select(language => new LocalizedTextException.FormatException
            {
                Language = language,
                TextPosition = welcome.Transform.Position,
                FontSize = _languagesWithLongWelcome.Contains(language) ? LONG_WELCOME_FONT_SIZE : WELCOME_FONT_SIZE,
                FontSpacing = LINE_SPACING,
            }),
        ];
    }

    /// <summary>Adds a signpost with two boards: one points to the kitchen, and one to the street. A tap on a board leads there.</summary>
    public static void AddWaySign(this Backdrop scenery, float x, float y)
    {
        Piece post = scenery.AddPost("Way sign", Pictures.LivingRoom.SignpostTwo, x, y);
        post.AddTouchableBoard(-264, 78).LeadsToAtTap(Kitchen.Definition);
        post.AddTouchableBoard(-186, 78).LeadsToAtTap(Street.Definition);

        // Each text is a little away from the tip of its board.
        post.AddLettering(Texts.SIGN_KITCHEN, -8, -264);
        post.AddLettering(Texts.SIGN_OUTSIDE, 6, -186).InLine = true; // without the line breaks that the text has in some languages
    }

    private static Piece AddPost(this Backdrop scenery, string name, Picture picture, float x, float y)
    {
        Piece post = scenery.AddGroup(name, x, y).DrawnAsIfAtY(y).CastsShadow(radiusX: 40, radiusY: 6).Layers(picture);
        post.AddTouchStrip(0, -115, height: 110).Pressed().Wobbles(post).Sounds(Sounds.Tap.Wood);
        return post;
    }

    /// <summary>Makes a board of the post's picture swing at a touch.</summary>
    private static Piece AddTouchableBoard(this Piece post, float y, float height)
    {
        Piece board = post.AddGroup("Board", 0, y).TouchArea(0, 0, width: 260, height);
        board.Pressed().Swings(post, degrees: 4).Sounds(Sounds.Tap.Wood);
        return board;
    }

    // Only a tap leads on, not every press, because a finger may also begin here to slide the room.
    private static void LeadsToAtTap(this Piece board, PlaceDefinition to)
    {
        Signboard sign = board.Add<Signboard>();
        sign.goToRoom = to;
        board.Tapped().Does(sign.Follow).PlaysTravelSound();
    }

    /// <summary>Adds a text in the language of the device.</summary>
    private static LocalizedTextMesh AddLettering(this Piece post, string key, float x, float y)
    {
        TextMesh text = post.AddLettering("", x, y, FONT_SIZE);
        text.GameObject.Name = key;
        LocalizedTextMesh localized = text.GameObject.AddComponent<LocalizedTextMesh>();
        localized.Text = text;
        localized.MaxWidth = Board.Units(MAX_TEXT_WIDTH);
        localized.Key = key;
        return localized;
    }
}
