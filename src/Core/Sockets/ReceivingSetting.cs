namespace Framework.Core.Sockets;

/// <summary>Tells a socket how to take one item.</summary>
public class ReceivingSetting
{
    public bool ignoreMaxLimit; // a full socket keeps its oldest item as well, instead of dropping it
    public bool sendElementEvent = true; // the items that are in the socket already are told of the new one
    public bool addToElementList = true; // the item counts as being in the socket
    public bool disableTweens; // the item is in its place at once, and doesn't glide there
    public float overrideTweenDuration; // seconds for which the item glides to its place; if 0, the socket decides

    // These have no effect: a socket always becomes the item's current one, and always refuses an item that is in another socket.
    public bool setAsCurrentSocket = true;
    public bool removeFromOtherSockets = true;

    public static ReceivingSetting FullSilent =>
        new() { ignoreMaxLimit = true, sendElementEvent = false, addToElementList = false, setAsCurrentSocket = false };

    public static ReceivingSetting IgnoreMaxLimit => new() { ignoreMaxLimit = true };

    public static ReceivingSetting DisableTweens => new() { disableTweens = true };

    /// <summary>The item reaches its place a moment after the call, instead of during it.</summary>
    public static ReceivingSetting SkipFrame => new() { overrideTweenDuration = 0.01f };
}
