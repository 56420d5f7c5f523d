using LanguageLocalization;
using LanguageLocalization.Core;
using Layout = LanguageLocalization.LocalizedTextException.FormatException;
using static LanguageLocalization.Language;

namespace Core.Tests;

/// <summary>
/// Texts are found by a key and a language. Here English has all texts, and the other languages lack some. The files of French, Dutch and
/// Danish are damaged or missing.
/// </summary>
public class LocalizationTests() : GameTest(new GameSetup { Assemblies = [typeof(Localization).Assembly], Assets = _assets })
{
    private static readonly Asset[] _assets =
    [
        TextFile(English, ("hello", "Hi"), ("hello", "Hello"), ("lines", "Two\nlines"), ("title", "Town"), ("bye", "Bye")),
        TextFile(German, ("hello", "Hallo"), ("title", "Stadt"), ("bye", "")),
        TextFile(Hebrew, ("lines", "\u05D0\u05D1\n\u05D2")),
        TextFile(SimplifiedChinese),
        new Asset<TextAsset>(nameof(French), () => new TextAsset("""{ "entries": [ { "key": """)),
        new Asset<Localization>(Localization.RESOURCE_NAME, () => new Localization
        {
            InputFiles =
            {
                Entry(English), Entry(German), Entry(Hebrew), Entry(SimplifiedChinese), Entry(French), Entry(Dutch),
                new LocalizationAsset(Danish, null),
            },
        }),
    ];

    private static Localization Settings => Localization.Instance!;

    [Theory]
    [InlineData("hello", English, "Hello")] // of two entries with this key, the later one counts
    [InlineData("hello", German, "Hallo")]
    [InlineData("bye", German, "Bye")] // an empty text counts as missing, so that the English one is used
    [InlineData("hello", Hebrew, "Hello")] // an English text is not reversed
    [InlineData("lines", Hebrew, "\u05D1\u05D0\n\u05D2")] // each line is reversed, because texts are drawn left to right
    [InlineData("nothing", German, "[nothing]")]
    [InlineData(null, German, "[]")]
    public void A_key_gives_a_text_in_each_language(string? key, Language language, string text) =>
        Assert.Equal(text, Localization.Get(key, language));

    [Theory]
    [InlineData(SystemLanguage.German, German)]
    [InlineData(SystemLanguage.ChineseSimplified, SimplifiedChinese)]
    [InlineData(SystemLanguage.Chinese, English)]
    [InlineData(SystemLanguage.Polish, English)]
    public void The_game_starts_in_the_language_of_the_device(SystemLanguage device, Language selected)
    {
        Device.Language = device;
        RestartGame();
        Assert.Equal(selected, Settings.SelectedLanguage);
    }

    [Theory]
    [InlineData(French, "Could not read the language file")]
    [InlineData(Dutch, "Could not load text asset at path")]
    [InlineData(Danish, "Language asset for Danish not assigned!")]
    public void A_bad_file_is_logged_once_and_the_language_stays(Language language, string error)
    {
        Assert.False(Settings.TrySelectLanguage(language));
        Assert.False(Settings.TrySelectLanguage(language));
        Assert.Equal(1, ExpectError(error));
        Assert.Equal("Hello", Localization.Get("hello"));
    }

    [Fact]
    public void Without_settings_a_text_shows_its_key()
    {
        StartGame(Game.Setup with { Assets = [] });
        Assert.Equal("[hello]", AddSign("hello").Text.Text);
        ExpectError("Could not load Localization Settings from Resources");
    }

    [Fact]
    public void A_text_follows_its_key_and_the_language_even_while_it_is_off()
    {
        LocalizedTextMesh sign = AddSign("hello", new() { Language = German, TextPosition = new(1, 2, 0), FontSize = 12 });
        sign.GameObject.IsActiveSelf = false;
        Settings.SelectedLanguage = German;
        Assert.Equal(("Hallo", 12, new Vector3(1, 2, 0)), (sign.Text.Text, sign.Text.FontSize, sign.Transform.Position));

        sign.InLine = true;
        sign.Key = "lines";
        Assert.Equal("Two lines", sign.Text.Text);
        Settings.SelectedLanguage = Hebrew;
        Assert.Equal("\u05D2 \u05D1\u05D0", sign.Text.Text); // the first line at the right end
    }

    [Fact]
    public void A_title_is_a_picture_only_in_languages_that_spell_it_like_the_picture()
    {
        LocalizedTitle title = Authoring.Build(() =>
        {
            var words = new GameObject("Title", new GameObject("Canvas").AddComponent<Canvas>().Transform);
            LocalizedTitle made = words.AddComponent<LocalizedTitle>();
            made.OriginalTitleImage = new GameObject("Art");
            made.OriginalTitle = "Town";
            made.Text = words.AddComponent<Text>();
            made.Key = "title";
            return made;
        });
        Assert.Equal((true, false), (title.OriginalTitleImage.IsActiveSelf, title.Text.Canvas!.IsEnabled));

        Settings.SelectedLanguage = German;
        Assert.Equal((false, true), (title.OriginalTitleImage.IsActiveSelf, title.Text.Canvas!.IsEnabled));
        Assert.Equal("Stadt", title.Text.Value);
    }

    private static LocalizedTextMesh AddSign(string key, Layout? layout = null) => Authoring.Build(() =>
    {
        var board = new GameObject("Sign");
        if (layout is not null) board.AddComponent<LocalizedTextException>().Languages = [layout];
        LocalizedTextMesh sign = board.AddComponent<LocalizedTextMesh>();
        sign.Text = board.AddComponent<TextMesh>();
        sign.Key = key;
        return sign;
    });

    private static LocalizationAsset Entry(Language language) => new(language, new ObjectPath($"Resources/{language}.json"));

    private static Asset<TextAsset> TextFile(Language language, params (string Key, string Text)[] texts)
    {
        var file = new LanguageObject { entries = [.. texts.Select(NewEntry)] };
        return new Asset<TextAsset>($"{language}", () => new TextAsset(Json.Write(file)));

        static LanguageObject.Entries NewEntry((string Key, string Text) text) => new() { key = text.Key, value = text.Text };
    }
}
