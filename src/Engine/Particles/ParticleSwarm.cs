using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The living particles of one <see cref="ParticleSystem"/>: creates them, moves them, and removes them at the end of their lifetime.
/// </summary>
internal sealed class ParticleSwarm(ParticleSystem system)
{
    private readonly List<Particle> _living = [];
    private int _createdCount;

    // Worked out anew in each step. The accelerations are in the space in which the particles' positions are kept.
    private EmitterPose _pose;
    private Vector2 _gravity;
    private Vector2 _force;

    /// <summary>All living particles, oldest first.</summary>
    public Span<Particle> Living => CollectionsMarshal.AsSpan(_living);

    public void Clear() => _living.Clear();

    /// <summary>
    /// Moves all particles. In each step, this must come before <see cref="Emit"/>, because it also finds out where the system is.
    /// </summary>
    public void Advance(float seconds)
    {
        ParticleSpace space = system.Main.Space;
        ParticleForce force = system.ForceOverLife;
        _pose = new EmitterPose(system.Transform, system.Main.Scaling);
        _gravity = _pose.AccelerationIn(space, Physics2D.Gravity);
        _force = force.IsEnabled ? _pose.AccelerationIn(space, force.Acceleration) : Vector2.Zero;

        Span<Particle> living = Living;
        int keptCount = 0;
        foreach (ref Particle particle in living)
        {
            bool isAlive = MoveAndAge(ref particle, seconds);
            if (isAlive) living[keptCount++] = particle;
        }
        CollectionsMarshal.SetCount(_living, keptCount);
    }

    /// <summary>
    /// Creates particles as if the system had emitted them one after the other during the last step, so that they form an even
    /// stream and not a clump for each step.
    /// </summary>
    /// <param name="seconds">The length of the step.</param>
    /// <param name="way">How the system has moved during the step.</param>
    public void Emit(int count, float seconds, Vector2 way)
    {
        count = Math.Min(count, system.Main.MaxParticles - _living.Count);
        for (int i = 0; i < count; i++)
        {
            float partOfStepAgo = (float)(count - 1 - i) / count;
            Particle particle = CreateParticle(offset: -way * partOfStepAgo);
            bool isAlive = MoveAndAge(ref particle, seconds * partOfStepAgo);
            if (isAlive) _living.Add(particle);
        }
    }

    /// <param name="offset">From where the system is now to where it was when it emitted the particle, in the world.</param>
    private Particle CreateParticle(Vector2 offset)
    {
        ParticleMain main = system.Main;
        var (position, heading) = system.Shape.Pick();
        position *= _pose.ShapeScale;
        if (main.Space == ParticleSpace.World)
        {
            position = Vector2.Transform(position, _pose.ToWorld) + offset;
            heading = Vector2.TransformNormal(heading, _pose.ToWorld);
        }

        return new Particle
        {
            Position = position,
            Velocity = heading * main.StartSpeed.Pick(),
            Lifetime = main.StartLifetime.Pick(),
            Size = main.StartSize.Pick(),
            Angle = main.StartAngle.Pick(),
            Spin = main.StartSpin.Pick(),
            GravityModifier = main.GravityModifier.Pick(),
            Color = main.StartColor.Pick(),
            Serial = _createdCount++ & int.MaxValue, // never negative, even after an overflow
        };
    }

    /// <summary>Returns whether the particle is still alive after this time.</summary>
    private bool MoveAndAge(ref Particle particle, float seconds)
    {
        Vector2 gainedVelocity = (_gravity * particle.GravityModifier + _force) * seconds;
        particle.Position += (particle.Velocity + gainedVelocity / 2f) * seconds;
        particle.Velocity += gainedVelocity;
        particle.Angle += particle.Spin * seconds;
        particle.Age += seconds;
        return particle.Age < particle.Lifetime;
    }
}
