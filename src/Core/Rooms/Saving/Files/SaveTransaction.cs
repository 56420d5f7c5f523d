namespace Framework.Core;

/// <summary>Makes all file changes of one piece of work count together, or not at all.</summary>
internal static class SaveTransaction
{
    /// <summary>Returns if the changes count and throws if they don't. Within another transaction it joins that one.</summary>
    public static void Run(Action work)
    {
        IFileInterface files = AppFileInterface.FileInterface;
        if (files is FileInterfaceSandbox)
        {
            work();
            return;
        }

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
