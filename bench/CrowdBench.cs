using BenchmarkDotNet.Attributes;
using Content;
using Framework.Core;

namespace Bench;

/// <summary>The game's living room, emptied, with twenty dressed people in it: a tick without drawing, and a save.</summary>
[MemoryDiagnoser]
public class CrowdBench
{
    private const int PEOPLE = 20, TICKS_TO_SETTLE = 600;

    private DirectoryInfo _saves = null!;
    private Game _game = null!;
    private Room _room = null!;

    [GlobalSetup]
    public void Gather()
    {
        _saves = Directory.CreateTempSubdirectory();
        var folders = new AppFolders(_saves.FullName);
        folders.Create(new LocalFileSystem());
        _game = new Game(GameContent.GoingOnTo(LivingRoom.Definition) with
        {
            Seed = 1,
            Clock = new SimulatedClock(),
            Platform = new LocalPlatform(folders),
        });
        Settle();
        _room = LivingRoom.Definition;
        if (!_room.IsLoaded) throw new InvalidOperationException("The game did not get to the living room.");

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

    [GlobalCleanup]
    public void Quit()
    {
        _game.Dispose();
        _saves.Delete(recursive: true);
    }

    [Benchmark]
    public void TickAtRest() => _game.Tick();

    /// <summary>The room's file and one for each person, flushed to the disk.</summary>
    [Benchmark]
    public void Save() => _room.SaveChanges();

    private void Settle()
    {
        for (var i = 0; i < TICKS_TO_SETTLE; i++) _game.Tick();
    }
}
