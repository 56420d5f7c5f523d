namespace Engine;

/// <summary>A picture that can be painted in any size, so that its texture needs no pixels until it is shown.</summary>
public interface IPixelSource
{
    /// <summary>Whether the picture is painted while its place is loading. Otherwise it is painted when it is first seen.</summary>
    bool IsPaintedAhead => true;

    /// <summary>
    /// Paints the picture, stretched to fill the whole buffer. Called on any thread. If this throws, the error is logged under the
    /// texture's name, and the picture stays empty.
    /// </summary>
    /// <param name="pixels">A transparent buffer, for red, green, blue and alpha bytes, premultiplied, top row first.</param>
    void Paint(Span<byte> pixels, int width, int height);
}
