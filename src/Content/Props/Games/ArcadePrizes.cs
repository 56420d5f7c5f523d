using Content.Toys;
using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>The plush toys that can be won in the arcade. A tap makes each one sound like its animal.</summary>
public static class ArcadePrizes
{
    public static readonly ToyKind Dinosaur = CuddlyToys.Animal(PlushDinosaur, Sounds.Animal.Dinosaur);
    public static readonly ToyKind Octopus = CuddlyToys.Animal(PlushOctopus, Sounds.Water.Bubbles);
    public static readonly ToyKind Whale = CuddlyToys.Animal(PlushWhale, Sounds.Water.Splash);
    public static readonly ToyKind Frog = CuddlyToys.Animal(PlushFrog, Sounds.Animal.Frog);
    public static readonly ToyKind Chick = CuddlyToys.Animal(PlushChick, Sounds.Animal.Chick);
    public static readonly ToyKind Rabbit = CuddlyToys.Animal(PlushRabbit, Sounds.Pet.RabbitSqueaks);
    public static readonly ToyKind Unicorn = CuddlyToys.Animal(PlushUnicorn, Sounds.Animal.Horse);
    public static readonly ToyKind Bear = CuddlyToys.Animal(PlushBear, Sounds.Toy.Squeak);
    public static readonly ToyKind Fox = CuddlyToys.Animal(PlushFox, Sounds.Animal.Puppy);
    public static readonly ToyKind Star = CuddlyToys.Animal(PlushStar, Sounds.Magic.Sparkle);
}
