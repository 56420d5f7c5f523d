namespace Framework.Core;

/// <summary>
/// Marks a thing that was carried through a door. The next room puts the thing at its <see cref="RoomSpawnPoint"/> for the room that the
/// thing comes from, and removes this mark.
/// </summary>
[Saved]
public class GoToSpawnPoint : Behaviour
{
    public Room? spawnFromRoom; // the room that the thing comes from
}
