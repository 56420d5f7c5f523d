namespace LanguageLocalization.Core;

/// <summary>A title that is artwork in the languages that spell it as the artwork does, and text in the others.</summary>
public class LocalizedTitle : LocalizedText
{
    public GameObject OriginalTitleImage = null!;
    public string OriginalTitle = "";

    public void HandleVisibility(bool showOriginal)
    {
        OriginalTitleImage.IsActiveSelf = showOriginal;
        Canvas.Above(Transform)?.IsEnabled = !showOriginal;
    }

    protected override void SetText(Text component, string value)
    {
        HandleVisibility(value == OriginalTitle);
        if (value != OriginalTitle) base.SetText(component, value);
    }
}
