namespace Engine;

/// <summary>A shader with a colour and a texture. Many renderers can share one, and then change together.</summary>
public class Material : Object
{
    private static readonly Asset<Material> _default = new("Materials/sprites-default", () => new Material());

    [Saved] private Shader _shader;
    [Saved] private Color _color = Color.White;
    [Saved] private Texture? _mainTexture;

    public Material() : this(Shader.Find(Shader.SPRITES)!) { }

    public Material(Shader shader) => _shader = shader;

    /// <summary>What renderers draw with until they are given another.</summary>
    public static Material Default => _default.Value;

    public Shader Shader => _shader;

    /// <summary>The colour that everything drawn with the material is multiplied by.</summary>
    public Color Color { get => _color; set => _color = value; }

    public Texture? MainTexture { get => _mainTexture; set => _mainTexture = value; }

    public bool HasProperty(string name) => name == Shader.MAIN_TEXTURE || name == _shader.ColorProperty;

    /// <summary>Returns the value of a colour property; a clear colour if the shader has no such property.</summary>
    public Color GetColor(string name) => name == _shader.ColorProperty ? _color : default;

    /// <summary>Sets a colour property. Does nothing if the shader has no such property.</summary>
    public void SetColor(string name, Color color)
    {
        if (name == _shader.ColorProperty) _color = color;
    }

    /// <summary>Returns the value of a texture property; null if it is not set, or if the shader has no such property.</summary>
    public Texture? GetTexture(string name) => name == Shader.MAIN_TEXTURE ? _mainTexture : null;
}
