/*
 * Holds the language files to the constants of Texts: these must include the keys that the
 * framework uses by itself, and each language must translate exactly these keys, in characters
 * that the regular font covers.
 */
using Framework.UI;
using LanguageLocalization;

namespace Content.Tests;

public class LanguageFileTests() : GameTest(new GameSetup { Assets = [Fonts.Regular, Languages.Settings, .. Languages.Files] })
{
    // The keys of all texts, which the build has made from the tables.
    private static readonly string[] _keys =
        [.. typeof(Texts).GetFields().Select(key => (string)key.GetValue(null)!).Order()];

    public static TheoryData<Language> All => [.. Enum.GetValues<Language>()];

    [Fact]
    public void All_that_the_framework_says_by_itself_has_a_text()
    {
        string[] daysOfWeek = [.. Enumerable.Range(1, 7).Select(day => $"{DailyGiftMenu.DAY_KEY_PREFIX}{day}")];
        string[] saidByFramework = [.. daysOfWeek, DailyGiftMenu.LOCALIZATION_KEY, UIScreenManager.NO_INTERNET_KEY];

        // Only this direction counts: a text that the framework doesn't use is no fault.
        Assert.Empty(saidByFramework.Except(_keys));
    }

    [Theory]
    [MemberData(nameof(All))]
    public void It_has_each_key_and_no_other_and_the_font_has_each_character(Language language)
    {
        LocalizationImporter.CheckImportLanguage(language);
        LanguageObject file = LocalizationImporter.LanguageObjects[language]!;
        // An entry with an empty value is dropped here, so its key counts as missing.
        IEnumerable<string?> translated = file.entries!.Where(entry => entry!.value != "").Select(entry => entry!.key);
        // Both sides are sorted, so the file's order doesn't matter, but a key that is translated
        // twice fails.
        Assert.Equal(_keys, translated.Order());

        string allTexts = file.languageName + string.Concat(_keys.Select(key => Localization.Get(key, language)));
        string missingInFont = string.Concat(allTexts.EnumerateRunes().Where(letter => !Fonts.Regular.Value.Covers(letter)));
        Assert.Equal("", missingInFont);
    }
}
