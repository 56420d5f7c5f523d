namespace Engine;

/// <summary>How a particle is shown. The numbers are saved.</summary>
public enum ParticleRenderMode
{
    /// <summary>Upright but for its own angle.</summary>
    Billboard = 0,

    /// <summary>Drawn out along its way, top first: rain, a jet of water.</summary>
    Stretched = 1,

    None = 2,
}

/// <summary>Draws its object's particles: as its sprites, else its material's texture, else soft dots.</summary>
public class ParticleSystemRenderer : Renderer
{
    private static readonly Rect _wholeTexture = new(0f, 0f, 1f, 1f);

    public ParticleRenderMode RenderMode;

    /// <summary>A stretched particle's length: its size times the first, plus its speed times the second.</summary>
    public float LengthScale = 2f;
    public float VelocityScale;

    /// <summary>How much the main camera's own motion counts in that speed.</summary>
    public float CameraVelocityScale;

    /// <summary>Pictures that the particles take in turn, each keeping its proportions.</summary>
    public Sprite[] Sprites = [];

    /// <summary>Where the particles show, as to the sprite masks that reach them.</summary>
    public MaskInteraction MaskInteraction;

    // A save keeps nothing of how particles look: a loaded system brings a new renderer.
    public ParticleSystemRenderer() => HideFlags = NEVER_SAVE;

    public override Bounds Bounds
    {
        get
        {
            if (GetComponent<ParticleSystem>() is not { ParticleCount: > 0 } system) return new(Transform.Position, Vector3.Zero);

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

    // While there are none, no mask has to be drawn for them.
    internal override MaskInteraction Masking =>
        GetComponent<ParticleSystem>() is { ParticleCount: > 0 } ? MaskInteraction : MaskInteraction.None;

    protected override void Draw(GeometrySink sink)
    {
        if (RenderMode == ParticleRenderMode.None || GetComponent<ParticleSystem>() is not { ParticleCount: > 0 } system) return;

        var pose = new EmitterPose(Transform, system.Main.Scaling);
        Texture plain = MaterialTexture ?? SoftDot.Texture;
        Color tint = MaterialTint;
        foreach (ref readonly Particle particle in system.Particles)
        {
            Sprite? sprite = SpriteOf(particle);
            Rect uv = sprite?.UvRect ?? _wholeTexture;
            Color color = particle.Color * tint * (system.ColorOverLife?.Evaluate(particle.Progress) ?? Color.White);
            var (centre, right, up) = QuadOf(particle, system, pose);
            sink.Use(sprite?.Texture ?? plain, MaterialBlend);
            sink.AddQuad(
                new Vertex(new Vector3(centre - right - up, pose.Depth), uv.Min, color),
                new Vertex(new Vector3(centre + right - up, pose.Depth), new Vector2(uv.Max.X, uv.Min.Y), color),
                new Vertex(new Vector3(centre + right + up, pose.Depth), uv.Max, color),
                new Vertex(new Vector3(centre - right + up, pose.Depth), new Vector2(uv.Min.X, uv.Max.Y), color));
        }
    }

    private Sprite? SpriteOf(in Particle particle) =>
        Sprites.Length > 0 ? Sprites[particle.Serial % Sprites.Length].OrNone() : null;

    // In the world: its centre, and from there to the middle of its right and of its upper side.
    private (Vector2 Centre, Vector2 Right, Vector2 Up) QuadOf(in Particle particle, ParticleSystem system, in EmitterPose pose)
    {
        Matrix3x2 toWorld = pose.From(system.Main.Space);
        float width = particle.Size * pose.SizeScale * (system.SizeOverLife?.Evaluate(particle.Progress) ?? 1f);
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
