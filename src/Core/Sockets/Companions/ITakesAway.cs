namespace Framework.Core.Sockets;

/// <summary>Whatever its socket takes is gone from there, as in a bin, a fire or a chute: only who brings a thing there means that.</summary>
internal interface ITakesAway;
