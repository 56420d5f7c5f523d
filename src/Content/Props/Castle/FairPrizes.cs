using Content.Toys;
using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>The animals that one wins at the fair.</summary>
public static class FairPrizes
{
    public static readonly ToyKind Fox = CuddlyToys.Animal(PlushFox, Sounds.Animal.Puppy);
    public static readonly ToyKind Rabbit = CuddlyToys.Animal(PlushRabbit, Sounds.Toy.Squeak);
    public static readonly ToyKind Bear = CuddlyToys.Animal(PlushBear, Sounds.Animal.Purr);
    public static readonly ToyKind Frog = CuddlyToys.Animal(PlushFrog, Sounds.Animal.Frog);
    public static readonly ToyKind Mouse = CuddlyToys.Animal(PlushMouse, Sounds.Animal.Mouse);
    public static readonly ToyKind Cat = CuddlyToys.Animal(PlushCat, Sounds.Animal.Cat);
}
