namespace Engine;

/// <summary>A stored text, such as a language file.</summary>
public class TextAsset : Object
{
    private readonly Lazy<string> _text;

    public TextAsset() : this("") { }

    public TextAsset(string text) => _text = new Lazy<string>(text);

    /// <summary>A text that is read only if somebody asks for it.</summary>
    public TextAsset(Func<string> read) => _text = new Lazy<string>(read);

    public string Text => _text.Value;
}
