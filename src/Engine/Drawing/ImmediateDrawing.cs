namespace Engine;

/// <summary>
/// Draws quads and textures straight into a render texture, over what is already there. Components use it to paint, wipe or copy
/// outside of the drawing of a frame. The result is complete when this is disposed.
/// </summary>
/// <example><code>
/// using var drawing = ImmediateDrawing.Begin(board, ImmediateDrawing.UnitProjection, chalk);
/// drawing.AddQuad(a, b, c, d, Color.White);
/// </code></example>
public sealed class ImmediateDrawing : IDisposable
{
    private readonly Texture? _texture;
    private readonly Color _tint;
    private readonly BlendMode _blend;
    private readonly bool _yRunsDown;
    private GeometrySink? _sink; // null without a graphics card, where nothing is drawn

    private ImmediateDrawing(Texture target, Matrix4x4 projection, Texture? texture, Color tint, BlendMode blend)
    {
        _texture = texture;
        _tint = tint;
        _blend = blend;
        float unitHeight = projection.M22; // in clip space, in which the whole target is 2 high; below 0 if y runs down
        _yRunsDown = unitHeight < 0;
        if (target.PrepareAsTarget() is not { } number) return;
        var pass = new DrawPass(number, new IntRect(0, 0, target.Width, target.Height), projection, Mask: 0);
        float pixelsPerUnit = MathF.Abs(unitHeight) * target.Height / 2;
        _sink = GeometrySink.Open(pass, camera: null, pixelsPerUnit, waitsForPictures: true);
    }

    /// <summary>A projection in which (0, 0) is the target's lower left, and (1, 1) its upper right.</summary>
    public static Matrix4x4 UnitProjection => PixelProjection(1, 1);

    /// <summary>
    /// Returns a projection in which the target has this width and height. (0, 0) is its lower left, or its upper left if y runs down.
    /// </summary>
    public static Matrix4x4 PixelProjection(float width, float height, bool yRunsDown = false)
    {
        // In clip space, the target runs from −1 to 1 on both axes, and y always runs up.
        float up = yRunsDown ? -1 : 1;
        return Matrix4x4.CreateScale(2 / width, 2 * up / height, 0) * Matrix4x4.CreateTranslation(-1, -up, 0);
    }

    /// <summary>Begins to draw into a texture. Dispose the result to finish.</summary>
    /// <param name="projection">Says how positions lie on the target: <see cref="UnitProjection"/>, for example.</param>
    /// <param name="material">The blending, tint and texture of the quads. Without a material they are plain colours.</param>
    public static ImmediateDrawing Begin(RenderTexture target, Matrix4x4 projection, Material? material = null) =>
        material == null
            ? new ImmediateDrawing(target, projection, texture: null, Color.White, BlendMode.Alpha)
            : new ImmediateDrawing(target, projection, material.MainTexture, material.Color, material.Shader.Blend);

    /// <summary>Replaces the target's content by that of the source, stretched over it.</summary>
    public static void Copy(Texture source, RenderTexture target) => Copy(source, (Texture)target);

    /// <summary>Adds a quad. Its corners are given in order around it, in either direction.</summary>
    public void AddQuad(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color color) => AddQuad(a, b, c, d, color, color);

    /// <summary>Adds a quad with one colour along its side from a to b, and another along its side from c to d.</summary>
    public void AddQuad(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color colorOfAB, Color colorOfCD)
    {
        ByteColor ab = (ByteColor)(colorOfAB * _tint);
        ByteColor cd = (ByteColor)(colorOfCD * _tint);
        _sink?.Use(_texture, _blend);
        _sink?.AddQuad(Corner(a, 0, 0, ab), Corner(b, 0, 1, ab), Corner(c, 1, 1, cd), Corner(d, 1, 0, cd));

        static Vertex Corner(Vector2 position, float u, float v, ByteColor color) =>
            new(new Vector3(position, 0), new Vector2(u, v), color);
    }

    /// <summary>Draws a whole texture into a rectangle. It stands upright, whether y runs up or down.</summary>
    public void AddTexture(Texture texture, Rect area)
    {
        Rect uv = _yRunsDown ? new Rect(0, 1, 1, -1) : new Rect(0, 0, 1, 1);
        _sink?.Use(texture, _blend);
        _sink?.AddRect(Matrix4x4.Identity, area, uv, _tint);
    }

    public void Dispose()
    {
        _sink?.Close();
        _sink = null;
    }

    // Not public, because a texture that isn't a render texture must first give up its own pixels. Texture2D.CopyFrom does that.
    internal static void Copy(Texture source, Texture target)
    {
        using var drawing = new ImmediateDrawing(target, UnitProjection, texture: null, Color.White, BlendMode.Copy);
        drawing.AddTexture(source, new Rect(0, 0, 1, 1));
    }
}
