namespace Engine;

/// <summary>A picture that can be painted at any size, so that its texture needs no pixels until it is shown.</summary>
public interface IPixelSource
{
    /// <summary>Whether it is painted while its place is loading, to be ready. Otherwise it is not before it is seen.</summary>
    bool IsPaintedAhead => true;

    /// <summary>
    /// Paints the picture, stretched to fill a transparent buffer exactly: premultiplied RGBA, top row first. Called on any
    /// thread; whatever it throws is logged under the texture's name, and the picture stays empty.
    /// </summary>
    void Paint(Span<byte> pixels, int width, int height);
}
