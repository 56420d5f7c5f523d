namespace LanguageLocalization;

/// <summary>Another place, size and spacing for the text on its object, in the languages that need them.</summary>
[Saved]
public class LocalizedTextException : Behaviour
{
    public List<FormatException>? Languages = [];

    private FormatException? Selected =>
        Localization.Instance is { } settings ? GetCorrectFormat(settings.SelectedLanguage) : null;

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

    [Saved]
    public class FormatException
    {
        public Language Language;
        public Vector3 TextPosition; // anchored in the interface, else in the world
        public int FontSize;
        public float FontSpacing = 1;

        internal void Place(Transform text)
        {
            if (text is RectTransform rectangle) rectangle.AnchoredPosition = new Vector2(TextPosition.X, TextPosition.Y);
            else text.Position = TextPosition;
        }
    }
}
