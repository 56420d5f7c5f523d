namespace Framework.Core;

/// <summary>
/// Is told what happens to a connection to another game's files. All methods are called on a thread that belongs to the connection.
/// </summary>
public interface IConnectionCallbacks
{
    /// <summary>Is called first.</summary>
    /// <param name="connection">Ends the connection if it is passed to <see cref="FileServiceConnection.Unbind"/>.</param>
    void SetNativeObject(object connection);

    /// <summary>The files can be used: for the first time, or again after <see cref="Disconnected"/>.</summary>
    void Connected(FileService service);

    /// <summary>The other game offers no files now. No further call follows.</summary>
    void NullBinding();

    /// <summary>
    /// The other game was uninstalled, and its files with it. No further call follows. This can happen on tablets, but not on desktops.
    /// </summary>
    void Died();

    /// <summary>The files can't be used until <see cref="Connected"/> is called again.</summary>
    void Disconnected();
}
