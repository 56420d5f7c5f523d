using Content;
using Content.Animals;

namespace Bench;

/// <summary>The game's living room, emptied, with forty pets in it, which breathe, blink, and do what they like.</summary>
public class PetsBench : PlaceBench
{
    private const int PETS = 40;

    private static readonly Species[] _species = [Species.Dog, Species.Cat, Species.Bird, Species.Rabbit, Species.Snake];

    [GlobalSetup]
    public void Gather()
    {
        StartWholeGame();
        Room room = Enter(LivingRoom.Definition);
        foreach (GameObject furnishing in room.SaveScene.GetRoots()) Object.DestroyNow(furnishing);
        Authoring.Build(() =>
        {
            var pets = new GameObject("Pets");
            Scenes.Move(pets, room.SaveScene);
            for (var i = 0; i < PETS; i++)
            {
                Transform pet = Pets.NewPet(_species[i % _species.Length]).Transform;
                pet.SetParent(pets.Transform);
                pet.PositionXY = Board.Point(100 + 90 * i, 700);
            }
            return pets;
        });
        Settle();
    }

    [Benchmark]
    public void TickAtRest() => Game.Tick();
}
