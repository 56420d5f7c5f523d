namespace Framework.Extensions;

/// <summary>
/// Says what a <see cref="SocketElementsHandler"/> does to those sockets of an item that have certain tags: it empties them, or hides what
/// is in them.
/// </summary>
[Saved]
public class SocketElementsHandlerModule
{
    public SocketTag[]? tags; // the sockets that have one of these are affected; without tags, none is
    public EffectType effectType;
    public bool disableSocket = true; // an affected socket takes no items

    public enum EffectType { Discard = 0, Hide = 1 }

    /// <summary>Returns whether a socket is one of those that are affected.</summary>
    public bool HasValidTags(Socket socket) => socket.HasTag(tags);

    /// <summary>Empties a socket or hides what is in it.</summary>
    public void Execute(Socket socket)
    {
        socket.TakeBuiltInItems(); // in the first frame of a room, a socket may not know yet which items it was built with
        if (effectType == EffectType.Discard) socket.TryToRemoveAll(drop: true);
        else socket.DeactivateAllElements();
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
