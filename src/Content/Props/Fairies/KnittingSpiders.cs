using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// A spider who knits socks. At each touch she knits a row, and after four rows a sock falls down. Her wool runs through rings on the wall
/// to a ball, which can be carried about.
/// </summary>
public static class KnittingSpiders
{
    /// <summary>The tag by which socks fit the feet of a <see cref="Millipedes">millipede</see>.</summary>
    internal static readonly Asset<SocketTag> SockTag = SocketTagValues.DefineTag("MILLIPEDE_FOOT");

    // The names by which the end of the wool, and what it is tied to, are found at each visit.
    private const string WOOL = "Spider's wool";
    private const string BALL = "Spider's ball of wool";
    private const string LAST_RING = "Spider's last ring";

    private const float KNITTING_SECONDS = 1.1f;
    private const float THREAD_HEIGHT = 100; // pixels: how high the thread from which she hangs is drawn in its picture
    private const float WOOL_WIDTH = 4.6f; // pixels

    private static readonly Color _woolColor = Color.Hex(0x74bdf0);

    private static readonly Asset<GameObject>[] _socks =
    [
        Toy.Template("Coral sock", () => NewSock(SockCoral)), Toy.Template("Yellow sock", () => NewSock(SockYellow)),
        Toy.Template("Teal sock", () => NewSock(SockTeal)), Toy.Template("Lilac sock", () => NewSock(SockLilac)),
    ];

    /// <summary>
    /// Ties the wool to the ball at each visit. If the ball was carried off to another place, the wool ends at its last ring. The game
    /// finds this field by itself.
    /// </summary>
    private static readonly Fitting _tying = new(WOOL, props =>
    {
        string tiedTo = props.Has(BALL) ? BALL : LAST_RING;
        CorvelleTwoFollowObject woolEnd = props.Find<CorvelleTwoFollowObject>(WOOL);
        woolEnd.Follower = props.Find<Transform>(tiedTo); // in spite of its name, what the wool follows
    });

    /// <summary>Makes a sock for a millipede.</summary>
    public static Toy NewSock(Picture look) => Toy.FromPicture(look, Stuff.Cloth).FitsInto(SockTag).HangsOnHooks();

    /// <summary>Adds the spider on her thread, the rings, and the ball with the wool.</summary>
    /// <param name="y">The middle of the spider, who hangs from the ceiling.</param>
    /// <param name="ball">The shelf on which her ball of wool lies.</param>
    /// <param name="rings">The rings on the wall, from the spider to the ball.</param>
    public static void AddKnittingSpider(this Stage room, float x, float y, Surface ball, params (float X, float Y)[] rings)
    {
        room.Put(SpiderThread, x, 0).Scaled(1, y / THREAD_HEIGHT).IgnoredByFingers();
        Piece spider = room.AddGroup("Knitting spider", x, y);
        ActionSpriteAnimator sock = spider.AddSock();
        Piece body = spider.Put(Spider1);
        Piece paw = spider.AddPivot("Paw", 14, 84);
        Switch knitting = spider.AddSwitch().Animates(body, secondsEach: 0.12f, Spider1, Spider2, Spider3, Spider4);
        knitting.TurnsOffAfter(KNITTING_SECONDS);
        Moment touched = spider.Eats().Pressed();
        touched.Wobbles().TurnsOn(knitting).Sounds(Sounds.FairyChest.Knitting).Does(sock.Execute);

        // She also moves her needles when she gets something to hold, or when somebody takes her wool.
        Holder freePaw = spider.AddContainer(-52, 114, width: 60).Capacity(1).DropsOldestWhenFull();
        freePaw.GivenByFinger.TurnsOn(knitting);

        Toy woolBall = ball.AddToy(WoolBlue, Stuff.Cloth, 20).ReturnsHome();
        woolBall.Root.FindableAs(BALL);
        woolBall.Tapped.Spins();
        woolBall.PickedUp.TurnsOn(knitting);
        room.AddWool(from: paw, to: woolBall, rings);
    }

    /// <summary>Adds the sock on her needles. After its fourth row, a finished sock falls down, and she begins a new one.</summary>
    /// <returns>The action that adds a row whenever it is executed.</returns>
    private static ActionSpriteAnimator AddSock(this Piece spider)
    {
        Piece sock = spider.Put(Knitting1, 0, 86).IgnoredByFingers(); // each row has a picture
        ActionSpriteAnimator rows = sock.AddStepAnimation(Knitting1, Knitting2, Knitting3, Knitting4);
        SimpleSpawner needles = spider.AddOutlet(0, 130, _socks);
        needles.itemOrderSpawnOptions = SimpleSpawner.IndexSpawnOptions.Random;
        Moment isFinished = spider.When(rows.animationEnd).After(KNITTING_SECONDS);
        isFinished.Does(needles.SpawnItem).Sounds(Sounds.Tap.Pop).Puffs(Puff.Sparkles, 0, 120);
        isFinished.Event.WireCall(() => rows.ResetAnimation(updateVisualState: true));
        return rows;
    }

    /// <summary>Adds the rings, and the line of wool that runs through them from her paw to the ball.</summary>
    private static void AddWool(this Stage room, Piece from, Toy to, (float X, float Y)[] rings)
    {
        Piece yarn = room.AddGroup("Yarn");
        List<Piece> points = [from];
        foreach ((float x, float y) in rings) points.Add(yarn.Put(WoolRing, x, y).AddPivot("Eye", 0, 6));
        points[^1].FindableAs(LAST_RING);
        Piece end = yarn.AddGroup(WOOL).FindableAs(WOOL);
        points.Add(end);

        LineRenderer line = end.Add<LineRenderer>();
        line.StartColor = _woolColor;
        line.EndColor = _woolColor;
        end.Add<FlatLightLine>(); // makes the line darker at night
        CorvelleTwoFollowObject following = end.Add<CorvelleTwoFollowObject>(); // keeps the end of the wool at the ball
        following.Follower = to.Transform;
        following.OffsetTop = Board.Offset(0, -30);
        following.lineWidth = Board.Units(WOOL_WIDTH);
        following.stringElements = [.. points.Select(point => point.GameObject)];
    }
}
