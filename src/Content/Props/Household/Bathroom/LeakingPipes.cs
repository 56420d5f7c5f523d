using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>
/// A water pipe in the cellar, which bursts at some time during a visit. Water then sprays out of its valve, until a wrench is held there
/// for a moment.
/// </summary>
public static class LeakingPipes
{
    private const float SECTION_WIDTH = 100; // pixels: the pipe is put together from pictures of this width
    private const float BRACKET_X = 42; // pixels from the left end of the pipe
    private const float SECONDS_TO_MEND = 0.7f;

    private static readonly Asset<KeyTag> _wrenchKind = Tags.DefineKind("Wrench");
    private static readonly Asset<SocketTag> _valveTag = SocketTagValues.DefineTag("PIPE_VALVE");
    private static readonly Puff _drops = new("Pipe's spray", new(Icons.Droplet)
    {
        Count = 3,
        Size = 0.2f,
        Speed = 3.4f,
        Gravity = 0.9f,
        Seconds = 1.1f,
        SpreadDegrees = 60,
    });

    /// <summary>A wrench, which mends the pipe.</summary>
    public static readonly ToyKind Wrench = new(Pictures.Cellar.Wrench, Stuff.Metal)
    {
        SetUp = toy =>
        {
            toy.HangsOnHooks().TiltsAt(_valveTag, degrees: -50, Sounds.Cellar.Ratchet);
            toy.Root.Add<DataHolderKeyTag>().values = [_wrenchKind];
        },
    };

    /// <summary>
    /// Adds a pipe that runs to the right along the wall, and bends down to the floor at its end. The position is that of its left end.
    /// </summary>
    /// <param name="sectionCount">How many sections the pipe has before its bend.</param>
    /// <param name="valveX">Distance from the pipe's left end to the valve, where the pipe bursts.</param>
    /// <param name="puddleDepth">Distance from the pipe down to the puddle that gathers below the valve.</param>
    public static void AddLeakingPipe(this Stage room, float x, float y, int sectionCount, float valveX, float puddleDepth)
    {
        Piece puddle = room.AddGroup("Puddle", x + valveX, y + puddleDepth).Layers(Puddle);
        puddle.Pressed().Wobbles().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);

        Piece pipe = room.AddGroup("Pipe", x, y);
        Piece run = pipe.AddGroup("Run");
        for (int i = 0; i < sectionCount; i++) run.Put(Pictures.Cellar.Pipe, i * SECTION_WIDTH);
        run.Layers(PipeFlange).Put(PipeBend, sectionCount * SECTION_WIDTH);
        run.Put(PipeBracket, BRACKET_X);
        run.WobblesWhenPressed(Sounds.Tap.Metal);

        pipe.AddValve(valveX, puddle);
    }

    /// <summary>Adds the valve where the pipe bursts, and where a wrench mends it.</summary>
    /// <remarks>
    /// At a burst, the component shows the broken valve in place of the whole one. A moment later, it lets drops fly. With the drops, the
    /// switch "leaking" goes on, which shows the gush of water and the puddle.
    /// </remarks>
    private static void AddValve(this Piece pipe, float x, Piece puddle)
    {
        Piece valve = pipe.AddGroup("Valve", x);
        Piece whole = valve.Put(PipeWhole);
        Piece broken = valve.AddGroup("Broken").Layers(PipeBroken);
        Switch leaking = valve.AddSwitch().Shows(puddle);
        Piece gush = valve.Put(PipeSpray1);
        leaking.Shows(gush).Animates(gush, secondsEach: 0.12f, PipeSpray1, PipeSpray2, PipeSpray3);
        whole.WobblesWhenPressed(Sounds.Tap.Spin);
        broken.WobblesWhenPressed(Sounds.Water.Squirt);

        Holder wrenchPlace = valve.AddHoverZone("Wrench's place", Board.Box(0, 0, width: 170, height: 150), _valveTag);
        PipeRepairZone leak = wrenchPlace.AddLeak(valve, whole, broken);
        valve.WhenStarted(leak.psControl.control).TurnsOn(leaking); // when the drops begin to fly
        wrenchPlace.Mends(leak, leaking);
    }

    /// <summary>Adds the component that makes the pipe burst, with what is seen and heard then.</summary>
    private static PipeRepairZone AddLeak(this Holder wrenchPlace, Piece valve, Piece whole, Piece broken)
    {
        PipeRepairZone leak = wrenchPlace.Add<PipeRepairZone>();
        leak.swapTextures = wrenchPlace.AddSwap(whole, broken);
        leak.pipeBreakAc = wrenchPlace.AddSoundPlayer(Sounds.Cellar.Burst);
        leak.pipeLeakAc = wrenchPlace.AddSoundPlayer(Sounds.Cellar.Dripping);

        // The component reverts this action at a burst, and so needs it, though nothing is ever tinted here.
        leak.tintAction = wrenchPlace.Add<ActionSpriteTint>();
        leak.tintAction.target = broken.Transform;
        leak.tintAction.tint.recursive = true;

        leak.psControl = wrenchPlace.Add<ActionParticleSystemControl>();
        ParticleSystemEntity drops = _drops.StreamFrom(valve.AddGroup("Spray", 0, -10), perSecond: 9);
        drops.autoPlay = false;
        leak.psControl.target = drops.Transform;
        return leak;
    }

    /// <summary>Makes a wrench mend the pipe if it is broken.</summary>
    private static void Mends(this Holder wrenchPlace, PipeRepairZone leak, Switch leaking)
    {
        ActionConditions mending = wrenchPlace.Add<ActionConditions>();
        mending.If(When.Member((PipeRepairZone it) => it.breaked).OfSource.Yes,
            leak.RepairPipeZone, leak.psControl.Revert, leaking.State.Revert); // ends the burst, the drops and the gush
        leaking.TurnedOff.Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles, 0, -20);

        KeyTagDetector detector = wrenchPlace.Add<KeyTagDetector>();
        detector.keyTag = _wrenchKind;
        detector.checkInChildren = true; // also finds a wrench in the hand of somebody who is carried there
        wrenchPlace.When(detector.onKeyTagFound).After(SECONDS_TO_MEND).Does(mending.Execute);
    }
}
