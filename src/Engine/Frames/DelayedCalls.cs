using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Calls methods of components after some game time, once or again and again. The methods are given by their names, because saves contain
/// them. Components use this through their own methods, such as <see cref="Component.CallLater"/>.
/// </summary>
internal static class DelayedCalls
{
    private static readonly List<PendingCall> _calls = [];
    private static readonly Dictionary<(Type, string), Callable?> _callables = []; // null for a name without a method

    /// <summary>Plans calls of a component's method. If there is no such method, an error is logged.</summary>
    /// <param name="seconds">The game time until the first call.</param>
    /// <param name="interval">The seconds between later calls; null for a single call.</param>
    public static void Schedule(Component target, string name, float seconds, float? interval)
    {
        if (target.IsDestroyed) return;
        Callable? callable = FindCallable(target.GetType(), name);
        if (callable is not null)
            _calls.Add(new PendingCall(target, callable, interval) { Due = Time.ExactNow + seconds });
        else
            Log.Error($"{target.Transform.Path}: {target.GetType().Name} has no method '{name}' without arguments.", target);
        Stillness.NoteActivity();
    }

    /// <summary>Cancels the planned calls of a component's method, or of all its methods if the name is null.</summary>
    public static void Cancel(Component target, string? name)
    {
        foreach (ref PendingCall call in CollectionsMarshal.AsSpan(_calls))
        {
            if (!call.Matches(target, name)) continue;
            call.IsOver = true;
            Stillness.NoteActivity();
        }
    }

    /// <summary>Whether a component's method, or any of its methods if the name is null, is planned to be called.</summary>
    public static bool IsPending(Component target, string? name)
    {
        foreach (PendingCall call in _calls)
        {
            if (call.Matches(target, name)) return true;
        }
        return false;
    }

    /// <summary>Makes the calls that are due. Calls that are planned meanwhile wait for the next frame.</summary>
    public static void Run()
    {
        // A call counts as due a quarter of a frame early. So rounding never delays it by a frame, and an interval as long as a frame means
        // exactly one call in each frame. Time.HasReached would not do, because it allows only for rounding.
        double now = Time.ExactNow + Time.Delta / 4;
        int count = _calls.Count;
        for (int i = 0; i < count; i++)
        {
            // The list can grow during a call, so each call is looked up anew.
            ref PendingCall call = ref CollectionsMarshal.AsSpan(_calls)[i];
            if (!call.IsPending || call.Due > now) continue;
            if (call.Interval is { } interval) call.Due = Math.Max(call.Due + interval, Time.ExactNow); // doesn't catch up on missed calls
            else call.IsOver = true;
            Guarded.Call(static pending => pending.Make(), call, call.Target);
        }
        _calls.RemoveAll(static call => !call.IsPending);
    }

    private static Callable? FindCallable(Type type, string name)
    {
        if (_callables.TryGetValue((type, name), out Callable? known)) return known;
        MethodInfo? method = Registry.FindCallable(type, name);
        Callable? callable = method is null
            ? null
            : new Callable(method, [.. method.GetParameters().Select(parameter => parameter.DefaultValue)]);
        _callables[(type, name)] = callable;
        return callable;
    }

    [WhenGameEnds]
    private static void Reset()
    {
        _calls.Clear();
        _callables.Clear();
    }

    /// <summary>A method that can be called without arguments, because all its parameters have default values.</summary>
    private sealed record Callable(MethodInfo Method, object?[] Defaults);

    private record struct PendingCall(Component Target, Callable Callable, float? Interval)
    {
        /// <summary>When the next call is due, in seconds of game time.</summary>
        public double Due { get; set; }

        /// <summary>Whether the last call was made, or the calls were cancelled.</summary>
        public bool IsOver { get; set; }

        public readonly bool IsPending => !IsOver && !Target.IsDestroyed;

        public readonly bool Matches(Component target, string? name) =>
            ReferenceEquals(Target, target) && IsPending && (name is null || name == Callable.Method.Name);

        public readonly void Make() => (Registry.Call(Callable.Method, Target, Callable.Defaults) as Task)?.Forget();
    }
}
