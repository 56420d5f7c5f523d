namespace Framework.Actions;

/// <summary>Lets an action that is wired to an event work on the thing that has caused the event.</summary>
internal static class ActionAiming
{
    /// <summary>Makes a thing the target of the first action among an event's listeners.</summary>
    /// <returns>Whether there is an action among them.</returns>
    public static bool TryToAimFirstActionAt(this FrameworkEvent? wired, Component thing)
    {
        foreach (FrameworkEventListener? listener in wired?.listeners ?? [])
        {
            if (listener?.targetObject.OrNone() is not ActionBase action) continue;
            action.target = thing.Transform;
            return true;
        }
        return false;
    }
}
