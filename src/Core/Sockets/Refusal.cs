namespace Framework.Core.Sockets;

/// <summary>Why a socket does not take an item.</summary>
internal enum Refusal
{
    /// <summary>The socket or the item's handler is switched off.</summary>
    SwitchedOff,

    /// <summary>Another socket has the item, such as one that was offered it earlier in the same drop.</summary>
    HeldElsewhere,

    /// <summary>The socket is full, or the item goes only into full sockets and this one isn't.</summary>
    Full,

    NoSharedTag,

    /// <summary>The item touches none of the socket's colliders, or doesn't lie in them as the socket demands.</summary>
    LiesWrong,

    /// <summary>Another socket is nearer or lies in this one, and would take the item.</summary>
    MeantForAnother,

    /// <summary>A listener of the socket or of the item has said no.</summary>
    Vetoed,
}
