namespace Framework.Core;

/// <summary>Files that are published on a host and may change after the game was released, by their keys.</summary>
/// <remarks>Asked on the main thread, it answers there. A cancelled token ends any of it with a cancellation.</remarks>
public interface IFileClient
{
    event Action<InitializationState>? InitStateChanged;

    InitializationState InitState { get; }

    /// <summary>Learns what the host publishes now; once, or again if forced.</summary>
    /// <exception cref="InternetNotReachableException"/>
    Task InitializeAsync(bool force, CancellationToken cancellation);

    /// <summary>
    /// The path of a local copy, downloaded if need be; none if there is none to offer. It stays valid until the same key is
    /// downloaded again.
    /// </summary>
    /// <exception cref="InternetNotReachableException">The host was needed.</exception>
    Task<string?> GetFileAsync(GetFileParameters parameters, CancellationToken cancellation);

    /// <summary>Processes the copy that is there already; false if there is none.</summary>
    Task<bool> ProcessFile(string key, PreprocessDelegate step, CancellationToken cancellation);

    Task<FileState> GetFileState(string key, CancellationToken cancellation);

    /// <summary>
    /// Lets go of a copy that turned out to be damaged, so that it is fetched again when it is next asked for. One that has just
    /// come from the host, and is what that published, stays: another would be no better.
    /// </summary>
    Task DropFile(string key, string path) => Task.CompletedTask;

    /// <summary>Removes every local copy.</summary>
    Task DeleteCache();
}
