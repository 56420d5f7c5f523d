namespace Engine;

/// <summary>A stored text, such as the translations into one language.</summary>
public class TextAsset : Object
{
    private readonly Lazy<string> _text;

    public TextAsset() : this("") { }

    public TextAsset(string text) => _text = new Lazy<string>(text);

    /// <param name="read">Returns the text. It is called when the text is first needed.</param>
    public TextAsset(Func<string> read) => _text = new Lazy<string>(read);

    public string Text => _text.Value;
}
