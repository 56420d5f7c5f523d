namespace Framework.Core;

/// <summary>Hears how a link to another app's files fares. All calls come on a thread of the link's own.</summary>
public interface IConnectionCallbacks
{
    /// <summary>The first call, with what <see cref="FileServiceConnection.Unbind"/> will ask for.</summary>
    void SetNativeObject(object connection);

    /// <summary>The files can be used, for the first time or again.</summary>
    void Connected(FileService service);

    /// <summary>That app offers no files now. Nothing follows.</summary>
    void NullBinding();

    /// <summary>The app was removed, and its files with it. Nothing follows. No app can be, while a desktop's games run.</summary>
    void Died();

    /// <summary>The files cannot be used any more, until it is connected again.</summary>
    void Disconnected();
}
