namespace Framework.Core;

/// <summary>
/// Marks a thing that an outdated copy of a character held when the copy was destroyed. The thing is sent to the entrance, where
/// <see cref="RoomClonesHandler"/> receives it.
/// </summary>
[Saved]
public class CloneRespawnDummy : Behaviour;
