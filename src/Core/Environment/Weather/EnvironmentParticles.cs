namespace Framework.Core;

/// <summary>
/// One strip of rain or snow. <see cref="WeatherStrips"/> covers a room with several of them, side by side. All particle systems on this
/// object and below it are played together.
/// </summary>
[Saved]
public class EnvironmentParticles : Behaviour
{
    public Settings settings = new(); // only the save format asks for it

    // The colours of a drop, from its first moment (0) to its last (1).
    public Gradient fadeOutGradient = Gradient.Fading((0, 0)); // when the weather has faded out: transparent all the time
    public Gradient originalGradient = Gradient.Fading((0, 1)); // when the weather is fully there: opaque all the time

    private List<ParticleSystem> _systems = [];

    public bool IsOn { get; private set; }

    protected override void WhenCreated() => _systems = GetComponentsBelow<ParticleSystem>(includeInactive: true);

    public void Play()
    {
        foreach (ParticleSystem system in _systems) system.Play();
        IsOn = true;
    }

    /// <summary>Lets no more drops appear. Those in the air go on falling.</summary>
    public void Stop()
    {
        foreach (ParticleSystem system in _systems) system.Stop();
        IsOn = false;
    }

    /// <summary>Removes all drops that are in the air. To keep new ones from appearing, call <see cref="Stop"/> first.</summary>
    public void Clear()
    {
        foreach (ParticleSystem system in _systems) system.Clear();
        IsOn = false;
    }

    /// <summary>Does nothing. Saved events may call it.</summary>
    public void ChangeVelocity(float velocity) { }

    /// <summary>Makes this strip alone as wide as the whole room.</summary>
    public void RecalculateXShapeScale()
    {
        if (ManagerRunner.Find<RoomManager>()?.CurrentRoom is not { } room) return;
        foreach (ParticleSystem system in _systems) system.Shape.Scale.X = room.RightLimit - room.LeftLimit;
    }

    /// <summary>Changes for how long each drop falls.</summary>
    internal void SetLifetime(float seconds)
    {
        foreach (ParticleSystem system in _systems) system.Main.StartLifetime = seconds;
    }

    internal void SetColorOverLife(Gradient gradient)
    {
        foreach (ParticleSystem system in _systems) system.ColorOverLife = gradient;
    }

    [Saved]
    public class Settings
    {
        public float velocityRange = 10;
    }
}
