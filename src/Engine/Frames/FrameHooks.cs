namespace Engine;

[Flags]
internal enum FrameHook { None = 0, Start = 1, Update = 2, LateUpdate = 4 }

/// <summary>Calls the behaviours' hooks of each phase, in their order.</summary>
internal static class FrameHooks
{
    private static readonly Roster _starts = new(FrameHook.Start);
    private static readonly Roster _updates = new(FrameHook.Update);
    private static readonly Roster _lateUpdates = new(FrameHook.LateUpdate);

    /// <summary>A behaviour began to run, or was started. It drops out by itself once it no longer runs.</summary>
    public static void Add(Behaviour behaviour)
    {
        if (!behaviour.WasStarted)
        {
            _starts.Add(behaviour);
            Stillness.NoteActivity();
            return;
        }
        if (behaviour.Kind.HasUpdate) _updates.Add(behaviour);
        if (behaviour.Kind.HasLateUpdate) _lateUpdates.Add(behaviour);
    }

    /// <summary>Starts all that wait for it, and then those that their starts brought about.</summary>
    public static void RunStarts()
    {
        while (_starts.CallAll(static it => it.RaiseStart()) > 0) { }
    }

    public static void RunUpdates() => _updates.CallAll(static it => it.RaiseUpdate());

    public static void RunLateUpdates() => _lateUpdates.CallAll(static it => it.RaiseLateUpdate());

    /// <summary>Tells every running behaviour something that seldom happens.</summary>
    public static void ForEachRunning(Action<Behaviour> hook)
    {
        List<Behaviour> all = Scenes.FindComponents<Behaviour>();
        all.Sort(ComponentKind.Compare);
        foreach (Behaviour behaviour in all)
        {
            if (behaviour.IsRunning) Guarded.Call(hook, behaviour);
        }
    }

    [WhenGameEnds]
    private static void Reset()
    {
        _starts.Clear();
        _updates.Clear();
        _lateUpdates.Clear();
    }

    private sealed class Roster(FrameHook hook)
    {
        private readonly List<Behaviour> _members = [];
        private int? _sortedAt;

        public void Add(Behaviour behaviour)
        {
            if ((behaviour.ListedFor & hook) != 0) return;
            behaviour.ListedFor |= hook;
            _members.Add(behaviour);
            _sortedAt = null;
        }

        /// <summary>Calls those listed now, and returns how many; whoever joins meanwhile waits for the next round.</summary>
        public int CallAll(Action<Behaviour> call)
        {
            DropIdle();
            if (_sortedAt != Hierarchy.Version) _members.Sort(static (a, b) => ComponentKind.Compare(a, b));
            _sortedAt = Hierarchy.Version;
            int count = _members.Count;
            for (int i = 0; i < count; i++)
            {
                if (IsDue(_members[i])) Guarded.Call(call, _members[i]);
            }
            return count;
        }

        public void Clear() => _members.Clear();

        private bool IsDue(Behaviour member) => member.IsRunning && (hook != FrameHook.Start || !member.WasStarted);

        private void DropIdle()
        {
            int kept = 0;
            for (int i = 0; i < _members.Count; i++)
            {
                if (IsDue(_members[i])) _members[kept++] = _members[i];
                else _members[i].ListedFor &= ~hook;
            }
            _members.RemoveRange(kept, _members.Count - kept);
        }
    }
}
