namespace Engine;

/// <summary>The hooks of a <see cref="Behaviour"/> that belong to a phase of the frame.</summary>
[Flags]
internal enum FrameHook { None = 0, Start = 1, Update = 2, LateUpdate = 4 }

/// <summary>
/// Calls <c>Start</c>, <c>Update</c> and <c>LateUpdate</c> of the running behaviours. Their order depends on their class and on their place
/// in the hierarchy (<see cref="ComponentKind.Compare"/>).
/// </summary>
internal static class FrameHooks
{
    private static readonly CallList _starts = new(FrameHook.Start);
    private static readonly CallList _updates = new(FrameHook.Update);
    private static readonly CallList _lateUpdates = new(FrameHook.LateUpdate);

    /// <summary>
    /// Adds a behaviour that was enabled or started to the lists of those hooks that it needs now. It is removed again by itself when it
    /// has stopped running.
    /// </summary>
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

    /// <summary>Starts all behaviours that wait for it, and then those that were created by that, until none is left.</summary>
    public static void RunStarts()
    {
        int calls;
        do calls = _starts.CallAll(static behaviour => behaviour.RaiseStart());
        while (calls > 0);
    }

    public static void RunUpdates() => _updates.CallAll(static behaviour => behaviour.RaiseUpdate());

    public static void RunLateUpdates() => _lateUpdates.CallAll(static behaviour => behaviour.RaiseLateUpdate());

    /// <summary>
    /// Calls something for every running behaviour. It has to look through all scenes, so it is only for rare events, such as a pause.
    /// </summary>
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

    /// <summary>The behaviours that have one of the hooks. The list is sorted only when it or the hierarchy has changed.</summary>
    private sealed class CallList(FrameHook hook)
    {
        private readonly List<Behaviour> _members = [];
        private int? _sortedVersion; // the version of the hierarchy for which the list is sorted; null if it isn't

        public void Add(Behaviour behaviour)
        {
            if ((behaviour.ListedFor & hook) != 0) return;
            behaviour.ListedFor |= hook;
            _members.Add(behaviour);
            _sortedVersion = null;
        }

        /// <summary>Calls the hook of all members. Those that are added meanwhile have to wait for the next time.</summary>
        /// <returns>How many members there were.</returns>
        public int CallAll(Action<Behaviour> call)
        {
            RemoveStopped();
            if (_sortedVersion != Hierarchy.Version) _members.Sort(static (a, b) => ComponentKind.Compare(a, b));
            _sortedVersion = Hierarchy.Version;
            int count = _members.Count;
            for (int i = 0; i < count; i++)
            {
                if (NeedsCall(_members[i])) Guarded.Call(call, _members[i]);
            }
            return count;
        }

        public void Clear() => _members.Clear();

        private bool NeedsCall(Behaviour member) => member.IsRunning && (hook != FrameHook.Start || !member.WasStarted);

        /// <summary>Removes members that no longer need calls, and keeps the order of the others.</summary>
        private void RemoveStopped()
        {
            int keptCount = 0;
            for (int i = 0; i < _members.Count; i++)
            {
                Behaviour member = _members[i];
                if (NeedsCall(member))
                {
                    _members[keptCount] = member;
                    keptCount++;
                }
                else
                {
                    member.ListedFor &= ~hook;
                }
            }
            _members.RemoveRange(keptCount, _members.Count - keptCount);
        }
    }
}
