namespace Framework.Extensions;

/// <summary>What happens to the sockets of one kind that an item carries: they are emptied, or their contents hidden.</summary>
[Saved]
public class SocketElementsHandlerModule
{
    public SocketTag[]? tags;
    public EffectType effectType;
    public bool disableSocket = true;

    public enum EffectType { Discard = 0, Hide = 1 }

    public bool HasValidTags(Socket socket) => socket.HasTag(tags);

    public void Execute(Socket socket)
    {
        socket.ListWhatItWasBuiltWith();
        if (effectType == EffectType.Discard) socket.TryToRemoveAll(drop: true);
        if (effectType == EffectType.Hide) socket.DeactivateAllElements();
        if (disableSocket) DisableSocket(socket);
    }

    /// <summary>What was discarded does not come back.</summary>
    public void Revert(Socket socket)
    {
        if (effectType == EffectType.Hide) socket.ActivateAllElements();
        if (disableSocket) EnableSocket(socket);
    }

    public void DisableSocket(Socket socket) => socket.IsEnabled = false;

    public void EnableSocket(Socket socket) => socket.IsEnabled = true;
}
