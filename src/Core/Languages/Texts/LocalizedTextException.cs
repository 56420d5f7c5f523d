namespace LanguageLocalization;

/// <summary>
/// Gives a text another place, size and line spacing in some languages, for example because it is longer there. This component stands on
/// the same object as the one that shows the text. In its names, an "exception" is a language that needs such changes, and no error.
/// </summary>
[Saved]
public class LocalizedTextException : Behaviour
{
    public List<FormatException>? Languages = []; // languages that aren't listed leave the text as it is

    private FormatException? Selected =>
        Localization.Instance is { } settings ? GetCorrectFormat(settings.SelectedLanguage) : null;

    /// <summary>Returns what a language changes, or null if it changes nothing.</summary>
    public FormatException? GetCorrectFormat(Language language) => Languages?.Find(entry => entry?.Language == language);

    /// <summary>Makes the changes for the selected language to a text of the interface.</summary>
    public void Format(Text text)
    {
        if (Selected is not { } format) return;
        format.Place(text.Transform);
        text.Settings.Size = format.FontSize;
        text.Settings.LineSpacing = format.FontSpacing;
    }

    /// <summary>Makes the changes for the selected language to a text in a room.</summary>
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
        public Vector3 TextPosition; // of a text in the interface, relative to its anchor; of a text in a room, the place in the world
        public int FontSize;
        public float FontSpacing = 1; // between lines; 1 is normal

        internal void Place(Transform text)
        {
            if (text is RectTransform rectangle) rectangle.AnchoredPosition = new Vector2(TextPosition.X, TextPosition.Y);
            else text.Position = TextPosition;
        }
    }
}
