using static Content.Pictures.GhostRoom;

namespace Content.Pirates;

/// <summary>
/// Toys that catch a ghost when they are carried over it while it flies: a jar, a lantern and a net. The little ghost then shines and
/// giggles in the toy, and slips out at a tap or after half a minute.
/// </summary>
public static class GhostCatchers
{
    /// <summary>The tag by which a ghost notices a catcher that is carried over it.</summary>
    public static readonly Asset<SocketTag> Catching = SocketTagValues.DefineTag("GHOST_CATCHER");

    private const float SHRINKING_SECONDS = 2.1f; // a moment longer than CorvelleFirstCatchableGhost shrinks into the catcher
    private const float CAUGHT_SECONDS = 26; // before it slips out by itself
    private const float FRAME_SECONDS = 0.45f; // of the caught ghost

    private static readonly Puff _escape =
        new("Little ghost", new(GhostCaught1) { Count = 1, Size = 0.5f, Speed = 1.6f, Seconds = 1.6f, SpreadDegrees = 12 });

    public static Toy AddGhostJar(this ToyHolder shelf, float x, float y = 0)
    {
        (Toy jar, CatcherParts parts) = NewCatcher("Ghost jar", Stuff.Glass, look =>
        {
            look.Put(JarBack);
            Piece ghost = look.AddCaughtGhost(JarGlow, ghostY: -8);
            look.Put(JarFront);
            Piece openLid = look.Put(JarLidOpen, 4, 15).IgnoredByFingers();
            Piece closedLid = look.Put(JarLidClosed).Hidden();
            return new CatcherParts(ghost, openLid, closedLid);
        });
        jar.CatchesGhosts(parts, middleY: -44);
        return shelf.AddToy(jar, x, y);
    }

    public static Toy AddGhostLantern(this ToyHolder shelf, float x, float y = 0)
    {
        (Toy lantern, CatcherParts parts) = NewCatcher("Ghost lantern", Stuff.Metal, look =>
        {
            look.Put(LanternBack);
            Piece ghost = look.AddCaughtGhost(LanternGlow, ghostY: -16);
            Piece openFront = look.Put(LanternFrontOpen);
            Piece closedFront = look.Put(LanternFrontClosed).Hidden();
            return new CatcherParts(ghost, openFront, closedFront);
        });
        lantern.HangsOnHooks().CatchesGhosts(parts, middleY: -50);
        return shelf.AddToy(lantern, x, y);
    }

    public static Toy AddGhostNet(this ToyHolder shelf, float x, float y = 0)
    {
        (Toy net, CatcherParts parts) = NewCatcher("Ghost net", Stuff.Cloth, look =>
        {
            look.Put(NetBack);
            Piece ghost = look.AddCaughtGhost(glow: null, ghostY: -56);
            look.Put(NetFront);
            return new CatcherParts(ghost, Open: null, Closed: null);
        });
        net.HangsOnHooks().CatchesGhosts(parts, middleY: -80);
        return shelf.AddToy(net, x, y);
    }

    /// <summary>Makes a toy that can't catch anything yet.</summary>
    /// <param name="addPictures">Adds the pictures of the toy, and returns those that change when a ghost is caught.</param>
    private static (Toy Catcher, CatcherParts Parts) NewCatcher(string name, Stuff stuff, Func<Piece, CatcherParts> addPictures)
    {
        CatcherParts? parts = null;
        var catcher = new Toy(name, stuff, look => parts = addPictures(look));
        return (catcher, parts!); // the constructor of the toy has called the function
    }

    /// <summary>Adds the little ghost that is seen in a catcher after a catch, with a glow around it. Both are hidden until then.</summary>
    /// <param name="ghostY">The foot of the ghost's picture, in pixels from the toy's own foot.</param>
    private static Piece AddCaughtGhost(this Piece look, Picture? glow, float ghostY)
    {
        Piece caught = look.AddGroup("Guest").IgnoredByFingers().Glowing();
        if (glow is not null) caught.Put(glow);
        Piece ghost = caught.Put(GhostCaught1, 0, ghostY);
        look.Always().Animates(ghost, FRAME_SECONDS, GhostCaught1, GhostCaught2);
        return caught.Hidden();
    }

    /// <summary>Makes a toy catch ghosts, as <see cref="CorvelleFirstCatchableGhost"/> expects it.</summary>
    /// <param name="middleY">The middle of the toy, in pixels from its foot. The ghost shrinks towards this point.</param>
    private static void CatchesGhosts(this Toy catcher, CatcherParts parts, float middleY)
    {
        // A ghost looks for the flag on this part, and shrinks together with the part. While a ghost is inside, the part is hidden, so that
        // no other ghost finds it.
        Piece trap = catcher.Look.AddGroup("Trap", 0, middleY);
        DataHolderBool wasSprung = trap.Add<DataHolderBool>(); // the ghost sets this to true when it is caught
        wasSprung.values = [false];
        Switch holdsGhost = catcher.Root.AddSwitch().Shows(parts.Ghost).Hides(trap);

        catcher.AnswersCatch(holdsGhost, middleY);
        catcher.LetsGhostSlipOut(holdsGhost, wasSprung, middleY);

        catcher.NoticedBy(Catching);
        if (parts.Open is not null) holdsGhost.Hides(parts.Open);
        if (parts.Closed is not null) holdsGhost.Shows(parts.Closed);
    }

    /// <summary>
    /// Shows the ghost inside once it has shrunk into the toy. A caught ghost starts the nearest <see cref="EventSequencer"/> above the
    /// trap, which is this one. If the toy is thrown away meanwhile, the ghost flies home, and the sequence ends.
    /// </summary>
    private static void AnswersCatch(this Toy catcher, Switch holdsGhost, float middleY)
    {
        EventSequencer caught = catcher.Root.Add<EventSequencer>();
        caught.endBehaviour = EventSequencer.EndBehaviour.RewindAndStop;
        catcher.When(caught.AddStep()).Sounds(Sounds.Ghost.GhostCaught).Puffs(Puff.Sparkles, 0, middleY);
        catcher.When(caught.AddStep(startDelay: SHRINKING_SECONDS)).Sounds(Sounds.Ghost.Giggle).Wobbles().TurnsOn(holdsGhost);
        catcher.Events.destroyed.Wire(caught.RewindAndStop);
    }

    /// <summary>Lets the ghost slip out after a while, or at a tap. The toy can then catch another one.</summary>
    /// <param name="wasSprung">Whether the trap has caught a ghost.</param>
    private static void LetsGhostSlipOut(this Toy catcher, Switch holdsGhost, DataHolderBool wasSprung, float middleY)
    {
        holdsGhost.TurnsOffAfter(CAUGHT_SECONDS);
        ActionConditions change = holdsGhost.AddIdempotentAction();
        catcher.Tapped.Does(change.Revert); // does nothing if no ghost is inside
        Moment slipsOut = holdsGhost.TurnedOff;
        slipsOut.Sounds(Sounds.Ghost.Giggle).Puffs(_escape, 0, middleY - 40);
        slipsOut.Event.WireCall(() => wasSprung.SetValue(false, index: 0, add: false));
    }

    /// <summary>The pictures of a toy that change when a ghost is caught.</summary>
    /// <param name="Ghost">The little ghost, which is shown only while it is inside.</param>
    /// <param name="Open">The open lid or front, hidden while a ghost is inside. Null for a toy that can't be shut.</param>
    /// <param name="Closed">The closed lid or front, shown only while a ghost is inside. Null for a toy that can't be shut.</param>
    private sealed record CatcherParts(Piece Ghost, Piece? Open, Piece? Closed);
}
