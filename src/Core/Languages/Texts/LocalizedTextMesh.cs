namespace LanguageLocalization.Core;

/// <summary>
/// Shows a text in the selected language within a room, such as that of a signpost. It can't be saved, so it must be a part of the scenery.
/// </summary>
public class LocalizedTextMesh : LocalizedTextComponent<TextMesh>
{
    /// <summary>In units. A text that is wider in some language is written smaller.</summary>
    public float MaxWidth = float.PositiveInfinity;

    protected override void SetText(TextMesh component, string value)
    {
        if (!CheckComponent(component)) return;
        component.Text = ApplyInLine(value);
        format.OrNone()?.Format(component);
        if (float.IsFinite(MaxWidth)) FitWidth(component);
    }

    private void FitWidth(TextMesh component)
    {
        component.CharacterSize = 1; // the full size, at which the text is measured
        component.CharacterSize = Math.Min(1, MaxWidth / component.LocalBounds.Size.X);
    }
}
