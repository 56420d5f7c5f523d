namespace Framework.Extensions;

/// <summary>Does nothing. Saved worlds of earlier releases contain this component, and would not load without it.</summary>
[Saved]
public class LingeringFinger : Behaviour;
