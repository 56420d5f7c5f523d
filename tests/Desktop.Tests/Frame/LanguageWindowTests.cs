using Content;
using LanguageLocalization;

namespace Desktop.Tests;

public class LanguageWindowTests
{
    [WindowFact]
    public void Every_language_is_written()
    {
        using var window = TestWindow.OpenScene(AllLanguages, 1365, 768);
        window.WaitUntil(screen => Assert.All(Enum.GetValues<Language>(), language =>
            Assert.True(screen.Count("#3b2344", new IntRect(0, 6 + 36 * (int)language, 1365, 36), tolerance: 40) > 500)));
    }

    [GalleryScene]
    private static void AllLanguages()
    {
        Widget sheet = Widget.Overlay("Languages", 0).AddCover("Sheet", Palette.Cream);
        foreach (Language language in Enum.GetValues<Language>())
        {
            Widget line = sheet.AddPart($"{language}", 0, 36 * ((int)language - 10)).Sized(1340, 36);
            line.AsText(22, Palette.Plum).Value =
                $"{Localization.Get(Texts.LOADING, language)}  |  {Localization.Get(Texts.POPUP_GAME_SHARING_LUMARET, language)}";
        }
    }
}
