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

    private const float SHRINKING_SECONDS = 2.1f; // for the ghost to get into the catcher
    private const float CAUGHT_SECONDS = 26; // before it slips out by itself
    private const float FRAME_SECONDS = 0.45f; // of the caught ghost

    private static readonly Puff _escape =
        new("Little ghost", new(GhostCaught1) { Count = 1, Size = 0.5f, Speed = 1.6f, Seconds = 1.6f, SpreadDegrees = 12 });

    public static Toy GhostJar(this ToyHolder shelf, float x, float y = 0)
    {
        // These are set below, in the function that the constructor of the toy calls.
        Piece openLid = null!;
        Piece closedLid = null!;
        Piece caughtGhost = null!;
        var jar = new Toy("Ghost jar", Stuff.Glass, look =>
        {
            look.Put(JarBack);
            caughtGhost = look.AddCaughtGhost(JarGlow, ghostY: -8);
            look.Put(JarFront);
            openLid = look.Put(JarLidOpen, 4, 15).IgnoredByFingers();
            closedLid = look.Put(JarLidClosed).Hidden();
        });
        jar.CatchesGhosts(caughtGhost, middleY: -44).Hides(openLid).Shows(closedLid);
        return shelf.AddToy(jar, x, y);
    }

    public static Toy GhostLantern(this ToyHolder shelf, float x, float y = 0)
    {
        // These are set below, in the function that the constructor of the toy calls.
        Piece openFront = null!;
        Piece closedFront = null!;
        Piece caughtGhost = null!;
        var lantern = new Toy("Ghost lantern", Stuff.Metal, look =>
        {
            look.Put(LanternBack);
            caughtGhost = look.AddCaughtGhost(LanternGlow, ghostY: -16);
            openFront = look.Put(LanternFrontOpen);
            closedFront = look.Put(LanternFrontClosed).Hidden();
        });
        lantern.HangsOnHooks().CatchesGhosts(caughtGhost, middleY: -50).Hides(openFront).Shows(closedFront);
        return shelf.AddToy(lantern, x, y);
    }

    public static Toy GhostNet(this ToyHolder shelf, float x, float y = 0)
    {
        Piece caughtGhost = null!; // set below, in the function that the constructor of the toy calls
        var net = new Toy("Ghost net", Stuff.Cloth, look =>
        {
            look.Put(NetBack);
            caughtGhost = look.AddCaughtGhost(glow: null, ghostY: -56);
            look.Put(NetFront);
        });
        net.HangsOnHooks().CatchesGhosts(caughtGhost, middleY: -80);
        return shelf.AddToy(net, x, y);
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
    /// <returns>A switch that is on while a ghost is inside.</returns>
    private static Switch CatchesGhosts(this Toy catcher, Piece caughtGhost, float middleY)
    {
        // The ghost looks for this part, and shrinks together with it. While a ghost is inside, the part is hidden, so that no other ghost
        // finds it.
        Piece trap = catcher.Look.AddGroup("Trap", 0, middleY);
        DataHolderBool isFull = trap.Add<DataHolderBool>(); // the ghost sets this to true when it is caught
        isFull.values = [false];
        Switch full = catcher.Root.AddSwitch().Shows(caughtGhost).Hides(trap);

        // The ghost starts this sequence when it is caught. If the toy is thrown away meanwhile, the ghost flies home, and the sequence
        // ends.
        EventSequencer caught = catcher.Root.Add<EventSequencer>();
        caught.endBehaviour = EventSequencer.EndBehaviour.RewindAndStop;
        catcher.When(caught.AddStep()).Sounds(Sounds.Ghost.Slurped).Puffs(Puff.Sparkles, 0, middleY);
        catcher.When(caught.AddStep(startDelay: SHRINKING_SECONDS)).Sounds(Sounds.Ghost.Giggle).Wobbles().TurnsOn(full);
        catcher.Events.destroyed.Wire(caught.RewindAndStop);

        // The ghost slips out after a while, or at a tap. A tap on an empty catcher does nothing.
        full.TurnsOffAfter(CAUGHT_SECONDS);
        catcher.Tapped.Does(full.AddIdempotentAction().Revert);
        Moment escapes = full.TurnedOff;
        escapes.Sounds(Sounds.Ghost.Giggle).Puffs(_escape, 0, middleY - 40);
        escapes.Event.WireCall(() => isFull.SetValue(false, index: 0, add: false));
        catcher.NoticedBy(Catching);
        return full;
    }
}
