using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Tells the behaviours beside a renderer when it comes into a camera's view, and when it has left them all.</summary>
internal static class Visibility
{
    private static readonly List<Renderer> _switchedOff = [];

    /// <summary>One that is switched off is told with the rest, so that one that is being destroyed never is.</summary>
    public static void AddSwitchedOff(Renderer renderer)
    {
        if (renderer.IsVisible) _switchedOff.Add(renderer);
    }

    public static void NotifyBehaviours()
    {
        using var changed = new PooledList<Renderer>();
        foreach (Renderer renderer in _switchedOff) Compare(renderer, changed.List);
        _switchedOff.Clear();
        foreach (DrawEntry entry in DrawOrder.All)
        {
            if (entry.Renderer is not { } renderer) continue;
            Compare(renderer, changed.List);
            renderer.WasSeen = false;
        }

        foreach (Renderer renderer in changed.List) Tell(renderer);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Compare(Renderer renderer, List<Renderer> changed)
    {
        if (renderer.IsVisible == renderer.WasSeen) return;
        renderer.IsVisible = renderer.WasSeen;
        changed.Add(renderer);
    }

    private static void Tell(Renderer renderer)
    {
        using var beside = new PooledList<Behaviour>();
        foreach (Behaviour behaviour in renderer.GetComponents(beside.List))
        {
            if (renderer == null || behaviour == null || renderer.GameObject.IsBeingRemoved) continue;
            if (renderer.IsVisible) Guarded.Call(static self => self.RaiseVisible(), behaviour);
            else Guarded.Call(static self => self.RaiseInvisible(), behaviour);
        }
    }

    [WhenGameEnds]
    private static void Reset() => _switchedOff.Clear();
}
