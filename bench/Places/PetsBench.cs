using Content;
using Content.Animals;

namespace Bench;

/// <summary>Measures a tick of the living room with nothing in it but forty pets, which breathe, blink and walk about.</summary>
public class PetsBench : PlaceBench
{
    private const int PETS = 40;
    private const float FIRST_X = 100; // pixels, as the next two
    private const float SPACING = 90;
    private const float Y = 700;

    private static readonly Species[] _species = [Species.Dog, Species.Cat, Species.Bird, Species.Rabbit, Species.Snake];

    [GlobalSetup]
    public void AddPets()
    {
        StartWholeGame();
        Room room = EnterEmptied(LivingRoom.Definition);
        Authoring.Build(() =>
        {
            Transform pets = NewGroup("Pets", room);
            for (var i = 0; i < PETS; i++)
            {
                Transform pet = Pets.NewPet(_species[i % _species.Length]).Transform;
                pet.SetParent(pets);
                pet.PositionXY = Board.Point(FIRST_X + SPACING * i, Y);
            }
            return pets.GameObject;
        });
        Settle();
    }

    [Benchmark]
    public void TickAtRest() => Game.Tick();
}
