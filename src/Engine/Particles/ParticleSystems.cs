namespace Engine;

/// <summary>Moves the particles of all active <see cref="ParticleSystem"/>s, once a frame, just before they are drawn.</summary>
internal static class ParticleSystems
{
    private static Vector2? _lastCameraPosition; // null in the first frame, or if there was no camera

    public static RunningComponents<ParticleSystem> Active { get; } = new();

    /// <summary>How fast the main camera moves, in units a second. It can make stretched particles longer.</summary>
    public static Vector2 CameraVelocity { get; private set; }

    public static void Step()
    {
        Vector2? position = Camera.Main?.Transform.Position.XY();
        Vector2 way = (position - _lastCameraPosition) ?? Vector2.Zero;
        CameraVelocity = Time.Delta > 0f ? way / Time.Delta : Vector2.Zero;
        _lastCameraPosition = position;

        Active.ForEach(static system => system.Step(Time.Delta));
    }

    [WhenGameEnds]
    private static void Forget() => _lastCameraPosition = null;
}
