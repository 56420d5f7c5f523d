namespace Content.Ways;

/// <summary>
/// Where two halls of one place meet. On the board a gap lies between the ends of their walls, which the view never shows: slid
/// up to it, it swings round the corner.
/// </summary>
public static class Corners
{
    /// <summary>From the end of the one wall to the beginning of the other.</summary>
    public const float GAP = 768;

    private const float WALL = 2048; // of each, as much as is seen in the turn
    private const float IN_SIGHT = 20; // of each end, before the view turns
    private const float BEYOND_LINE = 100; // is seen then
    private const float BEND = 60; // degrees
    private const float FAR_UP = 100; // units
    private const float BEFORE_THE_ROOM = -10; // units

    /// <summary>For <see cref="Place.Corner"/>.</summary>
    /// <param name="x">Where the left wall ends.</param>
    public static (float Left, float Right) HiddenAt(float x) => (x - IN_SIGHT - 1, x + GAP + IN_SIGHT + 1);

    public static void AddCorner(this Backdrop scenery, float x)
    {
        float line = IN_SIGHT + BEYOND_LINE + GAP / 2;
        float toCorner = (WALL - GAP) / 2;
        float middle = x + GAP / 2;
        Piece corner = scenery.Joint("Corner", middle, 0);
        CameraCornerDrag turn = corner.Add<CameraCornerDrag>();
        turn.leftTriggerPosition = corner.Joint("Left line", -line).GameObject;
        turn.rightTriggerPosition = corner.Joint("Right line", line).GameObject;
        turn.duration = 0.5f;
        turn.rotationDuration = 0.6f;

        // Whoever turns on the spot sees walls that are all as far away: the corner turns about the eye.
        float distance = Board.Units(toCorner) / MathF.Tan(float.DegreesToRadians(BEND / 2));
        Piece eye = corner.Joint("Corner camera").Hidden();
        eye.GameObject.Tag = Camera.MAIN_TAG;
        eye.Transform.Position = new Vector3(eye.Transform.X, FAR_UP, -distance);
        turn.cornerCamera = eye.Add<Camera>();
        turn.cornerCamera.IsOrthographic = turn.cornerCamera.IsEnabled = false;
        turn.cornerCamera.FieldOfView =
            float.RadiansToDegrees(2 * MathF.Atan(Board.Units(Board.HEIGHT) / 2 / distance));

        Piece walls = eye.Joint("Walls").Scaled(1, 1);
        walls.Transform.LocalScale = new Vector3(1, 1, -1); // they come towards us at their far ends
        Piece turning = walls.Joint("Turning");
        turn.cornerTransform = turning.Transform;
        AddWall(scenery, turning, x - WALL / 2, -1, distance);
        AddWall(scenery, turning, x + GAP + WALL / 2, 1, distance);
    }

    private static void AddWall(Backdrop scenery, Piece turning, float middle, int side, float distance)
    {
        Piece filming = scenery.Joint("Films a wall", middle, Board.HEIGHT / 2);
        filming.Transform.Z = BEFORE_THE_ROOM;
        Camera camera = filming.Add<Camera>();
        camera.IsEnabled = false;

        Piece bend = turning.Joint("Bend");
        Piece sheet = bend.Joint("Wall", side * GAP / 2);
        if (side > 0) bend.Transform.LocalEulerAngles = new Vector3(0, -BEND, 0);
        sheet.Transform.LocalZ = -distance;
        CornerWall wall = sheet.Add<CornerWall>();
        wall.Filming = camera;
        wall.Width = Board.Units(WALL);
    }
}
