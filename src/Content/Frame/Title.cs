using LanguageLocalization.Core;
using static Content.Pictures.Title;

namespace Content;

/// <summary>The game's name: eight plump letters, or a text where a language spells it in its own script.</summary>
internal static class Title
{
    public const string LETTERED = "Talloway";

    /// <summary>Each letter and how far from the middle it stands, in pixels.</summary>
    public static (Picture Picture, float X)[] Letters =>
        [(T, -238), (A1, -170), (L1, -110), (L2, -72), (O, -12), (W, 70), (A2, 154), (Y, 234)];

    /// <summary>Shows the name as text, on a canvas of its own, in the languages that the artwork doesn't fit.</summary>
    public static void Localize(Widget canvas, GameObject artwork)
    {
        Widget words = canvas.Part("Name").Sized(560, 150);
        Text text = words.Write(92, Palette.Coral);
        text.Settings.Style = FontStyle.Bold;

        LocalizedTitle title = words.Add<LocalizedTitle>();
        title.Text = text;
        title.OriginalTitleImage = artwork;
        title.OriginalTitle = LETTERED;
        title.Key = Texts.GAME_TITLE;
    }
}
