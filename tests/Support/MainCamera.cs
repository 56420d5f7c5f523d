namespace Support;

/// <summary>For a test that needs to see or touch a world which brings no camera of its own.</summary>
public static class MainCamera
{
    /// <summary>Adds one that looks at the origin. By default it sees as much as the game's: 100 pixels a unit.</summary>
    public static Camera Add(float halfHeight = 3.84f)
    {
        Camera camera = new GameObject("Camera") { Tag = Camera.MAIN_TAG, Transform = { Z = -10 } }.AddComponent<Camera>();
        camera.OrthographicSize = halfHeight;
        return camera;
    }
}
