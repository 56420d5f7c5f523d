namespace Framework.Core;

/// <summary>One strip of rain or snow: all the particle systems on and below it, played and faded together.</summary>
[Saved]
public class EnvironmentParticles : Behaviour
{
    public Settings settings = new(); // only the save format asks for it

    /// <summary>The colour over a particle's life when the weather has faded out, and when it is in full swing.</summary>
    public Gradient fadeOutGradient = Gradient.Fading((0, 0));
    public Gradient originalGradient = Gradient.Fading((0, 1));

    private List<ParticleSystem> modules = [];

    public bool IsOn { get; private set; }

    protected override void WhenCreated() => modules = GetComponentsBelow<ParticleSystem>(includeInactive: true);

    public void Play()
    {
        modules.ForEach(system => system.Play());
        IsOn = true;
    }

    public void Stop()
    {
        modules.ForEach(system => system.Stop());
        IsOn = false;
    }

    public void Clear()
    {
        modules.ForEach(system => system.Clear());
        IsOn = false;
    }

    /// <summary>Content may wire it, but weather falls at its own speed whatever it is told.</summary>
    public void ChangeVelocity(float velocity) { }

    /// <summary>Makes this one strip as wide as the room.</summary>
    public void RecalculateXShapeScale()
    {
        if (ManagerRunner.Find<RoomManager>()?.CurrentRoom is not { } room) return;
        foreach (ParticleSystem system in modules) system.Shape.Scale.X = room.RightLimit - room.LeftLimit;
    }

    internal void SetLifetime(float seconds)
    {
        foreach (ParticleSystem system in modules) system.Main.StartLifetime = seconds;
    }

    internal void SetColorOverLife(Gradient gradient)
    {
        foreach (ParticleSystem system in modules) system.ColorOverLife = gradient;
    }

    [Saved]
    public class Settings
    {
        public float velocityRange = 10;
    }
}
