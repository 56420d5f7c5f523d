using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Tells behaviours when a renderer on their object comes into a camera's view, and when it has left all views.</summary>
internal static class Visibility
{
    private static readonly List<Renderer> _switchedOff = []; // since the last frame

    /// <summary>
    /// Remembers a renderer that is switched off, to tell its behaviours at the end of the frame. By then it is known whether the
    /// renderer is being destroyed, in which case they are not told.
    /// </summary>
    public static void AddSwitchedOff(Renderer renderer)
    {
        if (renderer.IsVisible) _switchedOff.Add(renderer);
    }

    /// <summary>Tells what has changed. Called after all cameras have drawn the frame and marked what they saw.</summary>
    public static void NotifyBehaviours()
    {
        using var changed = new PooledList<Renderer>();
        foreach (Renderer renderer in _switchedOff) Update(renderer, changed.List);
        _switchedOff.Clear();
        foreach (DrawEntry entry in DrawOrder.All)
        {
            if (entry.Renderer is not { } renderer) continue;
            Update(renderer, changed.List);
            renderer.WasSeen = false; // until a camera sees it in the next frame
        }

        foreach (Renderer renderer in changed.List) Notify(renderer);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Update(Renderer renderer, List<Renderer> changed)
    {
        if (renderer.IsVisible == renderer.WasSeen) return;
        renderer.IsVisible = renderer.WasSeen;
        changed.Add(renderer);
    }

    private static void Notify(Renderer renderer)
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
