namespace Framework.Core;

/// <summary>Marks a thing that an outdated copy of a character held, on its way to the entrance.</summary>
[Saved]
public class CloneRespawnDummy : Behaviour;
