namespace Engine;

/// <summary>One step of a frame. A step can consist of smaller steps.</summary>
/// <param name="Type">Identifies the step, so that other code can find or remove it.</param>
/// <param name="Code">What the step does, if anything, before its smaller steps.</param>
public record struct LoopSystem(Type Type, Action? Code = null, LoopSystem[]? SubSystems = null);

/// <summary>Runs the steps of each frame: input, the components' hooks, physics, animation, drawing and sound.</summary>
public static class FrameLoop
{
    private static LoopSystem? _installed;

    /// <summary>The steps with which a game starts. Later steps need the results of earlier ones, so their order matters.</summary>
    public static LoopSystem Default => new(typeof(FrameLoop), SubSystems:
    [
        // The time and the input stay the same for the whole frame.
        new(typeof(Time), Time.Advance),
        new(typeof(Input), Input.Sample),

        // New components start before anything else can call them.
        new(typeof(StartPhase), FrameHooks.RunStarts),
        new(typeof(Physics2D), PhysicsWorld.RunFrame),
        new(typeof(PointerDispatch), UserInterface.ProcessInput),

        // Everything that moves objects.
        new(typeof(UpdatePhase), FrameHooks.RunUpdates),
        new(typeof(MainThread), MainThread.RunContinuations),
        new(typeof(DelayedCalls), DelayedCalls.Run),
        new(typeof(Routines), Routines.ResumeDue),
        new(typeof(Animators), Animators.Step),
        new(typeof(Tweens), Tweens.Step),

        // Components that follow others do so when all have moved.
        new(typeof(LateUpdatePhase), FrameHooks.RunLateUpdates),
        new(typeof(Destruction), Destruction.Run), // destroyed objects aren't drawn any more

        new(typeof(ParticleSystems), ParticleSystems.Step),
        new(typeof(Layout), UserInterface.PrepareFrame),
        new(typeof(Graphics), Graphics.DrawFrame),

        // Routines that wait for the end of the frame can read the finished picture.
        new(typeof(EndOfFramePhase), Routines.ResumeAtEndOfFrame),
        new(typeof(Destruction), Destruction.Run), // what these routines have destroyed
        new(typeof(Screen), Graphics.ShowFrame), // before scenes are loaded, because that takes long
        new(typeof(Operations), Operations.Run),
        new(typeof(Audio), Audio.Advance),
    ]);

    /// <summary>
    /// The steps in use. This returns a copy: to change the steps, change the copy and set it. The change takes effect in the next frame.
    /// </summary>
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

    // These types only identify steps that have no class of their own.

    public static class StartPhase;

    public static class UpdatePhase;

    public static class LateUpdatePhase;

    public static class EndOfFramePhase;
}
