namespace Content;

/// <summary>
/// The foam that shampoo leaves on a person's head. It covers the head like a cap, from which a cock's comb, two ears, a crown or nothing
/// stands up.
/// </summary>
public static class Lather
{
    private const float BUBBLES_PER_SECOND = 26;

    // The outline of the foam has three parts: the lower edge and the left side, one of four tops, and the right side. It runs clockwise
    // from the lower right corner. Points are pixels to the right and down from where a hat sits.
    private static readonly (float X, float Y)[] _lowerEdgeAndLeft =
        [(74, 30), (48, 2), (26, -10), (-26, -10), (-48, 2), (-74, 30), (-74, -6), (-60, -34)];
    private static readonly (float X, float Y)[] _comb = [(-30, -52), (-16, -62), (-13, -112), (0, -136), (13, -112), (16, -62), (30, -52)];
    private static readonly (float X, float Y)[] _ears =
        [(-50, -64), (-53, -122), (-40, -134), (-27, -120), (-20, -58), (20, -58), (27, -120), (40, -134), (53, -122), (50, -64)];
    private static readonly (float X, float Y)[] _crown = [(-60, -88), (-34, -58), (-16, -60), (0, -108), (16, -60), (34, -58), (60, -88)];
    private static readonly (float X, float Y)[] _plainCap = [(-34, -52), (0, -60), (34, -52)];
    private static readonly (float X, float Y)[] _right = [(60, -34), (74, -6)];

    private static readonly (float X, float Y)[][] _tops = [_comb, _ears, _crown, _plainCap];

    private static readonly Puff _bubbles =
        new("Lather", new(Pictures.Home.FoamBubble1, Pictures.Home.FoamBubble2, Pictures.Home.FoamBubble3)
        {
            Count = 24,
            Size = 0.36f,
            Speed = 0.04f,
            Seconds = 2.6f,
            SortingOrder = (int)Depth.Hat,
        });

    /// <summary>The foam that is used until a shampoo brings its own.</summary>
    internal static readonly Asset<ParticleSystemEntity> White = Define("White", Color.White);

    /// <summary>Makes the foam of one kind of shampoo.</summary>
    /// <param name="name">Part of the save format, and so never changed.</param>
    /// <returns>An asset, which the game only knows if it is in a static readonly field.</returns>
    public static Asset<ParticleSystemEntity> Define(string name, Color color) => new($"Lathers/{name}", () =>
    {
        ParticleSystemEntity foam = _bubbles.StreamFrom(Piece.Wrap(new GameObject("Lather")), BUBBLES_PER_SECOND);
        foam.autoCreate = false; // most heads never get any foam
        foam.space = ParticleSpace.Local; // the foam moves with the head
        foam.startColor = color;
        foam.endColor = color;
        return foam;
    });

    /// <summary>Lets a head foam when shampoo is held over it. While a wig or a hat is worn, it takes no shampoo.</summary>
    /// <param name="hatY">The height at which a hat sits, in pixels from the head's pivot.</param>
    /// <param name="style">Decides the shape of the foam.</param>
    /// <param name="hair">Is covered by the foam.</param>
    internal static void AddFoam(this Piece head, float hatY, HairStyle style, CharacterHair hair, Holder wig, Holder hat)
    {
        Piece place = head.AddPivot("Lather", 0, hatY).IgnoredByFingers();
        PolygonCollider2D outline = place.Add<PolygonCollider2D>();
        outline.IsTrigger = true;
        outline.IsEnabled = false; // the collider only tells the shape of the foam: nothing may collide with it
        outline.Points = OutlineFor(style);

        ShampooReceiver receiver = place.Add<ShampooReceiver>();
        receiver.spriteRenderer = hair.front;
        receiver.shapeCollider = outline;
        receiver.receivingSocket = wig.Socket;
        receiver.interruptingSockets = [hat.Socket];
        receiver.shampooHandler = new() { particleEntity = White, audioClip = Sounds.Water.Bubbles, stopDelay = 0.5f }; // seconds
    }

    private static Vector2[] OutlineFor(HairStyle style)
    {
        (float X, float Y)[] top = _tops[(int)style % _tops.Length]; // any top suits any hairstyle: this only mixes them
        return [.. _lowerEdgeAndLeft.Concat(top).Concat(_right).Select(point => Board.Offset(point.X, point.Y))];
    }
}
