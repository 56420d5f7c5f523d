namespace Framework.Core.Sockets;

/// <summary>
/// Marks a component that takes away whatever comes into the socket beside it, as a bin, a fire or a chute does. An item only goes there if
/// a finger puts it right there: it neither falls in from above, nor does a shut door open to let it in.
/// </summary>
internal interface ITakesAway;
