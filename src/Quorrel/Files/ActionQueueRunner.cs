using System.Collections.Concurrent;

namespace Quorrel;

/// <summary>Runs on the main thread, every frame and in order, what any thread has handed over.</summary>
public sealed class ActionQueueRunner : Behaviour
{
    private static readonly ConcurrentQueue<Action> _actions = new();

    public static void Add(Action action) => _actions.Enqueue(action);

    /// <summary>Empties the queue now. An action that fails ends this, and leaves the rest for the next time.</summary>
    public static void RunQueued()
    {
        while (_actions.TryDequeue(out Action? action)) action();
    }

    protected override void Update(float seconds) => RunQueued();

    [BeforeFirstScene]
    private static void InitializeOnLoad()
    {
        var carrier = new GameObject(nameof(ActionQueueRunner));
        SurviveSceneLoads(carrier);
        carrier.AddComponent<ActionQueueRunner>();
    }

    [WhenGameEnds]
    private static void Forget() => _actions.Clear();
}
