namespace Framework.Core;

/// <summary>Makes several changes to files, either all of them or, if one fails, none.</summary>
internal static class SaveTransaction
{
    private static readonly List<Action> _whenDone = [];
    private static readonly List<Action> _whenFailed = [];

    /// <summary>
    /// Does some work, and then carries out all changes that it made to files. If anything fails, this throws, and no file has changed.
    /// Within another transaction, the work becomes a part of that one.
    /// </summary>
    /// <param name="whenDone">Is called once all files have changed, to do what cannot be taken back, such as destroying objects.</param>
    /// <param name="whenFailed">Is called if anything fails, to take back what the work has changed in memory.</param>
    public static void Run(Action work, Action? whenDone = null, Action? whenFailed = null)
    {
        if (whenDone is not null) _whenDone.Add(whenDone);
        if (whenFailed is not null) _whenFailed.Add(whenFailed);
        if (AppFileInterface.FileInterface is FileInterfaceSandbox)
        {
            work();
            return;
        }

        bool isDone = false;
        try
        {
            Commit(work);
            isDone = true;
        }
        finally
        {
            Action[] actions = [.. isDone ? _whenDone : _whenFailed];
            _whenDone.Clear();
            _whenFailed.Clear();
            foreach (Action action in actions) action();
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
            // The changes will still be carried out, so the caller must not hear of a failure: it would keep a thing here that is also in
            // another room's file.
            Debug.LogError($"The save counts, and is put in place when the files are next used. {error.Message}");
        }
        finally
        {
            AppFileInterface.FileInterface = files;
        }
    }
}
