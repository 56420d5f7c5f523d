namespace Framework.Core.Sockets;

/// <summary>Why a socket does not take an item.</summary>
internal enum Refusal
{
    /// <summary>The socket, or the item's handler.</summary>
    SwitchedOff,

    /// <summary>Another socket has it, such as one that the same drop has reached first.</summary>
    HeldElsewhere,

    /// <summary>It takes no more, or the item's tag asks for a free or a full one.</summary>
    Full,

    NoSharedTag,

    /// <summary>It touches none of the socket's colliders, or not as they ask for.</summary>
    LiesWrong,

    /// <summary>Another head, mouth or hand is nearer, or something that lies in the socket would take it.</summary>
    MeantForAnother,

    /// <summary>Somebody who listens to the socket or to the item has said no.</summary>
    Vetoed,
}
