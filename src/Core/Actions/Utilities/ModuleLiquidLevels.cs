namespace Framework.Actions;

/// <summary>
/// Draws the liquid in a vessel that is seen from the side. Its surface stays level however the vessel is tilted. The sprite of the
/// liquid leans a little towards the camera, and part of it is too near to be drawn. This cuts the sprite off along a straight line, which
/// is the surface. The deeper the sprite lies in the scene, the more of it is seen.
/// </summary>
[Saved]
public class ModuleLiquidLevels : Module
{
    private const float LEAN_DEGREES = 5;
    private const float MARK_SIZE = 0.1f; // units

    public Transform? target; // the sprite of the liquid
    public float amount; // from 0 for an empty vessel to 1 for a full one
    public float height; // units between the depths at which nothing and all of the sprite is seen; see DepthOf
    public float orientation; // the direction in which the sprite leans, in half turns
    public Vector2 scale; // only the save format asks for this
    public Vector2 move; // only the save format asks for this

    private Camera? _camera;
    private SpriteRenderer[] _renderers = [];
    private bool _isInitialized;

    /// <summary>Returns how much deeper the sprite must lie for the surface to rise by so many units.</summary>
    public static float DepthOf(float level) => level * MathF.Sin(float.DegreesToRadians(LEAN_DEGREES));

    /// <param name="orientation">The direction in which the sprite leans, in half turns.</param>
    /// <param name="angle">The angle of the vessel, in degrees.</param>
    /// <returns>The angles of the sprite about x, y and z, in degrees.</returns>
    public static Vector3 CalculateRotation(float orientation, float angle) => new(
        LEAN_DEGREES * MathF.Cos(MathF.PI * orientation + MathF.PI),
        LEAN_DEGREES * MathF.Sin(MathF.PI * orientation - MathF.PI),
        angle);

    public void Init()
    {
        _camera = Camera.Main;
        if (target != null) _renderers = [.. target.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
        _isInitialized = true;
    }

    /// <summary>Places the sprite for the present amount. The owner calls this in every frame.</summary>
    /// <param name="angle">The angle of the vessel, in degrees.</param>
    public void Update(float angle)
    {
        if (target == null) return;
        if (!_isInitialized) Init();
        target.EulerAngles = CalculateRotation(orientation, angle);
        target.Position = CalculatePosition(target.Position, amount);
    }

    /// <summary>Returns the same position at the depth that shows so much of the liquid, from 0 to 1.</summary>
    public Vector3 CalculatePosition(Vector3 position, float percent)
    {
        if (_camera == null) _camera = Camera.Main;
        if (_camera == null) return position;
        float depth = target == null ? height : height * target.WorldScale.Y; // so that a smaller vessel is just as full
        float distanceFromCut = Maths.Lerp(-depth / 2, depth / 2, percent);
        return position.WithZ(distanceFromCut + _camera.Transform.Z + _camera.Near);
    }

    public void Tint(Color color)
    {
        if (target == null) return;
        if (!_isInitialized) Init();
        foreach (SpriteRenderer renderer in _renderers) renderer.FlatLightSpriteRendererSetColor(color);
    }

    /// <summary>Draws lines that show a developer the positions for an empty, a full and the present vessel.</summary>
    public void Draw()
    {
        if (target == null) return;
        Vector3 empty = CalculatePosition(target.Position, percent: 0);
        Vector3 full = CalculatePosition(target.Position, percent: 1);
        Debug.DrawLine(empty, full, Color.Green);
        DrawMark(empty, Color.Red);
        DrawMark(full, Color.Green);
        DrawMark(CalculatePosition(target.Position, amount), Color.Cyan);
    }

    private static void DrawMark(Vector3 at, Color color) =>
        Debug.DrawLine(at - new Vector3(MARK_SIZE / 2), at + new Vector3(MARK_SIZE / 2), color);
}
