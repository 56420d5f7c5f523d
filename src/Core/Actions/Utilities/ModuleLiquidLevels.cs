namespace Framework.Actions;

/// <summary>
/// Draws the liquid in a vessel that is seen from the side. The surface of the liquid stays level however the vessel is tilted, because the
/// camera cuts off the sprite there: the sprite leans towards the camera, and what is too near isn't drawn.
/// </summary>
//  Seen from the side, with the camera on the left:
//
//          \  |
//           \ |  not drawn, because it lies before the near plane of the camera
//            \|
//     --------\--------  the surface of the liquid
//             |\
//             | \  drawn
//             near plane
//
//  The further the sprite is from the camera, the more of it is drawn, and so the fuller the vessel is.
[Saved]
public class ModuleLiquidLevels : Module
{
    private const float LEAN_DEGREES = 5;
    private const float MARK_SIZE = 0.1f; // units

    public Transform? target; // the sprite of the liquid
    public float amount; // from 0 for an empty vessel to 1 for a full one
    public float height; // how many units further from the camera a full sprite lies than an empty one; see DepthOf
    public float orientation; // which edge of the sprite leans towards the camera; see CalculateRotation

    // Nothing reads these two. Only the save format asks for them.
    public Vector2 scale;
    public Vector2 move;

    private Camera? _camera;
    private SpriteRenderer[] _renderers = [];
    private bool _isInitialized;

    /// <summary>Returns how many units further from the camera the sprite must lie for the surface to rise by so many units.</summary>
    public static float DepthOf(float level) => level * MathF.Sin(float.DegreesToRadians(LEAN_DEGREES));

    /// <param name="orientation">
    /// Which edge of the sprite leans towards the camera, in half turns: 0 is the upper edge, 0.5 a side, and 1 the lower edge.
    /// </param>
    /// <param name="angle">The angle of the vessel, in degrees.</param>
    /// <returns>The angles of the sprite about x, y and z, in degrees.</returns>
    public static Vector3 CalculateRotation(float orientation, float angle)
    {
        float axis = MathF.PI * (orientation - 1); // in radians
        return new(LEAN_DEGREES * MathF.Cos(axis), LEAN_DEGREES * MathF.Sin(axis), angle);
    }

    /// <summary>Finds the camera and the sprites. The other methods call this when it is needed.</summary>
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

    /// <summary>Returns a position with the distance from the camera at which the vessel looks so full.</summary>
    /// <param name="percent">From 0 for an empty vessel to 1 for a full one.</param>
    public Vector3 CalculatePosition(Vector3 position, float percent)
    {
        if (_camera == null) _camera = Camera.Main;
        if (_camera == null) return position;
        float depth = target == null ? height : height * target.WorldScale.Y; // so that a smaller vessel is just as full
        float nearPlane = _camera.Transform.Z + _camera.Near;

        // The near plane cuts a sprite that lies right in it through the middle. So the vessel is half full there.
        float beyondNearPlane = Maths.Lerp(-depth / 2, depth / 2, percent);
        return position.WithZ(beyondNearPlane + nearPlane);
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
