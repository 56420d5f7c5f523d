namespace Engine;

/// <summary>Says what batches are drawn into, and how their vertices are projected onto it.</summary>
/// <param name="Target">The number of a texture on the graphics card, or <see cref="IGraphicsDevice.WINDOW"/>.</param>
/// <param name="Viewport">The part of the target that the picture fills, in pixels from the target's lower left.</param>
/// <param name="Projection">Turns the vertices' positions into clip space, in which the picture runs from −1 to 1 on all axes.</param>
/// <param name="Mask">
/// The number of the texture that contains the shapes of sprite masks, stretched over the viewport; 0 for none.
/// </param>
public readonly record struct DrawPass(int Target, IntRect Viewport, Matrix4x4 Projection, int Mask);
