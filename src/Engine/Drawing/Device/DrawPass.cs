namespace Engine;

/// <summary>Where a run of batches lands.</summary>
/// <param name="Target">A texture, or <see cref="IGraphicsDevice.WINDOW"/>.</param>
/// <param name="Viewport">In the target's pixels, from its lower left.</param>
/// <param name="Projection">From vertex positions to clip space, which runs from −1 to 1 on all three axes.</param>
/// <param name="Mask">The texture whose alpha, stretched over the viewport, covers masked batches; 0 for none.</param>
public readonly record struct DrawPass(int Target, IntRect Viewport, Matrix4x4 Projection, int Mask);
