namespace Engine;

/// <summary>
/// A way of drawing: how pixels are blended, and which colour property the materials have. There are only the four that are listed
/// here, and saves know them by name.
/// </summary>
public class Shader : Object
{
    public const string SPRITES = "Sprites/Default";
    public const string ATLAS = "Hidden/AtlasShader"; // copies textures into a shared one
    public const string PARTICLES = "Particles/Blended";
    public const string GLOWING_PARTICLES = "Particles/Additive";

    // The names of properties.
    public const string MAIN_TEXTURE = "_MainTex";
    public const string COLOR = "_Color";
    public const string TINT = "_Tint"; // of no shader here, but whoever looks for a colour property asks for this name, too
    public const string TINT_COLOR = "_TintColor";

    private const string FOLDER = "Shaders/";

    private static readonly Asset<Shader>[] _stored =
    [
        Define(SPRITES, BlendMode.Alpha, COLOR),
        Define(PARTICLES, BlendMode.Alpha, TINT_COLOR),
        Define(GLOWING_PARTICLES, BlendMode.Additive, TINT_COLOR),
        Define(ATLAS, BlendMode.Copy, colorProperty: null),
    ];

    private Shader(BlendMode blend, string? colorProperty)
    {
        Blend = blend;
        ColorProperty = colorProperty;
    }

    public BlendMode Blend { get; }

    /// <summary>The name of the property whose colour everything is multiplied by; null if the shader has none.</summary>
    public string? ColorProperty { get; }

    /// <summary>Returns the shader of exactly this name; null if there is none.</summary>
    public static Shader? Find(string? name) => Array.Find(_stored, stored => stored.Path == FOLDER + name);

    private static Asset<Shader> Define(string name, BlendMode blend, string? colorProperty) =>
        new(FOLDER + name, () => new Shader(blend, colorProperty) { Name = name });
}
