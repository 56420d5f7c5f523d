namespace Engine;

/// <summary>Starts routines, and resumes each one when its wait is over.</summary>
internal static class Routines
{
    // In the order in which they began to wait. A routine that is resumed leaves a null in its place, and is added again at the end. So
    // indexes stay valid while the list is gone through.
    private static readonly List<Routine?> _waiting = [];

    // Routines that run their first steps right now. One can start another, which then comes after it.
    private static readonly List<Routine> _starting = [];

    /// <summary>
    /// Starts a routine, and runs it up to its first wait. Returns null, and logs a warning, if the host's object is inactive or destroyed.
    /// </summary>
    public static Routine? Start(Component host, IEnumerator steps)
    {
        if (host.IsDying || !host.GameObject.IsLive)
        {
            Log.Warning($"{host.Transform.Path}: no routine can start on an object that is inactive or gone.", host);
            return null;
        }

        var routine = new Routine(host, steps);
        _starting.Add(routine);
        routine.Resume();
        _starting.RemoveAt(_starting.Count - 1);
        if (routine.IsRunning) _waiting.Add(routine);
        return routine;
    }

    /// <summary>Ends all routines that this component has started.</summary>
    public static void StopAll(Component host)
    {
        if (host.RoutineCount == 0) return;
        foreach (Routine routine in _starting) EndIfHostedBy(host, routine);
        foreach (Routine? routine in _waiting) EndIfHostedBy(host, routine);
    }

    /// <summary>Resumes all routines whose wait is over, except those that wait for the end of the frame.</summary>
    public static void ResumeDue()
    {
        ResumeEach(static routine => !routine.WaitsForEndOfFrame);
        // A routine that waits for another one goes on in the frame in which that one ends, even if it comes first in the list. This is
        // repeated because its own end can resume a third one.
        bool hasResumedAny;
        do hasResumedAny = ResumeEach(static routine => routine.WaitsForRoutine);
        while (hasResumedAny);
    }

    /// <summary>Resumes the routines that wait for the end of the frame.</summary>
    public static void ResumeAtEndOfFrame() => ResumeEach(static routine => routine.WaitsForEndOfFrame);

    private static void EndIfHostedBy(Component host, Routine? routine)
    {
        if (ReferenceEquals(routine?.Host, host)) routine.End();
    }

    /// <summary>Resumes those of the chosen routines whose wait is over, and removes routines that have ended from the list.</summary>
    /// <returns>Whether any was resumed.</returns>
    private static bool ResumeEach(Predicate<Routine> isChosen)
    {
        bool hasResumedAny = false;
        int count = _waiting.Count; // routines that are added meanwhile have begun a new wait
        for (int i = 0; i < count; i++)
        {
            Routine? routine = _waiting[i];
            if (routine is not { IsRunning: true } || !isChosen(routine)) continue;
            if (!routine.TryResume()) continue;
            hasResumedAny = true;
            _waiting[i] = null;
            if (routine.IsRunning) _waiting.Add(routine);
        }
        _waiting.RemoveAll(static routine => routine is not { IsRunning: true });
        return hasResumedAny;
    }

    [WhenGameEnds]
    private static void Reset() => _waiting.Clear();
}
