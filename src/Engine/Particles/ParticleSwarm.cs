using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The living particles of one system, oldest first: their birth, flight and end.</summary>
internal sealed class ParticleSwarm(ParticleSystem system)
{
    private readonly List<Particle> _living = [];
    private EmitterPose _pose;
    private Vector2 _gravity;
    private Vector2 _force;
    private int _births;

    public Span<Particle> Living => CollectionsMarshal.AsSpan(_living);

    public void Clear() => _living.Clear();

    /// <summary>Lets time pass for the living, and takes note of where the next ones are born.</summary>
    public void Advance(float seconds)
    {
        ParticleSpace space = system.Main.Space;
        _pose = new EmitterPose(system.Transform, system.Main.Scaling);
        _gravity = _pose.AccelerationIn(space, Physics2D.Gravity);
        _force = system.ForceOverLife.IsEnabled ? _pose.AccelerationIn(space, system.ForceOverLife.Acceleration) : Vector2.Zero;

        Span<Particle> living = Living;
        int kept = 0;
        foreach (ref Particle particle in living)
            if (MoveAndAge(ref particle, seconds)) living[kept++] = particle;
        CollectionsMarshal.SetCount(_living, kept);
    }

    /// <summary>Adds particles spread over the time and the way of the last step, so that a stream shows no beads.</summary>
    public void Emit(int count, float seconds, Vector2 way)
    {
        count = Math.Min(count, system.Main.MaxParticles - _living.Count);
        for (int i = 0; i < count; i++)
        {
            float ago = (float)(count - 1 - i) / count;
            Particle particle = CreateParticle(-way * ago);
            if (MoveAndAge(ref particle, seconds * ago)) _living.Add(particle);
        }
    }

    private Particle CreateParticle(Vector2 behind)
    {
        ParticleMain main = system.Main;
        var (place, heading) = system.Shape.Pick();
        place *= _pose.ShapeScale;
        if (main.Space == ParticleSpace.World)
        {
            place = Vector2.Transform(place, _pose.ToWorld) + behind;
            heading = Vector2.TransformNormal(heading, _pose.ToWorld);
        }

        return new Particle
        {
            Position = place,
            Velocity = heading * main.StartSpeed.Pick(),
            Lifetime = main.StartLifetime.Pick(),
            Size = main.StartSize.Pick(),
            Angle = main.StartAngle.Pick(),
            Spin = main.StartSpin.Pick(),
            GravityModifier = main.GravityModifier.Pick(),
            Color = main.StartColor.Pick(),
            Serial = _births++ & int.MaxValue,
        };
    }

    private bool MoveAndAge(ref Particle particle, float seconds)
    {
        Vector2 gained = (_gravity * particle.GravityModifier + _force) * seconds;
        particle.Position += (particle.Velocity + gained / 2f) * seconds;
        particle.Velocity += gained;
        particle.Angle += particle.Spin * seconds;
        particle.Age += seconds;
        return particle.Age < particle.Lifetime;
    }
}
