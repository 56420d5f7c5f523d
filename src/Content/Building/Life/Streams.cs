namespace Content;

/// <summary>Liquid that runs from a spout or a tap.</summary>
public static class Streams
{
    /// <summary>How far below its point the first drop has its middle, in units.</summary>
    internal const float STARTS_BELOW = LENGTH / 2;

    private const float SPEED = 3; // units a second, all the way down
    private const float DROPS_A_SECOND = 30;
    // Units; a drop's. They overlap.
    private const float WIDTH = 0.12f;
    private const float LENGTH = 0.22f;

    private static readonly Asset<ParticleSystem> _template = new("Puffs/Running", () =>
    {
        ParticleSystem system = new GameObject("Running").AddComponent<ParticleSystem>();
        system.Main.PlaysOnStart = false;
        system.Emission.RateOverTime = DROPS_A_SECOND;
        Sprite drop = Pictures.Cooking.Stream;
        system.Renderer.Sprites = [drop];
        system.Renderer.RenderMode = ParticleRenderMode.Stretched;
        system.Renderer.LengthScale = LENGTH / WIDTH * drop.Rect.Width / drop.Rect.Height;
        return system;
    });

    /// <summary>Adds a stream that, whenever a component lets it run, falls from that point for so many pixels.</summary>
    public static ParticleSystemEntity Stream(this Piece piece, float x, float y, float fall = 60)
    {
        ParticleSystemEntity stream = piece.Thing("Running", x, y + Board.Pixels(STARTS_BELOW)).Unmeasured().Turned(180)
            .Add<ParticleSystemEntity>();
        stream.template = _template.Value;
        stream.autoCreate = false;
        stream.autoPlay = false;
        stream.speed = new Vector2(SPEED);
        stream.lifetime = new Vector2(Board.Units(fall) / SPEED);
        stream.size = new Vector2(WIDTH);
        stream.rate = new Vector2(DROPS_A_SECOND);
        stream.gravity = Vector2.Zero;
        stream.shape = ParticleShapeType.Cone;
        stream.shapeRadius = 0.001f;
        stream.scaleMode = ParticleScaling.Shape;
        stream.startColor = Color.White;
        stream.endColor = Color.White;
        return stream;
    }
}
