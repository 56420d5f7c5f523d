namespace Framework.Core;

/// <summary>Marks a thing that is carried through a door to another room.</summary>
[Saved]
public class GoToSpawnPoint : Behaviour
{
    public Room? spawnFromRoom; // the room that the thing comes from
}
