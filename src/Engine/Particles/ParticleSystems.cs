namespace Engine;

/// <summary>Moves the particles of all active systems, once a frame, just before they are drawn.</summary>
internal static class ParticleSystems
{
    private static Vector2? _cameraPlace;

    public static RunningComponents<ParticleSystem> Active { get; } = new();

    /// <summary>How fast the main camera moves, for particles that are stretched against it.</summary>
    public static Vector2 CameraVelocity { get; private set; }

    public static void Step()
    {
        Vector2? place = Camera.Main?.Transform.Position.XY();
        Vector2 way = (place - _cameraPlace) ?? Vector2.Zero;
        CameraVelocity = Time.Delta > 0f ? way / Time.Delta : Vector2.Zero;
        _cameraPlace = place;

        Active.ForEach(static system => system.Step(Time.Delta));
    }

    [WhenGameEnds]
    private static void Forget() => _cameraPlace = null;
}
