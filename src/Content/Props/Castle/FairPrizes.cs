using Content.Toys;
using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>Prizes of the fair: cuddly animals, and a rosette that people and horses wear.</summary>
public static class FairPrizes
{
    public static readonly ToyKind Fox = CuddlyToys.Animal(PlushFox, Sounds.Animal.Puppy);
    public static readonly ToyKind Rabbit = CuddlyToys.Animal(PlushRabbit, Sounds.Toy.Squeak);
    public static readonly ToyKind Bear = CuddlyToys.Animal(PlushBear, Sounds.Animal.Purr);
    public static readonly ToyKind Frog = CuddlyToys.Animal(PlushFrog, Sounds.Animal.Frog);
    public static readonly ToyKind Mouse = CuddlyToys.Animal(PlushMouse, Sounds.Animal.Mouse);
    public static readonly ToyKind Cat = CuddlyToys.Animal(PlushCat, Sounds.Animal.Cat);

    public static readonly ToyKind Rosette = new(Pictures.Fairground.Rosette, Stuff.Cloth, Height: 0, Sounds.Body.Applause)
    {
        // On a horse's head, the rosette is a little smaller and higher than round somebody's neck.
        SetUp = toy => toy.WornRoundTheNeck(width: 44)
            .FitsInto(new SocketHandlerTagData(HorseFigure.Headdress).With(Effect.Scale, 0.75f, 0.75f).With(Effect.Offset, 0, 0.16f))
            .Tapped.Spins().PuffsFromTop(Puff.Sparkles),
    };
}
