namespace Engine;

/// <summary>One system of the frame: its own code, if any, and then its sub-systems in order. Its type names it.</summary>
public record struct LoopSystem(Type Type, Action? Code = null, LoopSystem[]? SubSystems = null);

/// <summary>What happens in a frame, as data. Each phase stands where it does because something breaks otherwise.</summary>
public static class FrameLoop
{
    private static LoopSystem? _installed;

    /// <summary>The whole frame, as a game starts with it.</summary>
    public static LoopSystem Default => new(typeof(FrameLoop), SubSystems:
    [
        new(typeof(Time), Time.Advance),
        new(typeof(Input), Input.Sample),

        new(typeof(StartPhase), FrameHooks.RunStarts),
        new(typeof(Physics2D), PhysicsWorld.RunFrame),
        new(typeof(PointerDispatch), UserInterface.ProcessInput),

        new(typeof(UpdatePhase), FrameHooks.RunUpdates),
        new(typeof(MainThread), MainThread.RunContinuations),
        new(typeof(DelayedCalls), DelayedCalls.Run),
        new(typeof(Routines), Routines.ResumeDue),
        new(typeof(Animators), Animators.Step),
        new(typeof(Tweens), Tweens.Step),

        new(typeof(LateUpdatePhase), FrameHooks.RunLateUpdates),
        new(typeof(Destruction), Destruction.Run),

        new(typeof(ParticleSystems), ParticleSystems.Step),
        new(typeof(Layout), UserInterface.PrepareFrame),
        new(typeof(Graphics), Graphics.DrawFrame),

        new(typeof(EndOfFramePhase), Routines.ResumeAtEndOfFrame),
        new(typeof(Destruction), Destruction.Run),
        new(typeof(Screen), Graphics.ShowFrame), // before scenes are loaded, which takes long
        new(typeof(Operations), Operations.Run),
        new(typeof(Audio), Audio.Advance),
    ]);

    /// <summary>The loop in use, read and written as a copy. A new one counts from the next frame.</summary>
    public static LoopSystem Current
    {
        get => Copy(_installed ??= Default);
        set => _installed = Copy(value);
    }

    internal static void RunFrame() => Run(_installed ??= Default);

    private static LoopSystem Copy(LoopSystem system) => system with { SubSystems = system.SubSystems?.Select(Copy).ToArray() };

    private static void Run(LoopSystem system)
    {
        Guarded.Call(system.Code);
        foreach (LoopSystem subSystem in system.SubSystems ?? []) Run(subSystem);
    }

    [WhenGameEnds]
    private static void Reset() => _installed = null;

    public static class StartPhase;

    public static class UpdatePhase;

    public static class LateUpdatePhase;

    public static class EndOfFramePhase;
}
