namespace Framework.Core;

/// <summary>
/// Fetches files that are published on a web host, and keeps local copies of them. In this way, the game learns of things that are newer
/// than itself. A file is known by its key, which is its path on the host.
/// </summary>
/// <remarks>
/// All methods may be called on the main thread. A method that awaits them there goes on there afterwards. If the token is cancelled, they
/// throw an <see cref="OperationCanceledException"/>.
/// </remarks>
public interface IFileClient
{
    /// <summary><see cref="InitState"/> has changed. This may be raised on any thread.</summary>
    event Action<InitializationState>? InitStateChanged;

    /// <summary>Whether the client knows which files the host publishes.</summary>
    InitializationState InitState { get; }

    /// <summary>Asks the host which files it publishes. Other methods do this by themselves when they need it.</summary>
    /// <param name="force">Whether to ask again if the host has answered before.</param>
    /// <exception cref="InternetNotReachableException"/>
    Task InitializeAsync(bool force, CancellationToken cancellation);

    /// <summary>Returns the path of a local copy. If there is none, or only an outdated one, the file is downloaded first.</summary>
    /// <returns>
    /// Null if there is no copy, and the file can't be downloaded: the host doesn't answer, or has no such file. The path stays valid until
    /// a new version of the file is downloaded.
    /// </returns>
    /// <exception cref="InternetNotReachableException">The file must be downloaded, but the device is offline.</exception>
    Task<string?> GetFileAsync(GetFileParameters parameters, CancellationToken cancellation);

    /// <summary>Changes the local copy of a file.</summary>
    /// <param name="step">What to do with the copy, such as unpacking it.</param>
    /// <returns>False if there is no copy.</returns>
    Task<bool> ProcessFile(string key, PreprocessDelegate step, CancellationToken cancellation);

    /// <summary>Finds out whether there is a local copy of a file, and whether it is up to date.</summary>
    Task<FileState> GetFileState(string key, CancellationToken cancellation);

    /// <summary>
    /// Deletes a local copy that turned out to be damaged, so that the file is downloaded again when it is next needed. The copy stays if
    /// it is certain that the host itself publishes the damaged file, because another download would be damaged too.
    /// </summary>
    /// <remarks>A client without local copies needn't implement this.</remarks>
    /// <param name="path">The path of the damaged copy. If there is a newer copy by now, that one stays.</param>
    Task DropFile(string key, string path) => Task.CompletedTask;

    /// <summary>Deletes all local copies.</summary>
    Task DeleteCache();
}
