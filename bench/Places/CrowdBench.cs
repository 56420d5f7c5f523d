using Content;

namespace Bench;

/// <summary>Measures a tick and a save of the living room with nothing in it but twenty dressed people.</summary>
public class CrowdBench : PlaceBench
{
    private const int PEOPLE = 20;
    private const float FIRST_X = 100; // pixels, as the next two
    private const float SPACING = 180;
    private const float Y = 600;

    private Room _room = null!;

    [GlobalSetup]
    public void AddPeople()
    {
        StartWholeGame();
        _room = EnterEmptied(LivingRoom.Definition);
        Authoring.Build(() =>
        {
            Transform crowd = NewGroup("Crowd", _room);
            foreach ((int index, CastMember who) in Cast.All.Take(PEOPLE).Index())
            {
                Transform person = new Person(who).Toy.Transform;
                person.SetParent(crowd);
                person.PositionXY = Board.Point(FIRST_X + SPACING * index, Y);
            }
            return crowd.GameObject;
        });
        Settle();
    }

    [Benchmark]
    public void TickAtRest() => Game.Tick();

    /// <summary>Writes the room's file and one for each person, and waits until they are on the disk.</summary>
    [Benchmark]
    public void Save() => _room.SaveChanges();
}
