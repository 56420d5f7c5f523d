namespace Framework.Utility;

/// <summary>Takes a photograph of one object. The object is moved in front of a camera far above the room, and then back.</summary>
[NotSaved]
public class GameObjectCapture
{
    public const float mainCameraZ = -10;

    private const float HEIGHT_ABOVE_ROOM = 1000; // units
    private const float DISTANCE_FROM_CAMERA = 2; // units

    public Vector2 cameraPosition;

    public Texture2D Capture(
        int width, int height, GameObject subject,
        bool autoResize = true, float size = 1, float offsetX = 0, float offsetY = 0) =>
        Capture(width, height, subject, Color.Clear, autoResize, size, offsetX, offsetY, setCameraPosition: false);

    /// <summary>Takes the photograph with the camera at a given position.</summary>
    public Texture2D Capture(
        int width, int height, GameObject subject, Vector2 position, bool autoResize, float size, float offsetX, float offsetY)
    {
        cameraPosition = position;
        return Capture(width, height, subject, Color.Clear, autoResize, size, offsetX, offsetY, setCameraPosition: true);
    }

    /// <param name="autoResize">Whether the picture is as large as all sprites of the subject together.</param>
    /// <param name="size">Without <paramref name="autoResize"/>: half the height of the picture, in units.</param>
    /// <param name="offsetX">Without <paramref name="autoResize"/>: how far right of the middle the subject is, in units.</param>
    /// <param name="offsetY">Without <paramref name="autoResize"/>: how far above the middle the subject is, in units.</param>
    /// <param name="setCameraPosition">Whether the camera is at <see cref="cameraPosition"/>, and not above the main one.</param>
    public Texture2D Capture(
        int width, int height, GameObject subject, Color bgColor, bool autoResize, float size, float offsetX, float offsetY,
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
                Frame(camera, subject);
            }
            else
            {
                subject.Transform.Position = camera.Transform.Position + new Vector3(offsetX, offsetY, DISTANCE_FROM_CAMERA);
                camera.OrthographicSize = size;
            }
            camera.Render();

            var photograph = new Texture2D(width, height) { Name = "photograph of" + subject.Name, Wrap = TextureWrap.Clamp };
            photograph.ReadPixels(target, new IntRect(0, 0, width, height));
            photograph.Apply();
            return photograph;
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

    /// <summary>Makes a camera far above the main one, with the same settings. It renders only when it is told to.</summary>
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

    private static void Frame(Camera camera, GameObject subject)
    {
        Rect view = CalculateSpritesView(subject);
        subject.Transform.PositionXY += camera.Transform.PositionXY - view.Center;
        if (view.Width != 0 && view.Height != 0) camera.OrthographicSize = MathF.Max(view.Height, view.Width / camera.Aspect) / 2;
    }
}
