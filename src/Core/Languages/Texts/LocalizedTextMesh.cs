namespace LanguageLocalization.Core;

/// <summary>A translated text in the world. It has no saved record, so it stands in a room's static scene.</summary>
public class LocalizedTextMesh : LocalizedTextComponent<TextMesh>
{
    /// <summary>What is wider in some language, in units, is written smaller.</summary>
    public float MaxWidth = float.PositiveInfinity;

    protected override void SetText(TextMesh component, string value)
    {
        if (!IsThere(component)) return;
        component.Text = Lined(value);
        format.OrNone()?.Format(component);
        if (float.IsFinite(MaxWidth)) Fit(component);
    }

    private void Fit(TextMesh component)
    {
        component.CharacterSize = 1;
        component.CharacterSize = Math.Min(1, MaxWidth / component.LocalBounds.Size.X);
    }
}
