namespace Content.Toys;

/// <summary>Animals of plush. Each speaks and hops at a tap, sits on chairs and lies in beds.</summary>
public static class CuddlyToys
{
    public static readonly ToyKind TeddyBear = Animal(Icons.TeddyBear, 78, Sounds.Toy.Squeak);
    public static readonly ToyKind Rabbit = Animal(Icons.Rabbit, 70, Sounds.Toy.Squeak), Cat = Animal(Icons.Cat, 84, Sounds.Animal.Cat);
    public static readonly ToyKind Mouse = Animal(Icons.Mouse, 42, Sounds.Animal.Mouse);
    public static readonly ToyKind Hedgehog = Animal(Icons.Hedgehog, 50, Sounds.Animal.Mouse);
    public static readonly ToyKind Chipmunk = Animal(Icons.Chipmunk, 56, Sounds.Animal.Mouse);
    public static readonly ToyKind Beaver = Animal(Icons.Beaver, 64, Sounds.Toy.Squeak);
    public static readonly ToyKind Ewe = Animal(Icons.Ewe, 62, Sounds.Animal.Sheep), Pig = Animal(Icons.Pig, 72, Sounds.Animal.Pig);
    public static readonly ToyKind Elephant = Animal(Icons.Elephant, 60, Sounds.Animal.Elephant);
    public static readonly ToyKind Unicorn = Animal(Icons.Unicorn, 84, Sounds.Animal.Horse);
    public static readonly ToyKind Dragon = Animal(Icons.Dragon, 72, Sounds.Animal.Dinosaur);
    public static readonly ToyKind TRex = Animal(Icons.TRex, 78, Sounds.Animal.Dinosaur);

    public static readonly ToyKind Owl = Animal(Icons.Owl, 72, Sounds.Animal.Owl), Parrot = Animal(Icons.Parrot, 74, Sounds.Bay.Parrot);
    public static readonly ToyKind Penguin = Animal(Icons.Penguin, 70, Sounds.Mountain.Penguin);
    public static readonly ToyKind Rooster = Animal(Icons.Rooster, 80, Sounds.Farm.Rooster);
    public static readonly ToyKind HatchingChick = Animal(Icons.HatchingChick, 52, Sounds.Animal.Chick);

    public static readonly ToyKind Frog = Animal(Icons.Frog, 50, Sounds.Animal.Frog), Lizard = Animal(Icons.Lizard, 48, Sounds.Toy.Squeak);
    public static readonly ToyKind Turtle = Animal(Icons.Turtle, 46, Sounds.Toy.Squeak), Snail = Animal(Icons.Snail, 42, Sounds.Toy.WhistleDown);
    public static readonly ToyKind LadyBeetle = Animal(Icons.LadyBeetle, 34, Sounds.Animal.Wings);
    public static readonly ToyKind Butterfly = Animal(Icons.Butterfly, 44, Sounds.Animal.Wings);

    public static readonly ToyKind Seal = Animal(Icons.Seal, 74, Sounds.Animal.Dog), Otter = Animal(Icons.Otter, 70, Sounds.Toy.Squeak);
    public static readonly ToyKind Dolphin = Animal(Icons.Dolphin, 58, Sounds.Water.Bubbles), Shark = Animal(Icons.Shark, 96, Sounds.Water.Bubbles);
    public static readonly ToyKind SpoutingWhale = Animal(Icons.SpoutingWhale, 74, Sounds.Galley.WhaleSong);
    public static readonly ToyKind Octopus = Animal(Icons.Octopus, 72, Sounds.Tap.Plop), Squid = Animal(Icons.Squid, 64, Sounds.Tap.Plop);
    public static readonly ToyKind Crab = Animal(Icons.Crab, 48, Sounds.Tap.Rattle), Lobster = Animal(Icons.Lobster, 58, Sounds.Tap.Rattle);
    public static readonly ToyKind TropicalFish = Animal(Icons.TropicalFish, 46, Sounds.Animal.Fish);
    public static readonly ToyKind Blowfish = Animal(Icons.Blowfish, 50, Sounds.Toy.Squeak);
    public static readonly ToyKind Jellyfish = Animal(Icons.Jellyfish, 54, Sounds.Tap.Jiggle);

    private static ToyKind Animal(Picture look, float high, SoundAsset voice) =>
        new(look, Stuff.Plush, high, voice) { Powers = toy => toy.Doll().Tapped.Hops(height: 22) };
}
