using LanguageLocalization.Core;
using static Content.Pictures.Title;

namespace Content;

/// <summary>
/// The game's name, as the splash and the main menu show it. It is made of eight drawn letters. In languages that write the name
/// differently, plain text takes their place.
/// </summary>
internal static class Title
{
    private const string DRAWN_NAME = "Talloway"; // what the drawn letters spell

    /// <summary>The drawn letters from left to right, with their distances from the middle of the word in pixels.</summary>
    public static (Picture Picture, float X)[] Letters =>
        [(T, -238), (A1, -170), (L1, -110), (L2, -72), (O, -12), (W, 70), (A2, 154), (Y, 234)];

    /// <summary>
    /// Adds the name as text. In languages that write the name differently, the text is shown and the drawn letters are hidden.
    /// </summary>
    /// <param name="canvas">Where the text is added.</param>
    /// <param name="artwork">The object with the drawn letters.</param>
    public static void Localize(Widget canvas, GameObject artwork)
    {
        Widget words = canvas.AddPart("Name").Sized(560, 150);
        Text text = words.AsText(size: 92, Palette.Coral);
        text.Settings.Style = FontStyle.Bold;

        LocalizedTitle title = words.Add<LocalizedTitle>();
        title.Text = text;
        title.OriginalTitleImage = artwork;
        title.OriginalTitle = DRAWN_NAME;
        title.Key = Texts.GAME_TITLE;
    }
}
