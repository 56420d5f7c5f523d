namespace Framework.Core;

/// <summary>
/// Tints one renderer whose colour is in its material. The material itself stays as it is, because other renderers use it too.
/// </summary>
/// <param name="colorProperty">The name of the material's colour, as <see cref="FindColorProperty"/> returns it.</param>
public class LitMaterial(Renderer renderer, string colorProperty)
{
    // The names by which materials may call their colour. If a material has several of these, the last one is tinted.
    private static readonly string[] _colorProperties = [Shader.COLOR, Shader.TINT, Shader.TINT_COLOR];

    private static readonly PropertyBlock _overrides = new(); // can be shared, because each renderer copies what is in it

    public Renderer renderer { get; } = renderer;

    /// <summary>The name of the material's colour, not the colour itself.</summary>
    public string _color { get; } = colorProperty;

    /// <summary>The renderer's colour by day. At first, this is the colour of the material, but other code may change it.</summary>
    public Color original { get; set; } = MaterialOf(renderer).GetColor(colorProperty);

    /// <summary>The colour of the material, which this class never changes.</summary>
    public Color MaterialColor => MaterialOf(renderer).GetColor(_color);

    /// <summary>Returns the name of the colour of a renderer's material, or null if the material has none.</summary>
    public static string? FindColorProperty(Renderer renderer) => Array.FindLast(_colorProperties, MaterialOf(renderer).HasProperty);

    /// <summary>Shows the renderer in a colour until the next call.</summary>
    public void Show(Color color)
    {
        if (renderer == null) return;
        renderer.GetPropertyBlock(_overrides);
        _overrides.SetColor(_color, color);
        renderer.SetPropertyBlock(_overrides);
    }

    private static Material MaterialOf(Renderer renderer) => renderer.SharedMaterial.OrNone() ?? Material.Default;
}
