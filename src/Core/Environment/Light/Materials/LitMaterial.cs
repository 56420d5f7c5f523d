namespace Framework.Core;

/// <summary>The colour property through which one renderer is lit, without touching the material that it shares.</summary>
public class LitMaterial(Renderer renderer, string colorProperty)
{
    private static readonly string[] colorTypes = [Shader.COLOR, Shader.TINT, Shader.TINT_COLOR];
    private static readonly PropertyBlock mpb = new();

    public Renderer renderer { get; } = renderer;

    public string _color { get; } = colorProperty;

    public Color original { get; set; } = MaterialOf(renderer).GetColor(colorProperty);

    public Color MaterialColor => MaterialOf(renderer).GetColor(_color);

    /// <summary>The property that tints the renderer, or none if its material has no such.</summary>
    public static string? PropertyOf(Renderer renderer) => Array.FindLast(colorTypes, MaterialOf(renderer).HasProperty);

    public void Show(Color color)
    {
        if (renderer == null) return;
        renderer.GetPropertyBlock(mpb);
        mpb.SetColor(_color, color);
        renderer.SetPropertyBlock(mpb);
    }

    private static Material MaterialOf(Renderer renderer) => renderer.SharedMaterial.OrNone() ?? Material.Default;
}
