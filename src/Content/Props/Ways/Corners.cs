namespace Content.Ways;

/// <summary>
/// A corner between two halls of one place. On the board, the halls lie side by side with a gap between their walls. The view never shows
/// the gap: when a child slides the view up to it, the view swings round the corner to the other wall.
/// </summary>
/// <remarks>
/// During the swing, the child sees the picture of a second camera. Far above the room, two sheets stand before that camera at an angle,
/// like the walls of the corner. Each shows a live film of one wall. Both sheets turn about the camera, as walls do for somebody who turns
/// on the spot.
/// </remarks>
public static class Corners
{
    /// <summary>Pixels from the end of the left wall to the beginning of the right one.</summary>
    public const float GAP = 768;

    // Pixels: the part of each wall that is seen during a swing. At its beginning and its end, the view is half of this away from the
    // middle of the gap.
    private const float WALL_WIDTH = 2 * CameraCornerDrag.DISTANCE_TO_CORNER * Sprite.DEFAULT_PIXELS_PER_UNIT;

    private const float HIDDEN_WALL_WIDTH = 20; // pixels at the end of each wall that are seen only during a swing

    // Pixels from the hidden part to the line that CameraCornerDrag watches. A swing begins when the view reaches this far beyond the line,
    // and so just before the hidden part would be seen.
    private const float LINE_DISTANCE = CameraCornerDrag.VIEW_BEYOND_LINE * Sprite.DEFAULT_PIXELS_PER_UNIT;

    private const float CAMERA_HEIGHT = 100; // units: far above the room
    private const float FILMING_Z = -10; // units in front of the room

    /// <summary>Returns the stretch where the view never stops, for <see cref="Place.Corner"/>.</summary>
    /// <param name="x">Where the left wall ends.</param>
    public static (float Left, float Right) HiddenAt(float x)
    {
        const float MARGIN = 1; // pixels, so that not even the edge of a hidden part is seen

        return (x - HIDDEN_WALL_WIDTH - MARGIN, x + GAP + HIDDEN_WALL_WIDTH + MARGIN);
    }

    /// <param name="x">Where the left wall ends.</param>
    public static void AddCorner(this Backdrop scenery, float x)
    {
        const float LINE_X = GAP / 2 + HIDDEN_WALL_WIDTH + LINE_DISTANCE; // from the middle of the gap
        const float VIEW_TO_WALL_END = (WALL_WIDTH - GAP) / 2; // pixels, at the beginning and the end of a swing

        Piece corner = scenery.AddPivot("Corner", x + GAP / 2, 0);
        CameraCornerDrag swing = corner.Add<CameraCornerDrag>();
        swing.leftTriggerPosition = corner.AddPivot("Left line", -LINE_X).GameObject;
        swing.rightTriggerPosition = corner.AddPivot("Right line", LINE_X).GameObject;
        swing.duration = 0.5f; // seconds to glide to the corner, and again to glide on
        swing.rotationDuration = 0.6f; // seconds to turn round it

        // The second camera and the walls from above, when a swing to the right begins:
        //
        //    left wall   VIEW_TO_WALL_END
        //   ---------------+---------.
        //                  |          \
        //                  |           \
        //         distance |            \  right wall
        //                  |             +
        //                  |          .
        //                  |      .
        //                  |  .
        //                camera
        //
        // The two lines from the camera to the walls are equally long, and TURN_ANGLE lies between them. The corner is in the middle.
        float distance = Board.Units(VIEW_TO_WALL_END) / MathF.Tan(float.DegreesToRadians(CameraCornerDrag.TURN_ANGLE / 2));
        Piece eye = corner.AddPivot("Corner camera").Hidden();
        eye.GameObject.Tag = Camera.MAIN_TAG; // it is the main camera while it is switched on
        eye.Transform.Position = new Vector3(eye.Transform.X, CAMERA_HEIGHT, -distance);
        Camera camera = eye.Add<Camera>();
        camera.IsOrthographic = false;
        camera.IsEnabled = false;
        camera.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(Board.Units(Board.HEIGHT) / 2 / distance));
        swing.cornerCamera = camera;

        Piece walls = eye.AddPivot("Walls");
        walls.Transform.LocalScale = new Vector3(1, 1, -1); // mirrored, so that a positive angle turns the walls to the left
        Piece turning = walls.AddPivot("Turning");
        swing.cornerTransform = turning.Transform;

        // At first, the left wall faces the camera. CameraCornerDrag then turns both walls to the left by TURN_ANGLE, so that the right
        // wall faces the camera. The point that the camera looks at is nearer to the corner than the middle of the sheet, by half of the
        // gap.
        turning.AddWall(bend: 0, sheetX: -GAP / 2, distance, NewFilmCamera(scenery, x - WALL_WIDTH / 2));
        turning.AddWall(bend: -CameraCornerDrag.TURN_ANGLE, sheetX: GAP / 2, distance, NewFilmCamera(scenery, x + GAP + WALL_WIDTH / 2));
    }

    /// <summary>Adds a camera that films one wall of the room.</summary>
    /// <param name="middle">The middle of the wall.</param>
    private static Camera NewFilmCamera(Backdrop scenery, float middle)
    {
        Piece filming = scenery.AddPivot("Films a wall", middle, Board.HEIGHT / 2);
        filming.Transform.Z = FILMING_Z;
        Camera camera = filming.Add<Camera>();
        camera.IsEnabled = false; // until a swing begins
        return camera;
    }

    /// <summary>Adds a sheet that shows the film of one wall.</summary>
    /// <param name="bend">The wall's angle at first, in degrees. With a negative angle, the wall is further to the right.</param>
    /// <param name="sheetX">Pixels from the middle of the view to the middle of the sheet, while the camera faces this wall.</param>
    /// <param name="distance">Units from the camera to the wall.</param>
    private static void AddWall(this Piece turning, float bend, float sheetX, float distance, Camera film)
    {
        Piece bent = turning.AddPivot("Bend");
        Piece sheet = bent.AddPivot("Wall", sheetX);
        bent.Transform.LocalEulerAngles = new Vector3(0, bend, 0);
        sheet.Transform.LocalZ = -distance; // in front of the camera, as depth is mirrored here
        CornerWall wall = sheet.Add<CornerWall>();
        wall.FilmCamera = film;
        wall.Width = Board.Units(WALL_WIDTH);
    }
}
