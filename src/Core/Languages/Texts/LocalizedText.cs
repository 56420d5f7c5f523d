namespace LanguageLocalization.Core;

/// <summary>A translated text of the interface.</summary>
[Saved]
public class LocalizedText : LocalizedTextComponent<Text>
{
    protected override void SetText(Text component, string value)
    {
        if (!IsThere(component)) return;
        component.Value = Lined(value);
        format.OrNone()?.Format(component);
    }
}
