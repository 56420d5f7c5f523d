namespace Content;

/// <summary>Adds streams of liquid, which run from a spout or a tap. They consist of drops that overlap.</summary>
public static class Streams
{
    /// <summary>Distance from the spout down to the middle of the first drop, in units.</summary>
    internal const float STARTS_BELOW = DROP_LENGTH / 2;

    private const float SPEED = 3; // units a second: a drop doesn't get faster on its way down
    private const float DROPS_A_SECOND = 30;
    private const float DROP_WIDTH = 0.12f; // units
    private const float DROP_LENGTH = 0.22f; // units

    private static readonly Asset<ParticleSystem> _template = new("Puffs/Running", () =>
    {
        ParticleSystem system = new GameObject("Running").AddComponent<ParticleSystem>();
        system.Main.PlaysOnStart = false;
        system.Emission.RateOverTime = DROPS_A_SECOND;
        Sprite drop = Pictures.Cooking.Stream;
        system.Renderer.Sprites = [drop];
        system.Renderer.RenderMode = ParticleRenderMode.Stretched;
        system.Renderer.LengthScale = DROP_LENGTH / DROP_WIDTH * drop.Rect.Width / drop.Rect.Height;
        return system;
    });

    /// <summary>Adds a stream that falls from a spout at this position. It runs only while a component plays it.</summary>
    /// <param name="fall">How far it falls, in pixels.</param>
    public static ParticleSystemEntity AddStream(this Piece piece, float x, float y, float fall = 60)
    {
        ParticleSystemEntity stream = piece.AddGroup("Running", x, y + Board.Pixels(STARTS_BELOW)).IgnoredByFingers().Turned(180)
            .Add<ParticleSystemEntity>();
        stream.template = _template.Value;
        stream.autoCreate = false;
        stream.autoPlay = false;
        stream.speed = new Vector2(SPEED);
        stream.lifetime = new Vector2(Board.Units(fall) / SPEED);
        stream.size = new Vector2(DROP_WIDTH);
        stream.rate = new Vector2(DROPS_A_SECOND);
        stream.gravity = Vector2.Zero;
        stream.shape = ParticleShapeType.Cone;
        stream.shapeRadius = 0.001f; // all drops start at the same point
        stream.scaleMode = ParticleScaling.Shape;
        stream.startColor = Color.White;
        stream.endColor = Color.White;
        return stream;
    }
}
