namespace Framework.Core;

/// <summary>Shows a text that the web host publishes, in the child's language. The text is empty until it is loaded.</summary>
public class TranslatedText : Behaviour
{
    [Saved] private string _key = "translation_key"; // names the text in the host's tables
    [Saved] private Text _text = null!;

    private CancellationTokenSource? _loading;

    public void SetParts(Text text, string key)
    {
        _text = text;
        _key = key;
    }

    protected override void Start() => UpdateKey(_key);

    protected override void WhenDestroyed() => _loading?.Cancel();

    /// <summary>Shows another text.</summary>
    /// <param name="key">Its name in the host's tables. Null or empty for no text.</param>
    public void UpdateKey(string? key)
    {
        _loading?.Cancel(); // a text that comes late must not replace this one
        _key = key ?? "";
        _text.Value = "";
        if (_key != "") LoadTextAsync().Forget();
    }

    private async Task LoadTextAsync()
    {
        if (TranslationSystem.Instance is not { } translations)
        {
            Debug.LogError("No translation system!");
            return;
        }
        _loading = new CancellationTokenSource();
        CancellationToken cancellation = _loading.Token;
        try
        {
            string? text = await translations.Translator.GetTranslationAsync(Platform.Current.Language, _key, cancellation);
            _text.Value = text ?? "";
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // The text stays empty.
        }
    }
}
