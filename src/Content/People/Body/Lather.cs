namespace Content;

/// <summary>The foam that shampoo leaves on a head: a cap, and for most a comb, ears or a crown on it.</summary>
public static class Lather
{
    private const float BUBBLES_A_SECOND = 26;

    // Pixels from the point of a hat, all the way round.
    private static readonly (float X, float Y)[] _brim =
        [(74, 30), (48, 2), (26, -10), (-26, -10), (-48, 2), (-74, 30), (-74, -6), (-60, -34)];
    private static readonly (float X, float Y)[] _comb = [(-30, -52), (-16, -62), (-13, -112), (0, -136), (13, -112), (16, -62), (30, -52)];
    private static readonly (float X, float Y)[] _ears =
        [(-50, -64), (-53, -122), (-40, -134), (-27, -120), (-20, -58), (20, -58), (27, -120), (40, -134), (53, -122), (50, -64)];
    private static readonly (float X, float Y)[] _crown = [(-60, -88), (-34, -58), (-16, -60), (0, -108), (16, -60), (34, -58), (60, -88)];
    private static readonly (float X, float Y)[] _cap = [(-34, -52), (0, -60), (34, -52)];

    private static readonly (float X, float Y)[][] _tops = [_comb, _ears, _crown, _cap];

    private static readonly Puff _bubbles =
        new("Lather", new(Pictures.Home.FoamBubble1, Pictures.Home.FoamBubble2, Pictures.Home.FoamBubble3)
        {
            Count = 24,
            Size = 0.36f,
            Speed = 0.04f,
            Seconds = 2.6f,
            Order = (int)Depth.Hat,
        });

    /// <summary>For a static readonly field: the foam that a bottle gives, of that colour.</summary>
    public static Asset<ParticleSystemEntity> Define(string name, Color color) => new($"Lathers/{name}", () =>
    {
        ParticleSystemEntity foam = _bubbles.StreamFrom(Piece.Wrap(new GameObject("Lather")), BUBBLES_A_SECOND);
        foam.autoCreate = false;
        foam.space = ParticleSpace.Local;
        foam.startColor = foam.endColor = color;
        return foam;
    });

    internal static readonly Asset<ParticleSystemEntity> White = Define("White", Color.White);

    /// <summary>Lets a head take shampoo while it wears neither wig nor hat.</summary>
    internal static void AddFoam(this Piece head, float x, float y, HairStyle style, CharacterHair hair, Holder wig, Holder hat)
    {
        Piece place = head.Joint("Lather", x, y).IgnoredByFingers();
        PolygonCollider2D outline = place.Add<PolygonCollider2D>();
        // Only a drawing: it must notice nothing.
        outline.IsTrigger = true;
        outline.IsEnabled = false;
        (float X, float Y)[] top = _tops[(int)style % _tops.Length];
        outline.Points = [.. _brim.Concat(top).Append((60, -34)).Append((74, -6)).Select(point => Board.Offset(point.X, point.Y))];

        ShampooReceiver receiver = place.Add<ShampooReceiver>();
        receiver.spriteRenderer = hair.front;
        receiver.shapeCollider = outline;
        receiver.receivingSocket = wig.Socket;
        receiver.interruptingSockets = [hat.Socket];
        receiver.shampooHandler = new() { particleEntity = White, audioClip = Sounds.Water.Bubbles, stopDelay = 0.5f };
    }
}
