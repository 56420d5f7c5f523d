namespace Framework.Core.Sockets;

/// <summary>Tells a socket how to take one item.</summary>
public class ReceivingSetting
{
    public bool ignoreMaxLimit; // a full socket keeps its oldest item as well, instead of dropping it
    public bool sendElementEvent = true; // the items that are in the socket already are told
    public bool addToElementList = true;
    public bool setAsCurrentSocket = true; // changes nothing: the socket always becomes the item's current one
    public bool disableTweens; // the item is in its place at once
    public bool removeFromOtherSockets = true; // changes nothing: a socket always refuses an item that is in another one
    public float overrideTweenDuration; // seconds that the item takes to reach its place; if 0, the socket decides

    public static ReceivingSetting FullSilent =>
        new() { ignoreMaxLimit = true, sendElementEvent = false, addToElementList = false, setAsCurrentSocket = false };

    public static ReceivingSetting IgnoreMaxLimit => new() { ignoreMaxLimit = true };

    public static ReceivingSetting DisableTweens => new() { disableTweens = true };

    /// <summary>The item reaches its place a moment after the call, instead of during it.</summary>
    public static ReceivingSetting SkipFrame => new() { overrideTweenDuration = 0.01f };
}
