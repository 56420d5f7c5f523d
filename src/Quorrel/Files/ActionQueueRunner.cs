using System.Collections.Concurrent;

namespace Quorrel;

/// <summary>
/// Runs actions on the game's main thread. Any thread can add an action, and the next frame runs it. Actions run in the order in which they
/// were added.
/// </summary>
public sealed class ActionQueueRunner : Behaviour
{
    private static readonly ConcurrentQueue<Action> _actions = new();

    public static void Add(Action action) => _actions.Enqueue(action);

    /// <summary>Runs all waiting actions now. If one of them throws, those after it wait for the next time.</summary>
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
    private static void ClearQueue() => _actions.Clear();
}
