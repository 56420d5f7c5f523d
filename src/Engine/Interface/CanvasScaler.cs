namespace Engine;

/// <summary>What decides a canvas's scale in a window of another shape than its reference.</summary>
public enum ScalerMatch
{
    /// <summary>The canvas is never smaller than the reference: a wider window only gives it more room at the sides.</summary>
    Expand,
    Width,
    Height,

    /// <summary>The canvas is never larger than the reference.</summary>
    Shrink,
}

/// <summary>Makes the canvas beside it grow with the window, so that its units keep their share of the picture.</summary>
[Requires(typeof(Canvas))]
public class CanvasScaler : Behaviour
{
    /// <summary>The size that the interface was laid out for.</summary>
    [field: Saved]
    public Vector2 ReferenceSize { get; set => Change(ref field, value); } = new(1024, 768);

    [field: Saved]
    public ScalerMatch Match { get; set => Change(ref field, value); }

    internal float FactorFor(Vector2 pixels)
    {
        Vector2 factors = pixels / Vector2.Max(ReferenceSize, Vector2.One);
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
