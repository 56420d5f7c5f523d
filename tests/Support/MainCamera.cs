namespace Support;

/// <summary>Adds a camera to a world that has none, so that a test can see and touch what is there.</summary>
public static class MainCamera
{
    /// <summary>Adds a main camera that looks at the origin.</summary>
    /// <param name="halfHeight">Half the height of what the camera sees, in units. By default that is as much as in the game.</param>
    public static Camera Add(float halfHeight = 3.84f)
    {
        Camera camera = new GameObject("Camera") { Tag = Camera.MAIN_TAG, Transform = { Z = -10 } }.AddComponent<Camera>();
        camera.OrthographicSize = halfHeight;
        return camera;
    }
}
