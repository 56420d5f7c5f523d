namespace Framework.Core;

/// <summary>
/// An <see cref="IFileClient"/> as an asset, so that content can say where the files come from. That interface explains the members.
/// </summary>
[ClosedToData]
public abstract class ScriptableFileClient : DataAsset, IFileClient
{
    public event Action<InitializationState>? InitStateChanged;

    public InitializationState InitState { get; protected set; }

    public abstract Task InitializeAsync(bool force, CancellationToken cancellation);

    public abstract Task<string?> GetFileAsync(GetFileParameters parameters, CancellationToken cancellation);

    public abstract Task<bool> ProcessFile(string key, PreprocessDelegate step, CancellationToken cancellation);

    public abstract Task<FileState> GetFileState(string key, CancellationToken cancellation);

    public abstract Task DeleteCache();

    public virtual Task DropFile(string key, string path) => Task.CompletedTask; // for clients without local copies

    /// <summary>Raises <see cref="InitStateChanged"/>. A subclass first sets <see cref="InitState"/>.</summary>
    protected void SendInitStateChanged(InitializationState state) => InitStateChanged?.Invoke(state);
}
