namespace Framework.Utility;

/// <summary>
/// Takes photographs: of one object alone, far above the room, or of an object and the room behind it. For the photograph, the object is
/// moved in front of a new camera, and then back.
/// </summary>
[NotSaved]
public class GameObjectCapture
{
    public const float mainCameraZ = -10; // units

    private const float HEIGHT_ABOVE_ROOM = 1000; // units
    private const float DISTANCE_FROM_CAMERA = 2; // units

    /// <summary>The position of the camera, for calls with <c>setCameraPosition</c>.</summary>
    public Vector2 cameraPosition;

    /// <summary>
    /// Photographs an object far above the room, before a transparent background. The parameters are those of the last overload.
    /// </summary>
    public Texture2D Capture(
        int width, int height, GameObject subject,
        bool autoResize = true, float halfHeight = 1, float offsetX = 0, float offsetY = 0) =>
        Capture(width, height, subject, Color.Clear, autoResize, halfHeight, offsetX, offsetY, setCameraPosition: false);

    /// <summary>Photographs an object and the room behind it, with the camera at a position in the room.</summary>
    public Texture2D Capture(
        int width, int height, GameObject subject, Vector2 position, bool autoResize, float halfHeight, float offsetX, float offsetY)
    {
        cameraPosition = position;
        return Capture(width, height, subject, Color.Clear, autoResize, halfHeight, offsetX, offsetY, setCameraPosition: true);
    }

    /// <param name="width">The width of the photograph in pixels.</param>
    /// <param name="height">The height of the photograph in pixels.</param>
    /// <param name="autoResize">
    /// Whether the photograph shows just all sprites of the subject. The next three parameters count only if this is false.
    /// </param>
    /// <param name="halfHeight">Half the height of what is photographed, in units.</param>
    /// <param name="offsetX">How far right of the middle the subject is, in units.</param>
    /// <param name="offsetY">How far above the middle the subject is, in units.</param>
    /// <param name="setCameraPosition">Whether the camera is at <see cref="cameraPosition"/>, and not far above the room.</param>
    public Texture2D Capture(
        int width, int height, GameObject subject, Color bgColor, bool autoResize, float halfHeight, float offsetX, float offsetY,
        bool setCameraPosition)
    {
        var target = new RenderTexture(width, height);
        Camera camera = CreateNewCamera();
        Vector3 home = subject.Transform.LocalPosition;
        try
        {
            if (setCameraPosition) camera.Transform.Position = cameraPosition.WithZ(mainCameraZ);
            camera.BackgroundColor = bgColor;
            camera.TargetTexture = target;
            if (autoResize)
            {
                MoveIntoFullView(subject, camera);
            }
            else
            {
                subject.Transform.Position = camera.Transform.Position + new Vector3(offsetX, offsetY, DISTANCE_FROM_CAMERA);
                camera.OrthographicSize = halfHeight;
            }
            camera.Render();
            return CopyToTexture(target, name: "photograph of" + subject.Name);
        }
        finally
        {
            subject.Transform.LocalPosition = home;
            Object.DestroyNow(camera.GameObject);
            Object.DestroyNow(target);
        }
    }

    /// <summary>Finds the smallest rectangle in the world that holds all sprites of an object and its active descendants.</summary>
    public static Rect CalculateSpritesView(GameObject subject)
    {
        Bounds? all = null;
        foreach (SpriteRenderer renderer in subject.GetComponentsBelow<SpriteRenderer>())
        {
            if (renderer.Sprite != null) all = all?.Including(renderer.Bounds) ?? renderer.Bounds;
        }
        return all is { } view ? new Rect(view.Min.XY(), view.Size.XY()) : default;
    }

    /// <summary>Makes a camera far above the main one, with the same settings. The new camera renders only when it is told to.</summary>
    public static Camera CreateNewCamera()
    {
        Camera camera = new GameObject("CaptureCamera").AddComponent<Camera>();
        camera.IsEnabled = false;
        Vector3 mainPosition = Camera.Main?.Transform.Position ?? Vector3.UnitZ * mainCameraZ;
        camera.Transform.Position = mainPosition + Vector3.UnitY * HEIGHT_ABOVE_ROOM;
        if (Camera.Main is { } main)
        {
            camera.IsOrthographic = main.IsOrthographic;
            camera.Depth = main.Depth;
            camera.Near = main.Near;
            camera.Far = main.Far;
        }
        return camera;
    }

    /// <summary>Moves an object before a camera, and fits the camera's view to all sprites of the object.</summary>
    private static void MoveIntoFullView(GameObject subject, Camera camera)
    {
        Rect view = CalculateSpritesView(subject);
        subject.Transform.PositionXY += camera.Transform.PositionXY - view.Center;
        if (view.Width != 0 && view.Height != 0) camera.OrthographicSize = MathF.Max(view.Height, view.Width / camera.Aspect) / 2;
    }

    private static Texture2D CopyToTexture(RenderTexture source, string name)
    {
        var copy = new Texture2D(source.Width, source.Height) { Name = name, Wrap = TextureWrap.Clamp };
        copy.ReadPixels(source, new IntRect(0, 0, source.Width, source.Height));
        copy.Apply();
        return copy;
    }
}
