namespace Engine;

/// <summary>Keeps the routines that wait, in the order in which they began to, and resumes them.</summary>
internal static class Routines
{
    // A routine that is resumed leaves a gap here and joins the end again, so that indexes hold during a pass.
    private static readonly List<Routine?> _waiting = [];

    // Those in the middle of a step, innermost last.
    private static readonly List<Routine> _stepping = [];

    public static Routine? Start(Component host, IEnumerator steps)
    {
        if (host.IsDying || !host.GameObject.IsLive)
        {
            Log.Warning($"{host.Transform.Path}: no routine can start on an object that is inactive or gone.", host);
            return null;
        }

        var routine = new Routine(host, steps);
        _stepping.Add(routine);
        routine.Resume();
        _stepping.RemoveAt(_stepping.Count - 1);
        if (routine.IsRunning) _waiting.Add(routine);
        return routine;
    }

    public static void StopAll(Component host)
    {
        if (host.RoutineCount == 0) return;
        foreach (Routine routine in _stepping) StopIfOn(host, routine);
        foreach (Routine? routine in _waiting) StopIfOn(host, routine);
    }

    public static void ResumeDue()
    {
        Pass(static routine => !routine.WaitsForEndOfFrame);
        // Who waits for another routine goes on in the frame in which that one ends, even if it stands before it.
        while (Pass(static routine => routine.WaitsForRoutine)) { }
    }

    public static void ResumeAtEndOfFrame() => Pass(static routine => routine.WaitsForEndOfFrame);

    private static void StopIfOn(Component host, Routine? routine)
    {
        if (ReferenceEquals(routine?.Host, host)) routine.End();
    }

    private static bool Pass(Predicate<Routine> takesPart)
    {
        bool resumedAny = false;
        for (int i = 0, count = _waiting.Count; i < count; i++)
        {
            if (_waiting[i] is not { IsRunning: true } routine || !takesPart(routine) || !routine.TryResume()) continue;
            resumedAny = true;
            _waiting[i] = null;
            if (routine.IsRunning) _waiting.Add(routine);
        }
        _waiting.RemoveAll(static routine => routine is not { IsRunning: true });
        return resumedAny;
    }

    [WhenGameEnds]
    private static void Reset() => _waiting.Clear();
}
