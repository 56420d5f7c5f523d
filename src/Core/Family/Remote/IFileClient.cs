namespace Framework.Core;

/// <summary>
/// Fetches files that are published on a web host, and keeps local copies of them. In this way, the game learns of things that are newer
/// than itself. A file is known by its key, which is its path on the host.
/// </summary>
/// <remarks>
/// All methods may be called on the main thread, and what awaits them there goes on there. If the token is cancelled, they throw an
/// <see cref="OperationCanceledException"/>.
/// </remarks>
public interface IFileClient
{
    event Action<InitializationState>? InitStateChanged;

    InitializationState InitState { get; }

    /// <summary>Asks the host which files it publishes. Other methods do this by themselves when they need it.</summary>
    /// <param name="force">Whether to ask again if the host has answered before.</param>
    /// <exception cref="InternetNotReachableException"/>
    Task InitializeAsync(bool force, CancellationToken cancellation);

    /// <summary>Returns the path of a local copy. If there is none, or only an outdated one, the file is downloaded first.</summary>
    /// <returns>
    /// Null if the file can't be had. The path stays valid until a new version of the file is downloaded.
    /// </returns>
    /// <exception cref="InternetNotReachableException">The file must be downloaded, but the device is offline.</exception>
    Task<string?> GetFileAsync(GetFileParameters parameters, CancellationToken cancellation);

    /// <summary>Changes the local copy of a file by a step such as unpacking. Returns false if there is no copy.</summary>
    Task<bool> ProcessFile(string key, PreprocessDelegate step, CancellationToken cancellation);

    Task<FileState> GetFileState(string key, CancellationToken cancellation);

    /// <summary>
    /// Deletes a local copy that turned out to be damaged, so that the file is downloaded again when it is next needed. The copy stays if
    /// it is certain that the host itself publishes the damaged file, because another download would be damaged too.
    /// </summary>
    /// <param name="path">The path of the damaged copy. If there is a newer copy by now, that one stays.</param>
    Task DropFile(string key, string path) => Task.CompletedTask;

    /// <summary>Deletes all local copies.</summary>
    Task DeleteCache();
}
