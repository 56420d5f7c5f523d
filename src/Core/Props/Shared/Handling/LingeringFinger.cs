namespace Framework.Extensions;

/// <summary>Kept in saves: all that answers a tap now waits for a lingering finger by itself.</summary>
[Saved]
public class LingeringFinger : Behaviour;
