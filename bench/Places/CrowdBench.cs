using Content;

namespace Bench;

/// <summary>The game's living room, emptied, with twenty dressed people in it: a tick without drawing, and a save.</summary>
public class CrowdBench : PlaceBench
{
    private const int PEOPLE = 20;

    private Room _room = null!;

    [GlobalSetup]
    public void Gather()
    {
        StartWholeGame();
        _room = Enter(LivingRoom.Definition);
        foreach (GameObject furnishing in _room.SaveScene.GetRoots()) Object.DestroyNow(furnishing);
        Authoring.Build(() =>
        {
            var crowd = new GameObject("Crowd");
            Scenes.Move(crowd, _room.SaveScene);
            foreach ((int index, CastMember who) in Cast.All.Take(PEOPLE).Index())
            {
                Transform person = new Person(who).Toy.Transform;
                person.SetParent(crowd.Transform);
                person.PositionXY = Board.Point(100 + 180 * index, 600);
            }
            return crowd;
        });
        Settle();
    }

    [Benchmark]
    public void TickAtRest() => Game.Tick();

    /// <summary>The room's file and one for each person, flushed to the disk.</summary>
    [Benchmark]
    public void Save() => _room.SaveChanges();
}
