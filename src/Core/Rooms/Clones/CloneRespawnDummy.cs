namespace Framework.Core;

/// <summary>Marks a thing that an outdated copy of a character held, and that is sent to the entrance.</summary>
[Saved]
public class CloneRespawnDummy : Behaviour;
