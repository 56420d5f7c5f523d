namespace Engine;

/// <summary>The components that a system steps, in the order in which they joined. They may come and go while it does.</summary>
internal sealed class RunningComponents<T> where T : Component
{
    private readonly List<T> _members = [];

    public void Add(T member) => _members.Add(member);

    public void Remove(T member) => _members.Remove(member);

    /// <summary>Calls those that are listed now and still run when their turn comes; a failing one stops no other.</summary>
    public void ForEach(Action<T> step)
    {
        using var members = new PooledList<T>();
        members.List.AddRange(_members);
        foreach (T member in members.List)
            if (member.IsRunning) Guarded.Call(step, member);
    }
}
