namespace Framework.Core;

/// <summary>Shows a text of the promotion in the player's language, once it has come.</summary>
public class TranslatedText : Behaviour
{
    [Saved] private string _key = "translation_key";
    [Saved] private Text _text = null!;

    private CancellationTokenSource? _tokenSource;

    public void SetParts(Text text, string key)
    {
        _text = text;
        _key = key;
    }

    protected override void Start() => UpdateKey(_key);

    protected override void WhenDestroyed() => _tokenSource?.Cancel();

    public void UpdateKey(string? key)
    {
        _tokenSource?.Cancel(); // the older text must not come last
        _key = key ?? "";
        _text.Value = "";
        if (_key != "") ShowAsync().Forget();
    }

    private async Task ShowAsync()
    {
        if (TranslationSystem.Instance is not { } translations)
        {
            Debug.LogError("No translation system!");
            return;
        }
        CancellationToken cancellation = (_tokenSource = new CancellationTokenSource()).Token;
        try
        {
            string? text = await translations.Translator.GetTranslationAsync(Platform.Current.Language, _key, cancellation);
            _text.Value = text ?? "";
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // It stays empty.
        }
    }
}
