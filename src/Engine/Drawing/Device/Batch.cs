using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Consecutive quads that the graphics card draws in one call.</summary>
public struct Batch
{
    /// <summary>The most quads in a batch. The indices of their corners have 16 bits.</summary>
    public const int MAX_QUADS = (ushort.MaxValue + 1) / 4;

    public int FirstQuad;
    public int QuadCount;
    public BlendMode Blend;
    public Shading Shading;
    public int TextureCount;

    /// <summary>The textures that the quads show. The <see cref="Vertex.Slot"/> of each vertex is an index into these.</summary>
    public BatchTextures Textures;
}

/// <summary>A fixed array of textures, given by their numbers on the graphics card.</summary>
[InlineArray(CAPACITY)]
public struct BatchTextures
{
    public const int CAPACITY = 8;

    private int _first; // the runtime repeats this field CAPACITY times
}

/// <summary>How drawn pixels are mixed with those that are already there.</summary>
public enum BlendMode
{
    /// <summary>The drawn pixels cover the others as far as they are opaque.</summary>
    Alpha,

    /// <summary>The colours are added up, as light is.</summary>
    Additive,

    /// <summary>The drawn pixels replace the others, with colour and alpha.</summary>
    Copy,
}

/// <summary>How sprite masks change what a batch shows. The masks' shapes are in the texture <see cref="DrawPass.Mask"/>.</summary>
public enum Shading
{
    /// <summary>Masks change nothing.</summary>
    Plain,

    /// <summary>The batch shows only where the masks are.</summary>
    InsideMask,

    /// <summary>The batch shows only where the masks are not.</summary>
    OutsideMask,

    /// <summary>
    /// The batch is itself the shape of a mask: opaque where the texture has at least the alpha of the vertex colour, else clear.
    /// </summary>
    MaskShape,
}
