namespace LanguageLocalization;

/// <summary>
/// Gives a text another place, size and line spacing in some languages, for example because it is longer there. It stands on the same
/// object as the component that shows the text.
/// </summary>
[Saved]
public class LocalizedTextException : Behaviour
{
    public List<FormatException>? Languages = []; // languages that aren't listed leave the text as it is

    private FormatException? Selected =>
        Localization.Instance is { } settings ? GetCorrectFormat(settings.SelectedLanguage) : null;

    /// <summary>Returns what a language changes, or null if it changes nothing.</summary>
    public FormatException? GetCorrectFormat(Language language) => Languages?.Find(entry => entry?.Language == language);

    public void Format(Text text)
    {
        if (Selected is not { } format) return;
        format.Place(text.Transform);
        text.Settings.Size = format.FontSize;
        text.Settings.LineSpacing = format.FontSpacing;
    }

    public void Format(TextMesh text)
    {
        if (Selected is not { } format) return;
        format.Place(text.Transform);
        text.FontSize = format.FontSize;
        text.LineSpacing = format.FontSpacing;
    }

    /// <summary>How a text looks in one language.</summary>
    [Saved]
    public class FormatException
    {
        public Language Language;
        public Vector3 TextPosition; // in the interface, relative to its anchor; in a room, the place in the world
        public int FontSize;
        public float FontSpacing = 1; // between lines; 1 is normal

        internal void Place(Transform text)
        {
            if (text is RectTransform rectangle) rectangle.AnchoredPosition = new Vector2(TextPosition.X, TextPosition.Y);
            else text.Position = TextPosition;
        }
    }
}
