namespace LanguageLocalization.Core;

/// <summary>Shows a text of the interface in the selected language.</summary>
[Saved]
public class LocalizedText : LocalizedTextComponent<Text>
{
    protected override void SetText(Text component, string value)
    {
        if (!CheckComponent(component)) return;
        component.Value = ApplyInLine(value);
        format.OrNone()?.Format(component);
    }
}
