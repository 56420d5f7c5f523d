namespace Framework.Actions;

/// <summary>
/// Draws a liquid that stays level. Its sprite leans a little through the camera's near plane, which cuts it off along a
/// line: the deeper the sprite lies, the more of it is seen.
/// </summary>
[Saved]
public class ModuleLiquidLevels : Module
{
    private const float LEAN_DEGREES = 5;
    private const float MARK_SIZE = 0.1f;

    public Transform? target;
    public float amount; // 0 to 1
    public float height; // the depth between empty and full
    public float orientation; // which way it leans, in half turns
    // Only the save format asks for them.
    public Vector2 scale;
    public Vector2 move;

    private Camera? camera;
    private SpriteRenderer[] renderers = [];
    private bool inited;

    /// <summary>How much deeper its sprite has to lie for so much more of it to be seen.</summary>
    public static float DepthOf(float level) => level * MathF.Sin(float.DegreesToRadians(LEAN_DEGREES));

    public static Vector3 CalculateRotation(float orientation, float angle) => new(
        LEAN_DEGREES * MathF.Cos(MathF.PI * orientation + MathF.PI),
        LEAN_DEGREES * MathF.Sin(MathF.PI * orientation - MathF.PI),
        angle);

    public void Init()
    {
        camera = Camera.Main;
        if (target != null) renderers = [.. target.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
        inited = true;
    }

    /// <summary>For the owner to call in every frame, with the angle of the vessel.</summary>
    public void Update(float angle)
    {
        if (target == null) return;
        if (!inited) Init();
        target.EulerAngles = CalculateRotation(orientation, angle);
        target.Position = CalculatePosition(target.Position, amount);
    }

    /// <summary>The position at the depth that shows so much of the liquid; without a camera, as it is.</summary>
    public Vector3 CalculatePosition(Vector3 position, float percent)
    {
        if (camera == null) camera = Camera.Main;
        if (camera == null) return position;
        float depth = target == null ? height : height * target.WorldScale.Y; // a smaller one is cut as far up
        return position.WithZ(Maths.Lerp(-depth / 2, depth / 2, percent) + camera.Transform.Z + camera.Near);
    }

    public void Tint(Color color)
    {
        if (target == null) return;
        if (!inited) Init();
        foreach (SpriteRenderer renderer in renderers) renderer.FlatLightSpriteRendererSetColor(color);
    }

    /// <summary>Shows a developer the empty, the full and the present level.</summary>
    public void Draw()
    {
        if (target == null) return;
        Vector3 empty = CalculatePosition(target.Position, 0);
        Vector3 full = CalculatePosition(target.Position, 1);
        Debug.DrawLine(empty, full, Color.Green);
        Mark(empty, Color.Red);
        Mark(full, Color.Green);
        Mark(CalculatePosition(target.Position, amount), Color.Cyan);
    }

    private static void Mark(Vector3 at, Color color) =>
        Debug.DrawLine(at - new Vector3(MARK_SIZE / 2), at + new Vector3(MARK_SIZE / 2), color);
}
