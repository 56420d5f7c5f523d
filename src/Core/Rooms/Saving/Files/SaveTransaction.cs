namespace Framework.Core;

/// <summary>
/// Makes several changes to files, either all of them or, if one fails, none. The work that makes them sees its own changes at once,
/// through <see cref="SaveFiles.Current"/>. On the disk, all files change at the end.
/// </summary>
internal static class SaveTransaction
{
    // What to do at the end of the running transaction, also for the transactions within it.
    private static readonly List<Action> _whenDone = [];
    private static readonly List<Action> _whenFailed = [];

    /// <summary>
    /// Does some work, and then carries out all changes that it made to files. If anything fails, this throws, and no file has changed.
    /// Within another transaction, the work becomes a part of that one: its files change, and its actions are called, at the end of that
    /// one.
    /// </summary>
    /// <remarks>
    /// An error within an inner transaction has to reach the outer one. If it were caught on the way, the outer one would carry out the
    /// changes that the inner one had made until then.
    /// </remarks>
    /// <param name="whenDone">Is called once all files have changed, to do what cannot be taken back, such as destroying objects.</param>
    /// <param name="whenFailed">Is called if anything fails, to take back what the work has changed in memory.</param>
    public static void Run(Action work, Action? whenDone = null, Action? whenFailed = null)
    {
        if (whenDone is not null) _whenDone.Add(whenDone);
        if (whenFailed is not null) _whenFailed.Add(whenFailed);
        bool isWithinAnother = AppFileInterface.FileInterface is FileInterfaceSandbox;
        if (isWithinAnother)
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

    // While the work runs, a sandbox stands in for the files, so that SaveFiles.Current shows the changes. Finish then carries them out.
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
            // The changes are noted on the disk already, and will still be carried out, so this counts as done. If this threw, a thing
            // that is sent to another room would also stay in the room that it comes from.
            Debug.LogError($"The save counts, and is put in place when the files are next used. {error.Message}");
        }
        finally
        {
            AppFileInterface.FileInterface = files;
        }
    }
}
