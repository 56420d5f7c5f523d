namespace Framework.Core.Sockets;

/// <summary>Why a socket does not take an item. Developers read it in the log.</summary>
internal enum Refusal
{
    /// <summary>The socket or the item's handler is switched off.</summary>
    SwitchedOff,

    /// <summary>The item is in a socket already. It may have come there a moment ago, if several sockets lie under the finger.</summary>
    HeldElsewhere,

    /// <summary>The socket is full, or the item goes only into full sockets and this one isn't.</summary>
    Full,

    /// <summary>The item has none of the socket's tags.</summary>
    NoSharedTag,

    /// <summary>The item touches none of the socket's colliders, or doesn't lie in them as the socket demands.</summary>
    LiesWrong,

    /// <summary>Another socket is nearer or lies in this one, and would take the item.</summary>
    MeantForAnother,

    /// <summary>A listener of the socket or of the item has said no.</summary>
    Vetoed,
}
