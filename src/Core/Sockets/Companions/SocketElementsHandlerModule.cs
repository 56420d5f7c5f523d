namespace Framework.Extensions;

/// <summary>
/// Says what a <see cref="SocketElementsHandler"/> does to those sockets of an item that have certain tags: it empties them, or hides what
/// is in them.
/// </summary>
[Saved]
public class SocketElementsHandlerModule
{
    public SocketTag[]? tags; // the module is for sockets with one of these
    public EffectType effectType;
    public bool disableSocket = true; // the socket takes no items meanwhile

    public enum EffectType { Discard = 0, Hide = 1 }

    public bool HasValidTags(Socket socket) => socket.HasTag(tags);

    /// <summary>Empties a socket or hides what is in it.</summary>
    public void Execute(Socket socket)
    {
        socket.TakeBuiltInItems(); // the room may be in its first frame, and the socket not know its items yet
        if (effectType == EffectType.Discard) socket.TryToRemoveAll(drop: true);
        if (effectType == EffectType.Hide) socket.DeactivateAllElements();
        if (disableSocket) DisableSocket(socket);
    }

    /// <summary>Shows what was hidden, and lets the socket take items again. Items that were dropped don't come back.</summary>
    public void Revert(Socket socket)
    {
        if (effectType == EffectType.Hide) socket.ActivateAllElements();
        if (disableSocket) EnableSocket(socket);
    }

    public void DisableSocket(Socket socket) => socket.IsEnabled = false;

    public void EnableSocket(Socket socket) => socket.IsEnabled = true;
}
