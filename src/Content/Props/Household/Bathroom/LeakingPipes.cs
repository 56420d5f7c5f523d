using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>A water pipe that bursts with a bang, and a wrench that mends it.</summary>
public static class LeakingPipes
{
    private const float LENGTH = 100; // pixels
    private const float MENDED_AFTER = 0.7f; // seconds

    private static readonly Asset<KeyTag> _wrenches = Tags.DefineKind("Wrench");
    private static readonly Asset<SocketTag> _valve = SocketTagValues.DefineTag("PIPE_VALVE");
    private static readonly Puff _spray = new("Pipe's spray", new(Icons.Droplet)
    {
        Count = 3,
        Size = 0.2f,
        Speed = 3.4f,
        Gravity = 0.9f,
        Seconds = 1.1f,
        Fan = 60,
    });

    /// <summary>It mends them.</summary>
    public static readonly ToyKind Wrench = new(Pictures.Cellar.Wrench, Stuff.Metal)
    {
        Powers = toy =>
        {
            toy.Hangs().TiltsAt(_valve, degrees: -50, Sounds.Cellar.Ratchet);
            toy.Root.Add<DataHolderKeyTag>().values = [_wrenches];
        },
    };

    /// <summary>Adds a pipe by its left end, so many lengths long, that bends down to the floor at its right.</summary>
    /// <param name="valveX">Where it bursts, from its left end.</param>
    /// <param name="floor">How far below it the water gathers.</param>
    public static void AddLeakingPipe(this Stage room, float x, float y, int lengths, float valveX, float floor)
    {
        Piece puddle = room.Thing("Puddle", x + valveX, y + floor).Layers(Puddle);
        puddle.Pressed().Wobbles().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);

        Piece pipe = room.Thing("Pipe", x, y);
        Piece run = pipe.Thing("Run");
        for (int i = 0; i < lengths; i++) run.Put(Pictures.Cellar.Pipe, i * LENGTH);
        run.Layers(PipeFlange).Put(PipeBend, lengths * LENGTH);
        run.Put(PipeBracket, 42);
        run.Answers(Sounds.Tap.Metal);

        Piece valve = pipe.Thing("Valve", valveX);
        Piece whole = valve.Put(PipeWhole);
        Piece broken = valve.Thing("Broken").Layers(PipeBroken);
        Switch leaking = valve.Switch().Shows(puddle);
        Piece gush = valve.Put(PipeSpray1);
        leaking.Shows(gush).Flickers(gush, secondsEach: 0.12f, PipeSpray1, PipeSpray2, PipeSpray3);
        whole.Answers(Sounds.Tap.Spin);
        broken.Answers(Sounds.Water.Squirt);

        Holder place = valve.Feeler("Wrench's place", Board.Box(0, 0, 170, 150), _valve);
        PipeRepairZone leak = place.Add<PipeRepairZone>();
        leak.swapTextures = place.Swap(whole, broken);
        leak.pipeBreakAc = place.Player(Sounds.Cellar.Burst);
        leak.pipeLeakAc = place.Player(Sounds.Cellar.Dripping);
        leak.tintAction = place.Add<ActionSpriteTint>();
        leak.tintAction.target = broken.Transform;
        leak.tintAction.tint.recursive = true;
        leak.psControl = place.Add<ActionParticleSystemControl>();
        ParticleSystemEntity drops = _spray.StreamFrom(valve.Thing("Spray", 0, -10), perSecond: 9);
        drops.autoPlay = false;
        leak.psControl.target = drops.Transform;
        (leak.psControl.control.ExecuteStarted ??= new()).Wire(leaking.State.Execute);

        ActionConditions mending = place.Add<ActionConditions>();
        mending.AddCase(When.Member((PipeRepairZone it) => it.breaked).OfSource.Yes).executeEvents!
            .Wire(leak.RepairPipeZone, leak.psControl.Revert, leaking.State.Revert);
        leaking.TurnedOff.Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles, 0, -20);

        KeyTagDetector detector = place.Add<KeyTagDetector>();
        // Also in the hand of whoever is carried there.
        detector.keyTag = _wrenches;
        detector.checkInChildren = true;
        place.When(detector.onKeyTagFound).After(MENDED_AFTER).Does(mending.Execute);
    }
}
