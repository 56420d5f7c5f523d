using Content.Toys;
using static Content.Pictures.Studio;

namespace Content.Animals;

/// <summary>
/// Hamster cages. The hamster runs in its wheel, or sleeps beside it, and a tap on the cage changes that. A finger can take it along.
/// </summary>
public static class HamsterCages
{
    /// <summary>The toy into which the hamster turns when a finger takes it along.</summary>
    private static readonly Asset<GameObject> _toy = CuddlyToys.LightAnimal(HamsterRunning1, Sounds.Animal.Mouse).Template("Hamster");

    public static void AddHamsterCage(this Piece furniture, float x, float y)
    {
        Piece cage = furniture.AddGroup("Hamster cage", x, y).Layers(CageBack);
        Piece wheel = cage.Put(CageWheel, -24, -74);
        Piece hamster = cage.AddGroup("Hamster");
        Piece runner = hamster.Put(HamsterRunning1, -18, -36);
        Piece sleeper = hamster.Put(HamsterAsleep, 28, -30);
        cage.Layers(CageFront);

        Switch running = cage.AddSwitch(isOn: true).Shows(runner).Hides(sleeper).Loops(Sounds.Toy.Clockwork, volume: 0.15f);
        running.Spins(wheel, secondsPerTurn: -1.2f); // counter-clockwise
        running.Animates(runner, secondsEach: 0.1f, HamsterRunning1, HamsterRunning2);

        // The hamster eats what is let go over the cage. The cage already wobbles when food is carried there.
        Holder mouth = cage.AddMouth(-14, -70, width: 150, height: 116).WithoutPreview();
        mouth.HeldOver.Wobbles(cage);
        cage.Pressed().Wobbles().Sounds(Sounds.Animal.Mouse).Flips(running);
        cage.CanBePulledOut(_toy, seen: hamster); // a finger that pulls at the cage takes the hamster out, as a toy
        running.TurnedOn.Puffs(Puff.Hearts, 0, -120);
    }
}
