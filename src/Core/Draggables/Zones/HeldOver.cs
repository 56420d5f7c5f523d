namespace Framework.Core;

/// <summary>
/// Remembers the targets over which a tool is held, and on which of them it works. Where targets stand in a row, the tool reaches the next
/// one before it has left the last. It works on the one that it has reached last.
/// </summary>
internal sealed class HeldOver
{
    private readonly List<Transform> _targets = []; // in the order in which the tool came to them

    /// <summary>The target on which the tool works, or null once it has left all of them.</summary>
    public Transform? Current
    {
        get
        {
            // A tool is never told that it leaves a target which was switched off or thrown away. So such targets are forgotten here.
            _targets.RemoveAll(static target => target == null || !target.GameObject.IsActiveInHierarchy);
            return _targets.LastOrDefault();
        }
    }

    public void Enter(Transform target)
    {
        if (!_targets.Contains(target)) _targets.Add(target);
    }

    public void Exit(Transform target) => _targets.Remove(target);

    /// <summary>Forgets all targets, as the finger has let the tool go.</summary>
    /// <returns>
    /// Whether there was still a target that the tool had not left. This was switched off or thrown away under the tool, and
    /// <see cref="Current"/> was not read since.
    /// </returns>
    public bool End()
    {
        bool wasOverSomething = _targets.Count > 0;
        _targets.Clear();
        return wasOverSomething;
    }
}
