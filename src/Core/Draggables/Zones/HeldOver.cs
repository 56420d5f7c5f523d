namespace Framework.Core;

/// <summary>
/// Remembers the targets over which a tool is held. Along a row, the tool comes to the next target before it has left the last, and works
/// on the one to which it came last.
/// </summary>
internal sealed class HeldOver
{
    private readonly List<Transform> _targets = []; // in the order in which the tool came to them

    /// <summary>The target on which the tool works, or none once it has left all of them.</summary>
    public Transform? Current
    {
        get
        {
            // A tool is never told that it leaves a target which was switched off or thrown away.
            _targets.RemoveAll(static target => target == null || !target.GameObject.IsActiveInHierarchy);
            return _targets.LastOrDefault();
        }
    }

    public void Come(Transform target)
    {
        if (!_targets.Contains(target)) _targets.Add(target);
    }

    public void Leave(Transform target) => _targets.Remove(target);

    /// <summary>Forgets all targets, as the finger has let the tool go.</summary>
    /// <returns>Whether the tool had not left all of them: the rest was switched off or thrown away under it.</returns>
    public bool End()
    {
        bool wasOverSomething = _targets.Count > 0;
        _targets.Clear();
        return wasOverSomething;
    }
}
