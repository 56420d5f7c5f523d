namespace Framework.Core;

/// <summary>
/// Marks a thing whose holder was removed, because the world had a newer copy of the same character. The thing is sent to the entrance,
/// where <see cref="RoomClonesHandler"/> receives it.
/// </summary>
[Saved]
public class CloneRespawnDummy : Behaviour;
