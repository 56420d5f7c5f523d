namespace Engine;

/// <summary>How a canvas is scaled in a window that has another shape than the one for which the interface was laid out.</summary>
public enum ScalerMatch
{
    /// <summary>All of the reference size is visible. If the window is wider or taller, the canvas has more room there.</summary>
    Expand,

    /// <summary>The canvas is always as wide as the reference size.</summary>
    Width,

    /// <summary>The canvas is always as tall as the reference size.</summary>
    Height,

    /// <summary>The reference size covers the whole window. What doesn't fit is cut off.</summary>
    Shrink,
}

/// <summary>Scales the canvas on the same object with the window, so that buttons take up the same share of it on every screen.</summary>
[Requires(typeof(Canvas))]
public class CanvasScaler : Behaviour
{
    /// <summary>The size of the window for which the interface was laid out.</summary>
    [field: Saved]
    public Vector2 ReferenceSize { get; set => Change(ref field, value); } = new(1024, 768);

    [field: Saved]
    public ScalerMatch Match { get; set => Change(ref field, value); }

    /// <summary>Returns how many screen pixels a unit of the canvas covers, in a window of this size.</summary>
    internal float FactorFor(Vector2 windowSize)
    {
        Vector2 factors = windowSize / Vector2.Max(ReferenceSize, Vector2.One);
        return Match switch
        {
            ScalerMatch.Width => factors.X,
            ScalerMatch.Height => factors.Y,
            ScalerMatch.Shrink => Math.Max(factors.X, factors.Y),
            _ => Math.Min(factors.X, factors.Y),
        };
    }

    protected override void WhenEnabled() => GetComponent<Canvas>()?.UpdateFit();

    private void Change<T>(ref T setting, T value)
    {
        setting = value;
        GetComponent<Canvas>()?.UpdateFit();
    }
}
