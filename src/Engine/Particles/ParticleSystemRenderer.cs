namespace Engine;

/// <summary>How a particle is drawn. The numbers are saved.</summary>
public enum ParticleRenderMode
{
    /// <summary>Upright, and turned only by the particle's own angle.</summary>
    Billboard = 0,

    /// <summary>Stretched in the direction in which the particle flies, its top ahead, as for rain or a jet of water.</summary>
    Stretched = 1,

    None = 2,
}

/// <summary>
/// Draws the particles of the <see cref="ParticleSystem"/> on its object: with its sprites, or else with the texture of its material,
/// or else as soft dots.
/// </summary>
public class ParticleSystemRenderer : Renderer
{
    private static readonly Rect _wholeTexture = new(0f, 0f, 1f, 1f);

    public ParticleRenderMode RenderMode;

    /// <summary>Makes a stretched particle longer: its length is its size times this, plus what its speed adds.</summary>
    public float LengthScale = 2f;

    /// <summary>How many units each unit a second of its speed adds to the length of a stretched particle.</summary>
    public float VelocityScale;

    /// <summary>
    /// How much the main camera's velocity counts for stretched particles: 0 for not at all; at 1, their speed is that seen on the
    /// screen.
    /// </summary>
    public float CameraVelocityScale;

    /// <summary>The pictures of the particles, which get them in turn. Each picture keeps its proportions.</summary>
    public Sprite[] Sprites = [];

    /// <summary>Whether the particles show only inside sprite masks, only outside, or everywhere.</summary>
    public MaskInteraction MaskInteraction;

    // Saves don't contain the look of particles. A loaded particle system gets a new renderer.
    public ParticleSystemRenderer() => HideFlags = NEVER_SAVE;

    public override Bounds Bounds
    {
        get
        {
            if (FindSystemWithParticles() is not { } system) return new(Transform.Position, Vector3.Zero);

            var pose = new EmitterPose(Transform, system.Main.Scaling);
            Vector2 min = new(float.MaxValue);
            Vector2 max = new(float.MinValue);
            foreach (ref readonly Particle particle in system.Particles)
            {
                var (centre, right, up) = QuadOf(particle, system, pose);
                Vector2 reach = Vector2.Abs(right) + Vector2.Abs(up);
                min = Vector2.Min(min, centre - reach);
                max = Vector2.Max(max, centre + reach);
            }
            return Bounds.FromCorners(min.WithZ(pose.Depth), max.WithZ(pose.Depth));
        }
    }

    // Without particles, no mask has to be drawn for them.
    internal override MaskInteraction Masking => FindSystemWithParticles() is null ? MaskInteraction.None : MaskInteraction;

    protected override void Draw(GeometrySink sink)
    {
        if (RenderMode == ParticleRenderMode.None || FindSystemWithParticles() is not { } system) return;

        var pose = new EmitterPose(Transform, system.Main.Scaling);
        Texture textureWithoutSprite = MaterialTexture ?? SoftDot.Texture;
        Color tint = MaterialTint;
        foreach (ref readonly Particle particle in system.Particles)
        {
            Sprite? sprite = SpriteOf(particle);
            Rect uv = sprite?.UvRect ?? _wholeTexture;
            Color colorOverLife = system.ColorOverLife?.Evaluate(particle.Progress) ?? Color.White;
            Color color = particle.Color * tint * colorOverLife;
            var (centre, right, up) = QuadOf(particle, system, pose);
            sink.Use(sprite?.Texture ?? textureWithoutSprite, MaterialBlend);
            sink.AddQuad(
                new Vertex(new Vector3(centre - right - up, pose.Depth), uv.Min, color),
                new Vertex(new Vector3(centre + right - up, pose.Depth), new Vector2(uv.Max.X, uv.Min.Y), color),
                new Vertex(new Vector3(centre + right + up, pose.Depth), uv.Max, color),
                new Vertex(new Vector3(centre - right + up, pose.Depth), new Vector2(uv.Min.X, uv.Max.Y), color));
        }
    }

    private ParticleSystem? FindSystemWithParticles() =>
        GetComponent<ParticleSystem>() is { ParticleCount: > 0 } system ? system : null;

    private Sprite? SpriteOf(in Particle particle) =>
        Sprites.Length > 0 ? Sprites[particle.Serial % Sprites.Length].OrNone() : null;

    /// <summary>Returns where a particle's rectangle lies in the world.</summary>
    /// <returns>The centre, and the ways from there to the middle of the right side and to the middle of the upper side.</returns>
    private (Vector2 Centre, Vector2 Right, Vector2 Up) QuadOf(in Particle particle, ParticleSystem system, in EmitterPose pose)
    {
        Matrix3x2 toWorld = pose.ToWorldFrom(system.Main.Space);
        float sizeOverLife = system.SizeOverLife?.Evaluate(particle.Progress) ?? 1f;
        float width = particle.Size * pose.SizeScale * sizeOverLife;
        float height = SpriteOf(particle) is { } sprite ? width * sprite.Rect.Height / sprite.Rect.Width : width;
        Vector2 up;
        if (RenderMode == ParticleRenderMode.Stretched)
        {
            Vector2 velocity = Vector2.TransformNormal(particle.Velocity, toWorld);
            velocity -= ParticleSystems.CameraVelocity * CameraVelocityScale;
            float speed = velocity.Length();
            up = speed > 0f ? velocity / speed : Vector2.UnitY;
            height = height * LengthScale + speed * VelocityScale;
        }
        else
        {
            up = -Planar.RightOf(Vectors.Direction(float.DegreesToRadians(particle.Angle)));
        }
        return (Vector2.Transform(particle.Position, toWorld), Planar.RightOf(up) * (width / 2f), up * (height / 2f));
    }
}
