namespace Engine;

/// <summary>Where particles start and in which direction they fly. All shapes are flat. The numbers are saved.</summary>
public enum ParticleShapeType
{
    /// <summary>Out of a ball, seen from the front. Those that fly partly towards the viewer or away are seen to be slower.</summary>
    Sphere = 0,

    /// <summary>Out of the upper half of such a ball.</summary>
    Hemisphere = 1,

    /// <summary>Upwards from a line, fanning out to both sides.</summary>
    Cone = 2,

    /// <summary>Upwards from inside a rectangle as large as <see cref="ParticleShape.Scale"/>.</summary>
    Box = 3,

    /// <summary>Out of a circle, or out of a sector of it that begins at its right side.</summary>
    Circle = 4,

    /// <summary>Straight up from a line.</summary>
    Edge = 5,

    /// <summary>In all directions from a ring.</summary>
    Donut = 6,

    /// <summary>In all directions from a mesh.</summary>
    Mesh = 7,
}

/// <summary>Where on a mesh particles start. The numbers are saved.</summary>
public enum ParticleMeshShapeType { Vertex = 0, Edge = 1, Triangle = 2 }

/// <summary>
/// Where the particles of a <see cref="ParticleSystem"/> start, and in which direction they fly. Switched off, all particles fly
/// upwards from the system's position.
/// </summary>
public sealed class ParticleShape
{
    public bool IsEnabled = true;
    public ParticleShapeType Type;

    /// <summary>The radius in units of a round shape, or half the length of the line from which a cone or an edge emits.</summary>
    public float Radius = 1f;

    /// <summary>From how much of a round shape particles start: 0 for its rim only, 1 for all of its inside.</summary>
    public float RadiusThickness = 1f;

    /// <summary>Half the thickness of a donut's ring, in units.</summary>
    public float DonutRadius = 0.2f;

    /// <summary>How many degrees of a circle or a donut emit particles, counter-clockwise from its right side.</summary>
    public float Arc = 360f;

    /// <summary>How many degrees a cone fans out to either side.</summary>
    public float Angle = 25f;

    /// <summary>Turns the whole shape counter-clockwise, in degrees: 180 makes a fountain a shower.</summary>
    public float Rotation;

    public Vector3 Scale = Vector3.One;
    public Mesh? Mesh;
    public ParticleMeshShapeType MeshShapeType;

    /// <summary>Chooses a random start for one particle, in the system's own space.</summary>
    /// <returns>The position, and the direction. A direction that is shorter than 1 makes the particle slower.</returns>
    internal (Vector2 Position, Vector2 Heading) Pick()
    {
        if (!IsEnabled) return (Vector2.Zero, Vector2.UnitY);

        var (position, heading) = Type switch
        {
            ParticleShapeType.Sphere => PickInBall(arc: 360f),
            ParticleShapeType.Hemisphere => PickInBall(arc: 180f),
            ParticleShapeType.Cone => PickInCone(),
            ParticleShapeType.Box => (new Vector2(PickWithin(0.5f), PickWithin(0.5f)), Vector2.UnitY),
            ParticleShapeType.Circle => PickInCircle(),
            ParticleShapeType.Edge => (new Vector2(PickWithin(Radius), 0f), Vector2.UnitY),
            ParticleShapeType.Donut => PickInDonut(),
            _ => (Mesh == null ? Vector2.Zero : MeshPlaces.Pick(Mesh, MeshShapeType), PickHeading(arc: 360f)),
        };
        var turn = Matrix3x2.CreateRotation(float.DegreesToRadians(Rotation));
        return (Vector2.Transform(position * Scale.XY(), turn), Vector2.Transform(heading, turn));
    }

    private static float PickWithin(float reach) => Chance.Range(-reach, reach);

    private static Vector2 Heading(float degrees) => Vectors.Direction(float.DegreesToRadians(degrees));

    private static Vector2 PickHeading(float arc) => Heading(Chance.Range(0f, arc));

    /// <summary>
    /// Chooses how far from the middle a particle starts, as a part of the radius. There is more room further out, so a plain random
    /// number would put too many particles near the middle.
    /// </summary>
    /// <param name="dimensions">2 for a flat shape, 3 for a ball.</param>
    private float PickDistance(int dimensions)
    {
        float hollowPart = MathF.Pow(1f - Maths.Clamp01(RadiusThickness), dimensions);
        return MathF.Pow(Chance.Range(hollowPart, 1f), 1f / dimensions);
    }

    private (Vector2, Vector2) PickInBall(float arc)
    {
        float towardsViewer = PickWithin(1f);
        Vector2 heading = PickHeading(arc) * MathF.Sqrt(1f - towardsViewer * towardsViewer);
        return (heading * Radius * PickDistance(dimensions: 3), heading);
    }

    private (Vector2, Vector2) PickInCone()
    {
        float sideways = PickHeading(Arc).X * PickDistance(dimensions: 2); // from −1 to 1, as in a round opening seen from the side
        return (new Vector2(sideways * Radius, 0f), Heading(90f - sideways * Angle));
    }

    private (Vector2, Vector2) PickInCircle()
    {
        Vector2 heading = PickHeading(Arc);
        return (heading * Radius * PickDistance(dimensions: 2), heading);
    }

    private (Vector2, Vector2) PickInDonut()
    {
        Vector2 heading = PickHeading(arc: 360f);
        Vector2 middleOfRing = PickHeading(Arc) * Radius;
        return (middleOfRing + heading * DonutRadius * PickDistance(dimensions: 2), heading);
    }
}
