namespace Framework.Core;

/// <summary>Marks a thing on its way through a door.</summary>
[Saved]
public class GoToSpawnPoint : Behaviour
{
    public Room? spawnFromRoom;
}
