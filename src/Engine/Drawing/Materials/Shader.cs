namespace Engine;

/// <summary>A way of drawing, known by its name: how it blends, and which properties its materials have.</summary>
public class Shader : Object
{
    public const string SPRITES = "Sprites/Default";
    public const string ATLAS = "Hidden/AtlasShader";
    public const string PARTICLES = "Particles/Blended";
    public const string GLOWING_PARTICLES = "Particles/Additive";

    /// <summary>The names of properties.</summary>
    public const string MAIN_TEXTURE = "_MainTex";
    public const string COLOR = "_Color";
    public const string TINT = "_Tint";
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

    /// <summary>The property that multiplies all it draws, if it has one.</summary>
    public string? ColorProperty { get; }

    /// <summary>The shader of exactly this name, or none.</summary>
    public static Shader? Find(string? name) => Array.Find(_stored, stored => stored.Path == FOLDER + name);

    private static Asset<Shader> Define(string name, BlendMode blend, string? colorProperty) =>
        new(FOLDER + name, () => new Shader(blend, colorProperty) { Name = name });
}
