namespace Framework.Core;

/// <summary>The colours of the light. Each gradient goes from full day (0) to full night (1).</summary>
[Saved]
public class FlatLightManagerData : DataAsset
{
    public Gradient outside = new();
    public Gradient inside = new();

    // For things that choose their light themselves, such as the view through a window, which is lit as outdoors (see `ambientOverride`).
    public Gradient overrideOutside = new();
    public Gradient overrideInside = new();

    // How strong a lamp's light is from its middle (0) to the end of its reach (1), if the lamp has no curve of its own.
    public AnimationCurve defaultFalloff = AnimationCurve.Linear(0, 1, 1, 0);
}
