using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Methods of components that are to be called by name after some game time.</summary>
internal static class DelayedCalls
{
    private static readonly List<PendingCall> _calls = [];
    private static readonly Dictionary<(Type, string), Callable?> _callables = [];

    public static void Schedule(Component target, string name, float seconds, float? interval)
    {
        if (target.IsDestroyed) return;
        if (Find(target.GetType(), name) is { } callable)
            _calls.Add(new PendingCall(target, callable, interval) { Due = Time.ExactNow + seconds });
        else
            Log.Error($"{target.Transform.Path}: {target.GetType().Name} has no method '{name}' without arguments.", target);
        Stillness.NoteActivity();
    }

    public static void Cancel(Component target, string? name)
    {
        foreach (ref PendingCall call in CollectionsMarshal.AsSpan(_calls))
        {
            if (!call.Matches(target, name)) continue;
            call.IsOver = true;
            Stillness.NoteActivity();
        }
    }

    public static bool IsPending(Component target, string? name)
    {
        foreach (PendingCall call in _calls)
        {
            if (call.Matches(target, name)) return true;
        }
        return false;
    }

    /// <summary>Makes the calls that are due; what they schedule waits for the next frame.</summary>
    public static void Run()
    {
        // With this tolerance an interval of one frame means exactly once a frame.
        double now = Time.ExactNow + Time.Delta / 4;
        for (int i = 0, count = _calls.Count; i < count; i++)
        {
            ref PendingCall call = ref CollectionsMarshal.AsSpan(_calls)[i];
            if (!call.IsPending || call.Due > now) continue;
            if (call.Interval is { } interval) call.Due = Math.Max(call.Due + interval, Time.ExactNow);
            else call.IsOver = true;
            Guarded.Call(static it => it.Make(), call, call.Target);
        }
        _calls.RemoveAll(static call => !call.IsPending);
    }

    private static Callable? Find(Type type, string name)
    {
        if (_callables.TryGetValue((type, name), out Callable? known)) return known;
        return _callables[(type, name)] = Registry.FindCallable(type, name) is { } method
            ? new Callable(method, [.. method.GetParameters().Select(parameter => parameter.DefaultValue)])
            : null;
    }

    [WhenGameEnds]
    private static void Reset()
    {
        _calls.Clear();
        _callables.Clear();
    }

    private sealed record Callable(MethodInfo Method, object?[] Defaults);

    private record struct PendingCall(Component Target, Callable Callable, float? Interval)
    {
        public double Due { get; set; }

        public bool IsOver { get; set; }

        public readonly bool IsPending => !IsOver && !Target.IsDestroyed;

        public readonly bool Matches(Component target, string? name) =>
            ReferenceEquals(Target, target) && IsPending && (name is null || name == Callable.Method.Name);

        public readonly void Make() => (Registry.Call(Callable.Method, Target, Callable.Defaults) as Task)?.Forget();
    }
}
