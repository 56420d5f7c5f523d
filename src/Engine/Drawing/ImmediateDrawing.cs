namespace Engine;

/// <summary>
/// Quads drawn straight into a render texture, over what it holds. They are there when this is disposed, and no other drawing
/// is disturbed.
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
    private GeometrySink? _sink; // null where nothing can be drawn

    private ImmediateDrawing(Texture target, Matrix4x4 projection, Texture? texture, Color tint, BlendMode blend)
    {
        _texture = texture;
        _tint = tint;
        _blend = blend;
        _yRunsDown = projection.M22 < 0;
        if (target.PrepareAsTarget() is not { } number) return;
        var pass = new DrawPass(number, new IntRect(0, 0, target.Width, target.Height), projection, Mask: 0);
        _sink = GeometrySink.Open(pass, camera: null, MathF.Abs(projection.M22) * target.Height / 2, waitsForPictures: true);
    }

    /// <summary>(0, 0) is the target's lower left and (1, 1) its upper right.</summary>
    public static Matrix4x4 UnitProjection => PixelProjection(1, 1);

    /// <summary>(0, 0) is the target's lower left, or its upper left when y runs down.</summary>
    public static Matrix4x4 PixelProjection(float width, float height, bool yRunsDown = false) =>
        Matrix4x4.CreateScale(2 / width, (yRunsDown ? -2 : 2) / height, 0)
        * Matrix4x4.CreateTranslation(-1, yRunsDown ? 1 : -1, 0);

    /// <param name="material">Gives the blending, a tint and a texture; with none, plain colours are blended.</param>
    public static ImmediateDrawing Begin(RenderTexture target, Matrix4x4 projection, Material? material = null) =>
        material == null
            ? new ImmediateDrawing(target, projection, null, Color.White, BlendMode.Alpha)
            : new ImmediateDrawing(target, projection, material.MainTexture, material.Color, material.Shader.Blend);

    /// <summary>Replaces all of the target, colour and alpha, with the source stretched over it.</summary>
    public static void Copy(Texture source, RenderTexture target) => Copy(source, (Texture)target);

    /// <summary>The corners run round the quad, either way.</summary>
    public void AddQuad(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color color) => AddQuad(a, b, c, d, color, color);

    /// <summary>The same with one colour along its first side, and another along the side that is opposite.</summary>
    public void AddQuad(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color first, Color opposite)
    {
        ByteColor near = (ByteColor)(first * _tint);
        ByteColor far = (ByteColor)(opposite * _tint);
        _sink?.Use(_texture, _blend);
        _sink?.AddQuad(Corner(a, 0, 0, near), Corner(b, 0, 1, near), Corner(c, 1, 1, far), Corner(d, 1, 0, far));

        static Vertex Corner(Vector2 position, float u, float v, ByteColor color) =>
            new(new Vector3(position, 0), new Vector2(u, v), color);
    }

    /// <summary>Draws the whole texture into a rectangle, upright whichever way y runs.</summary>
    public void AddTexture(Texture texture, Rect area)
    {
        _sink?.Use(texture, _blend);
        _sink?.AddRect(Matrix4x4.Identity, area, _yRunsDown ? new Rect(0, 1, 1, -1) : new Rect(0, 0, 1, 1), _tint);
    }

    public void Dispose()
    {
        _sink?.Close();
        _sink = null;
    }

    internal static void Copy(Texture source, Texture target)
    {
        using var drawing = new ImmediateDrawing(target, UnitProjection, null, Color.White, BlendMode.Copy);
        drawing.AddTexture(source, new Rect(0, 0, 1, 1));
    }
}
