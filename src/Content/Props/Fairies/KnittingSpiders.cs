using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// A spider who knits socks, one row at a touch. Her wool runs through rings on the wall to a ball that can be carried
/// anywhere.
/// </summary>
public static class KnittingSpiders
{
    /// <summary>What fits a millipede's feet.</summary>
    internal static readonly Asset<SocketTag> Feet = SocketTagValues.DefineTag("MILLIPEDE_FOOT");

    private const string WOOL = "Spider's wool";
    private const string BALL = "Spider's ball of wool";
    private const string LAST_RING = "Spider's last ring";
    // Seconds; for each picture.
    private const float KNITS_FOR = 1.1f;
    private const float NEEDLES = 0.12f;
    private const float THREAD = 100; // pixels
    private const float THICKNESS = 4.6f; // pixels

    private static readonly Color _colour = Color.Hex(0x74bdf0);

    private static readonly Asset<GameObject>[] _socks =
    [
        Toy.Template("Coral sock", () => NewSock(SockCoral)), Toy.Template("Yellow sock", () => NewSock(SockYellow)),
        Toy.Template("Teal sock", () => NewSock(SockTeal)), Toy.Template("Lilac sock", () => NewSock(SockLilac)),
    ];

    /// <summary>The ball may be in another place, or have been there meanwhile: then her wool ends at its last ring.</summary>
    private static readonly Fitting _tied = new(WOOL, props =>
        props.Find<CorvelleTwoFollowObject>(WOOL).Follower = props.Find<Transform>(props.Has(BALL) ? BALL : LAST_RING));

    public static Toy NewSock(Picture look) => Toy.Loose(look, Stuff.Cloth).Tagged(Feet).Hangs();

    /// <param name="y">Of her middle; her thread comes from the ceiling.</param>
    /// <param name="ball">The shelf on which her ball of wool lies.</param>
    /// <param name="rings">Where the wool runs, from her to the ball.</param>
    public static void AddKnittingSpider(this Stage room, float x, float y, Surface ball, params (float X, float Y)[] rings)
    {
        room.Put(SpiderThread, x, 0).Scaled(1, y / THREAD).Unmeasured();
        Piece spider = room.Thing("Knitting spider", x, y);
        Piece sock = spider.AddSock();
        Piece body = spider.Put(Spider1);
        Piece paw = spider.Joint("Paw", 14, 84);
        Switch knitting = spider.Switch().Flickers(body, NEEDLES, Spider1, Spider2, Spider3, Spider4);
        knitting.Lasts(KNITS_FOR);
        spider.Eats().Pressed().Wobbles().TurnsOn(knitting).Sounds(Sounds.FairyChest.Knitting)
            .Does(sock.GameObject.GetRequiredComponent<ActionSpriteAnimator>().Execute);
        spider.Container(-52, 114, width: 60).For(1).Swapping().Given.TurnsOn(knitting);

        Toy wool = ball.Toy(WoolBlue, Stuff.Cloth, 20).StaysInItsPlace();
        wool.Root.Marked(BALL);
        wool.Tapped.Spins();
        wool.PickedUp.TurnsOn(knitting);

        Piece yarn = room.Thing("Yarn");
        List<Piece> points = [paw];
        foreach ((float ringX, float ringY) in rings) points.Add(yarn.Put(WoolRing, ringX, ringY).Joint("Eye", 0, 6));
        points[^1].Marked(LAST_RING);
        Piece end = yarn.Thing(WOOL).Marked(WOOL);
        LineRenderer line = end.Add<LineRenderer>();
        line.StartColor = _colour;
        line.EndColor = _colour;
        end.Add<FlatLightLine>();
        CorvelleTwoFollowObject follow = end.Add<CorvelleTwoFollowObject>();
        follow.Follower = wool.Transform;
        follow.OffsetTop = Board.Offset(0, -30);
        follow.lineWidth = Board.Units(THICKNESS);
        follow.stringElements = [.. points.Select(point => point.GameObject), end.GameObject];
    }

    /// <summary>It grows by a row each time; the fourth is the last, and it falls off.</summary>
    private static Piece AddSock(this Piece spider)
    {
        Piece sock = spider.Put(Knitting1, 0, 86).Unmeasured();
        ActionSpriteAnimator rows = sock.FlipBook(Knitting1, Knitting2, Knitting3, Knitting4);
        SimpleSpawner needles = spider.Outlet(0, 130, _socks);
        needles.itemOrderSpawnOptions = SimpleSpawner.IndexSpawnOptions.Random;
        spider.When(rows.animationEnd).After(KNITS_FOR).Does(needles.SpawnItem).Sounds(Sounds.Tap.Pop).Puffs(Puff.Sparkles, 0, 120)
            .Event.WireCall(() => rows.ResetAnimation(updateVisualState: true));
        return sock;
    }
}
