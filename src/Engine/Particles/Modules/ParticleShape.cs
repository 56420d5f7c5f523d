namespace Engine;

/// <summary>Where particles are born and which way they set off. All shapes lie flat. The numbers are saved.</summary>
public enum ParticleShapeType
{
    /// <summary>A ball seen from the front: outwards, some fast and some slow.</summary>
    Sphere = 0,

    /// <summary>The upper half of the sphere.</summary>
    Hemisphere = 1,

    /// <summary>Upwards from a mouth of the radius, fanning out by the angle to either side.</summary>
    Cone = 2,

    /// <summary>Upwards from inside a rectangle as large as the scale.</summary>
    Box = 3,

    /// <summary>Outwards from a disc, or the arc of it that begins at the right.</summary>
    Circle = 4,

    /// <summary>Upwards from a line that reaches the radius to either side.</summary>
    Edge = 5,

    /// <summary>Every way from a ring of the radius, as thick as the donut radius.</summary>
    Donut = 6,

    /// <summary>Every way from a mesh.</summary>
    Mesh = 7,
}

/// <summary>Where on a mesh particles are born. The numbers are saved.</summary>
public enum ParticleMeshShapeType { Vertex = 0, Edge = 1, Triangle = 2 }

/// <summary>The emitter's outline. Switched off, everything rises from the system's own position.</summary>
public sealed class ParticleShape
{
    public bool IsEnabled = true;
    public ParticleShapeType Type;
    public float Radius = 1f;

    /// <summary>0 emits from the rim alone, 1 from all of the inside.</summary>
    public float RadiusThickness = 1f;

    public float DonutRadius = 0.2f;

    /// <summary>Degrees.</summary>
    public float Arc = 360f;
    public float Angle = 25f;

    /// <summary>Degrees counter-clockwise: 180 turns a fountain into a shower.</summary>
    public float Rotation;

    public Vector3 Scale = Vector3.One;
    public Mesh? Mesh;
    public ParticleMeshShapeType MeshShapeType;

    /// <summary>A place and a heading for one particle, in the system's own space.</summary>
    internal (Vector2 Place, Vector2 Heading) Pick()
    {
        if (!IsEnabled) return (Vector2.Zero, Vector2.UnitY);

        var (place, heading) = Type switch
        {
            ParticleShapeType.Sphere => InBall(360f),
            ParticleShapeType.Hemisphere => InBall(180f),
            ParticleShapeType.Cone => InCone(),
            ParticleShapeType.Box => (new Vector2(Spread(0.5f), Spread(0.5f)), Vector2.UnitY),
            ParticleShapeType.Circle => InCircle(),
            ParticleShapeType.Edge => (new Vector2(Spread(Radius), 0f), Vector2.UnitY),
            ParticleShapeType.Donut => InDonut(),
            _ => (Mesh == null ? Vector2.Zero : MeshPlaces.Pick(Mesh, MeshShapeType), HeadingWithin(360f)),
        };
        var turn = Matrix3x2.CreateRotation(float.DegreesToRadians(Rotation));
        return (Vector2.Transform(place * Scale.XY(), turn), Vector2.Transform(heading, turn));
    }

    private static float Spread(float reach) => Chance.Range(-reach, reach);

    private static Vector2 Heading(float degrees) => Vectors.Direction(float.DegreesToRadians(degrees));

    private static Vector2 HeadingWithin(float arc) => Heading(Chance.Range(0f, arc));

    // A share of the radius, drawn so that particles lie evenly in a shape of so many dimensions.
    private float Outwards(int dimensions)
    {
        float hollow = MathF.Pow(1f - Maths.Clamp01(RadiusThickness), dimensions);
        return MathF.Pow(Chance.Range(hollow, 1f), 1f / dimensions);
    }

    private (Vector2, Vector2) InBall(float arc)
    {
        float towardsViewer = Spread(1f);
        Vector2 heading = HeadingWithin(arc) * MathF.Sqrt(1f - towardsViewer * towardsViewer);
        return (heading * Radius * Outwards(3), heading);
    }

    private (Vector2, Vector2) InCone()
    {
        float sideways = HeadingWithin(Arc).X * Outwards(2);
        return (new Vector2(sideways * Radius, 0f), Heading(90f - sideways * Angle));
    }

    private (Vector2, Vector2) InCircle()
    {
        Vector2 heading = HeadingWithin(Arc);
        return (heading * Radius * Outwards(2), heading);
    }

    private (Vector2, Vector2) InDonut()
    {
        Vector2 heading = HeadingWithin(360f);
        return (HeadingWithin(Arc) * Radius + heading * DonutRadius * Outwards(2), heading);
    }
}
