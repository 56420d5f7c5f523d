using Content;
using LanguageLocalization;

namespace Desktop.Tests;

/// <summary>Tests that the game's fonts have the letters of all languages.</summary>
public class LanguageWindowTests
{
    private const string PLUM = "#3b2344"; // the colour of the texts
    private const int WIDTH = 1365;
    private const int LINE_HEIGHT = 36; // pixels
    private const int TOP = 6; // pixels from the top of the screen to the first line

    [WindowFact]
    public void Every_language_is_written()
    {
        using var window = TestWindow.OpenScene(AllLanguages, WIDTH, 768);
        window.WaitUntil(screen =>
        {
            foreach (Language language in Enum.GetValues<Language>())
            {
                var line = new IntRect(0, TOP + LINE_HEIGHT * (int)language, WIDTH, LINE_HEIGHT);
                Assert.True(screen.Count(PLUM, line, tolerance: 40) > 500, $"{language} is missing."); // pixels: a few letters
            }
        });
    }

    /// <summary>A line with two texts of the game for each language.</summary>
    [GalleryScene]
    private static void AllLanguages()
    {
        const int MIDDLE_LINE = 10;

        Widget sheet = Widget.Overlay("Languages", 0).AddCover("Sheet", Palette.Cream);
        foreach (Language language in Enum.GetValues<Language>())
        {
            Widget line = sheet.AddPart($"{language}", 0, LINE_HEIGHT * ((int)language - MIDDLE_LINE)).Sized(1340, LINE_HEIGHT);
            line.AsText(22, Palette.Plum).Value =
                $"{Localization.Get(Texts.LOADING, language)}  |  {Localization.Get(Texts.POPUP_GAME_SHARING_LUMARET, language)}";
        }
    }
}
