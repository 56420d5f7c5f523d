namespace Framework.Core;

/// <summary>Makes all file changes of one piece of work count together, or not at all.</summary>
internal static class SaveTransaction
{
    private static readonly List<Action> _whenDone = [];
    private static readonly List<Action> _whenFailed = [];

    /// <summary>Returns if the changes count and throws if they don't. Within another transaction it joins that one.</summary>
    /// <param name="whenDone">What may happen only once the changes count, such as destroying what was moved.</param>
    /// <param name="whenFailed">Takes back what the work has changed in memory.</param>
    public static void Run(Action work, Action? whenDone = null, Action? whenFailed = null)
    {
        if (whenDone is not null) _whenDone.Add(whenDone);
        if (whenFailed is not null) _whenFailed.Add(whenFailed);
        if (AppFileInterface.FileInterface is FileInterfaceSandbox)
        {
            work();
            return;
        }

        List<Action> next = _whenFailed;
        try
        {
            Commit(work);
            next = _whenDone;
        }
        finally
        {
            Action[] due = [.. next];
            _whenDone.Clear();
            _whenFailed.Clear();
            foreach (Action action in due) action();
        }
    }

    private static void Commit(Action work)
    {
        IFileInterface files = AppFileInterface.FileInterface;
        using var sandbox = new FileInterfaceSandbox(files);
        sandbox.CreateDirectories();
        AppFileInterface.FileInterface = sandbox;
        try
        {
            work();
            sandbox.Finish();
        }
        catch (Exception error) when (FileCommit.IsPending(files))
        {
            // Were the caller told of a failure, it would keep a thing that the files have already given to another room.
            Debug.LogError($"The save counts, and is put in place when the files are next used. {error.Message}");
        }
        finally
        {
            AppFileInterface.FileInterface = files;
        }
    }
}
