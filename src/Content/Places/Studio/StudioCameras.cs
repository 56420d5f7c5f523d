namespace Content;

/// <summary>All that takes, shows, prints and copies pictures.</summary>
/// <remarks>
/// From 300 to 980 the photo corner: backdrop, camera, screen and printer. The pin board hangs from 1600 to 2020, with the pupils'
/// desks below it. From 2060 to 2440 the instant camera, below the line on which photographs dry. From 3560 to 3780 the copier,
/// with a screen above it, and from 3800 to 4440 the stage with its camera and the other screen. The toy camera lies on the floor.
/// </remarks>
internal static class StudioCameras
{
    public static void AddStudioCameras(this Stage room)
    {
    }
}
