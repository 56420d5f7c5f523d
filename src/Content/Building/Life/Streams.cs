namespace Content;

/// <summary>Liquid that runs from a spout or a tap.</summary>
public static class Streams
{
    /// <summary>How far below its point the first drop has its middle, in units.</summary>
    internal const float STARTS_BELOW = LENGTH / 2;

    private const float SPEED = 3; // units a second, all the way down
    private const float DROPS_A_SECOND = 30;
    private const float WIDTH = 0.12f, LENGTH = 0.22f; // units; a drop's. They overlap

    private static readonly Asset<ParticleSystem> _template = new("Puffs/Running", () =>
    {
        ParticleSystem system = new GameObject("Running").AddComponent<ParticleSystem>();
        (system.Main.PlaysOnStart, system.Emission.RateOverTime) = (false, DROPS_A_SECOND);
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
        (stream.template, stream.autoCreate, stream.autoPlay) = (_template.Value, false, false);
        (stream.speed, stream.lifetime) = (new Vector2(SPEED), new Vector2(Board.Units(fall) / SPEED));
        (stream.size, stream.rate, stream.gravity) = (new Vector2(WIDTH), new Vector2(DROPS_A_SECOND), Vector2.Zero);
        (stream.shape, stream.shapeRadius, stream.scaleMode) = (ParticleShapeType.Cone, 0.001f, ParticleScaling.Shape);
        (stream.startColor, stream.endColor) = (Color.White, Color.White);
        return stream;
    }
}
