namespace Content;

/// <summary>
/// Adds streams of liquid, which run from a spout or a tap. They consist of drops that overlap. The template brings the picture of a drop.
/// All other settings are those of the <see cref="ParticleSystemEntity"/> that copies the template.
/// </summary>
public static class Streams
{
    /// <summary>Units from the spout down to the middle of the first drop, whose upper end is at the spout.</summary>
    internal const float FIRST_DROP_DEPTH = DROP_LENGTH / 2;

    private const float SPEED = 3; // units a second: a drop doesn't get faster on its way down
    private const float DROPS_A_SECOND = 30;
    private const float DROP_WIDTH = 0.12f; // units
    private const float DROP_LENGTH = 0.22f; // units

    private static readonly Asset<ParticleSystem> _template = new("Puffs/Running", () =>
    {
        ParticleSystem system = new GameObject("Running").AddComponent<ParticleSystem>();
        system.Main.PlaysOnStart = false;

        // A LengthScale of 1 would show the picture in its own proportions, as wide as a drop.
        Sprite drop = Pictures.Cooking.Stream;
        float lengthInProportion = DROP_WIDTH * drop.Rect.Height / drop.Rect.Width;
        system.Renderer.Sprites = [drop];
        system.Renderer.RenderMode = ParticleRenderMode.Stretched;
        system.Renderer.LengthScale = DROP_LENGTH / lengthInProportion;
        return system;
    });

    /// <summary>Adds a stream that falls from a spout at this position. It runs only while a component plays it.</summary>
    /// <param name="fall">How far it falls, in pixels.</param>
    public static ParticleSystemEntity AddStream(this Piece piece, float x, float y, float fall = 60) =>
        piece.AddStreamFromDrop(x, y + Board.Pixels(FIRST_DROP_DEPTH), fall);

    /// <summary>Adds a stream whose first drop has its middle at this position: see <see cref="AddStream"/>.</summary>
    internal static ParticleSystemEntity AddStreamFromDrop(this Piece piece, float x, float y, float fall = 60)
    {
        Piece firstDrop = piece.AddGroup("Running", x, y).IgnoredByFingers();
        firstDrop.Turned(180); // particles fly up by default
        ParticleSystemEntity stream = firstDrop.Add<ParticleSystemEntity>();
        stream.template = _template.Value;
        stream.autoCreate = false;
        stream.autoPlay = false;
        stream.speed = Puff.Always(SPEED);
        stream.lifetime = Puff.Always(Board.Units(fall) / SPEED);
        stream.size = Puff.Always(DROP_WIDTH);
        stream.rate = Puff.Always(DROPS_A_SECOND);
        stream.gravity = Vector2.Zero;
        stream.shape = ParticleShapeType.Cone;
        stream.shapeRadius = 0.001f; // all drops start at the same point
        stream.scaleMode = ParticleScaling.Shape;
        stream.startColor = Color.White;
        stream.endColor = Color.White;
        return stream;
    }
}
