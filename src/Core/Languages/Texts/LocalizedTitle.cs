namespace LanguageLocalization.Core;

/// <summary>
/// Shows the title of the game: as a picture in the languages that spell it like the picture, and as a text in all others.
/// </summary>
public class LocalizedTitle : LocalizedText
{
    public GameObject OriginalTitleImage = null!;
    public string OriginalTitle = ""; // the title as the picture spells it

    /// <param name="showOriginal">Whether to show the picture, and not the text.</param>
    public void HandleVisibility(bool showOriginal)
    {
        OriginalTitleImage.IsActiveSelf = showOriginal;
        Canvas.Containing(Transform)?.IsEnabled = !showOriginal; // the text has a canvas of its own
    }

    protected override void SetText(Text component, string value)
    {
        bool isSpelledLikePicture = value == OriginalTitle;
        HandleVisibility(showOriginal: isSpelledLikePicture);
        if (!isSpelledLikePicture) base.SetText(component, value);
    }
}
