namespace Framework.Core;

/// <summary>The colours of the light, each from full day (0) to full night (1).</summary>
[Saved]
public class FlatLightManagerData : DataAsset
{
    public Gradient outside = new(), inside = new();
    public Gradient overrideOutside = new(), overrideInside = new(); // for receivers that don't go by their room
    public AnimationCurve defaultFalloff = AnimationCurve.Linear(0, 1, 1, 0);
}
