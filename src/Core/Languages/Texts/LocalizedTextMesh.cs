namespace LanguageLocalization.Core;

/// <summary>A translated text in the world. It has no saved record, so it stands in a room's static scene.</summary>
public class LocalizedTextMesh : LocalizedTextComponent<TextMesh>
{
    protected override void SetText(TextMesh component, string value)
    {
        if (!IsThere(component)) return;
        component.Text = Lined(value);
        format.OrNone()?.Format(component);
    }
}
