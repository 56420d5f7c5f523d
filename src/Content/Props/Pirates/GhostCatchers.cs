using static Content.Pictures.GhostRoom;

namespace Content.Pirates;

/// <summary>
/// Toys that catch a flying ghost when they are held over it. It is small in there, shines and giggles, and slips out at a tap or
/// after half a minute.
/// </summary>
public static class GhostCatchers
{
    /// <summary>Of what a ghost feels.</summary>
    public static readonly Asset<SocketTag> Catching = SocketTagValues.DefineTag("GHOST_CATCHER");

    private const float SHRINKS_FOR = 2.1f; // seconds
    private const float STAYS_IN = 26; // seconds

    private static readonly Puff _escape =
        new("Little ghost", new(GhostCaught1) { Count = 1, Size = 0.5f, Speed = 1.6f, Seconds = 1.6f, Fan = 12 });

    public static Toy GhostJar(this ToyHolder shelf, float x, float y = 0)
    {
        Piece open = null!;
        Piece shut = null!;
        Piece full = null!;
        var jar = new Toy("Ghost jar", Stuff.Glass, look =>
        {
            look.Put(JarBack);
            full = look.AddGuest(JarGlow, -8);
            look.Put(JarFront);
            open = look.Put(JarLidOpen, 4, 15).IgnoredByFingers();
            shut = look.Put(JarLidClosed).Hidden();
        });
        jar.Catches(full, middle: -44).Hides(open).Shows(shut);
        return shelf.Take(jar, x, y);
    }

    public static Toy GhostLantern(this ToyHolder shelf, float x, float y = 0)
    {
        Piece open = null!;
        Piece shut = null!;
        Piece full = null!;
        var lantern = new Toy("Ghost lantern", Stuff.Metal, look =>
        {
            look.Put(LanternBack);
            full = look.AddGuest(LanternGlow, -16);
            open = look.Put(LanternFrontOpen);
            shut = look.Put(LanternFrontClosed).Hidden();
        });
        lantern.Hangs().Catches(full, middle: -50).Hides(open).Shows(shut);
        return shelf.Take(lantern, x, y);
    }

    public static Toy GhostNet(this ToyHolder shelf, float x, float y = 0)
    {
        Piece full = null!;
        var net = new Toy("Ghost net", Stuff.Cloth, look =>
        {
            look.Put(NetBack);
            full = look.AddGuest(glow: null, -56);
            look.Put(NetFront);
        });
        net.Hangs().Catches(full, middle: -80);
        return shelf.Take(net, x, y);
    }

    private static Piece AddGuest(this Piece look, Picture? glow, float y)
    {
        Piece full = look.Thing("Guest").IgnoredByFingers().Glowing();
        if (glow is not null) full.Put(glow);
        Piece ghost = full.Put(GhostCaught1, 0, y);
        look.Always().Flickers(ghost, 0.45f, GhostCaught1, GhostCaught2);
        return full.Hidden();
    }

    /// <returns>On while somebody is inside.</returns>
    private static Switch Catches(this Toy catcher, Piece guest, float middle)
    {
        // It shrinks with the ghost, and is gone while one is inside: then there is no room for another.
        Piece trap = catcher.Look.Thing("Trap", 0, middle);
        DataHolderBool isFull = trap.Add<DataHolderBool>();
        isFull.values = [false];

        Switch full = catcher.Root.Switch().Shows(guest).Hides(trap);
        EventSequencer caught = catcher.Root.Add<EventSequencer>();
        caught.endBehaviour = EventSequencer.EndBehaviour.RewindAndStop;
        catcher.When(caught.AddStep()).Sounds(Sounds.Ghost.Slurped).Puffs(Puff.Sparkles, 0, middle);
        catcher.When(caught.AddStep(startDelay: SHRINKS_FOR)).Sounds(Sounds.Ghost.Giggle).Wobbles().TurnsOn(full);

        catcher.Events.destroyed.Wire(caught.RewindAndStop); // the ghost has flown home

        full.Lasts(STAYS_IN);
        catcher.Tapped.Does(full.OnlyChanges().Revert);
        full.TurnedOff.Sounds(Sounds.Ghost.Giggle).Puffs(_escape, 0, middle - 40)
            .Event.WireCall(() => isFull.SetValue(false, 0, add: false));
        catcher.HoversOver(Catching);
        return full;
    }
}
