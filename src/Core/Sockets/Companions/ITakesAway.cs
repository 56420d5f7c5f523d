namespace Framework.Core.Sockets;

/// <summary>
/// Marks a component that takes away whatever comes into the socket on the same object, as a bin, a fire or a chute does. An item only goes
/// into such a socket if a finger lets it go right over the socket. It doesn't fall in from above, and no shut door opens for it.
/// </summary>
internal interface ITakesAway;
