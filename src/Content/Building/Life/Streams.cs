namespace Content;

/// <summary>
/// Adds streams of liquid, which run from a spout or a tap. They consist of drops that overlap. The template brings the picture of a drop.
/// All other settings are those of the component that copies the template.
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
        system.Emission.RateOverTime = DROPS_A_SECOND;

        // The picture is scaled to the width of a drop. This factor then stretches it to the drop's length.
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
        Piece firstDrop = piece.AddGroup("Running", x, y + Board.Pixels(FIRST_DROP_DEPTH)).IgnoredByFingers();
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
