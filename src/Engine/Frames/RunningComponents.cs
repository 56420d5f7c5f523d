namespace Engine;

/// <summary>
/// The components that a part of the engine updates in every frame, in the order in which they were added. The list can change while it is
/// being gone through.
/// </summary>
internal sealed class RunningComponents<T> where T : Component
{
    private readonly List<T> _members = [];

    public void Add(T member) => _members.Add(member);

    public void Remove(T member) => _members.Remove(member);

    /// <summary>
    /// Calls the step for every component that is in the list now, except those that have stopped running by the time of their turn. An
    /// exception is logged, and doesn't keep the others from their step.
    /// </summary>
    public void ForEach(Action<T> step)
    {
        using var members = new PooledList<T>();
        members.List.AddRange(_members);
        foreach (T member in members.List)
        {
            if (member.IsRunning) Guarded.Call(step, member);
        }
    }
}
