namespace Framework.Actions;

/// <summary>Points a wired action at the thing that has set it off.</summary>
internal static class ActionAiming
{
    /// <summary>Gives the first action among the event's listeners a new target, and says whether there is one.</summary>
    public static bool AimFirstActionAt(this FrameworkEvent? wired, Component thing)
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
