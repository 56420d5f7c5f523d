namespace Framework.Core;

/// <summary>The colours of the light, each from full day (0) to full night (1).</summary>
[Saved]
public class FlatLightManagerData : DataAsset
{
    public Gradient outside = new();
    public Gradient inside = new();
    // For receivers that don't go by their room.
    public Gradient overrideOutside = new();
    public Gradient overrideInside = new();
    public AnimationCurve defaultFalloff = AnimationCurve.Linear(0, 1, 1, 0);
}
