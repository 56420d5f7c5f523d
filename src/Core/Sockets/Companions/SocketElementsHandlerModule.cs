namespace Framework.Extensions;

/// <summary>Says what happens to some of an item's sockets in a <see cref="SocketElementsHandler"/>: they are emptied or hidden.</summary>
[Saved]
public class SocketElementsHandlerModule
{
    public SocketTag[]? tags;
    public EffectType effectType;
    public bool disableSocket = true; // the socket takes no items meanwhile

    public enum EffectType { Discard = 0, Hide = 1 }

    public bool HasValidTags(Socket socket) => socket.HasTag(tags);

    public void Execute(Socket socket)
    {
        socket.TakeBuiltInItems();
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
