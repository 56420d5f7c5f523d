namespace Framework.Core.Sockets;

/// <summary>How a socket is to take one item.</summary>
public class ReceivingSetting
{
    public bool ignoreMaxLimit; // a full socket keeps its oldest item instead of making room
    public bool sendElementEvent = true; // the items already there are told
    public bool addToElementList = true;
    public bool setAsCurrentSocket = true; // for callers: the socket always becomes the item's
    public bool disableTweens;
    public bool removeFromOtherSockets = true; // for callers: an item that is in a socket is refused anyway
    public float overrideTweenDuration; // seconds; counts when above 0

    public static ReceivingSetting FullSilent =>
        new() { ignoreMaxLimit = true, sendElementEvent = false, addToElementList = false, setAsCurrentSocket = false };

    public static ReceivingSetting IgnoreMaxLimit => new() { ignoreMaxLimit = true };

    public static ReceivingSetting DisableTweens => new() { disableTweens = true };

    /// <summary>The item arrives in the next tween phase instead of inside the call.</summary>
    public static ReceivingSetting SkipFrame => new() { overrideTweenDuration = 0.01f };
}
