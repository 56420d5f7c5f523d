using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Consecutive quads that the card draws in one call.</summary>
public struct Batch
{
    /// <summary>As many as 16-bit indices reach.</summary>
    public const int MAX_QUADS = 16384;

    public int FirstQuad;
    public int QuadCount;
    public BlendMode Blend;
    public Shading Shading;
    public int TextureCount;

    /// <summary>What <see cref="Vertex.Slot"/> picks from.</summary>
    public BatchTextures Textures;
}

/// <summary>The numbers on the card of the textures that one batch shows.</summary>
[InlineArray(CAPACITY)]
public struct BatchTextures
{
    public const int CAPACITY = 8;

    private int _first;
}

/// <summary>How drawn pixels meet those that are already there.</summary>
public enum BlendMode
{
    Alpha,
    Additive,

    /// <summary>Colour and alpha replace what was there.</summary>
    Copy,
}

/// <summary>What a batch has to do with sprite masks.</summary>
public enum Shading
{
    Plain,
    InsideMask,
    OutsideMask,

    /// <summary>Opaque wherever the texture's alpha reaches that of the vertex colour, else clear.</summary>
    MaskShape,
}
