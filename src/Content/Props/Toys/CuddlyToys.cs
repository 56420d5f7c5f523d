namespace Content.Toys;

/// <summary>Plush animals. At a tap, each sounds like its animal and hops. They sit on chairs and lie in beds like people.</summary>
public static class CuddlyToys
{
    public static readonly ToyKind TeddyBear = Animal(Icons.TeddyBear, Sounds.Toy.Squeak, height: 78);
    public static readonly ToyKind Rabbit = Animal(Icons.Rabbit, Sounds.Toy.Squeak, height: 70);
    public static readonly ToyKind Cat = Animal(Icons.Cat, Sounds.Animal.Cat, height: 84);
    public static readonly ToyKind Mouse = LightAnimal(Icons.Mouse, Sounds.Animal.Mouse, height: 42);
    public static readonly ToyKind Hedgehog = Animal(Icons.Hedgehog, Sounds.Animal.Mouse, height: 50);
    public static readonly ToyKind Chipmunk = LightAnimal(Icons.Chipmunk, Sounds.Animal.Mouse, height: 56);
    public static readonly ToyKind Beaver = Animal(Icons.Beaver, Sounds.Toy.Squeak, height: 64);
    public static readonly ToyKind PolarBear = Animal(Pictures.Mountain.ToyPolarBear, Sounds.Mountain.Yeti, height: 112);
    public static readonly ToyKind Ewe = Animal(Icons.Ewe, Sounds.Animal.Sheep, height: 62);
    public static readonly ToyKind Pig = Animal(Icons.Pig, Sounds.Animal.Pig, height: 54);
    public static readonly ToyKind Elephant = Animal(Icons.Elephant, Sounds.Animal.Elephant, height: 60);
    public static readonly ToyKind Unicorn = Animal(Icons.Unicorn, Sounds.Animal.Horse, height: 84);
    public static readonly ToyKind Dragon = Animal(Icons.Dragon, Sounds.Animal.Dinosaur, height: 72);
    public static readonly ToyKind TRex = Animal(Icons.TRex, Sounds.Animal.Dinosaur, height: 78);

    public static readonly ToyKind Owl = LightAnimal(Icons.Owl, Sounds.Animal.Owl, height: 72);
    public static readonly ToyKind Parrot = LightAnimal(Icons.Parrot, Sounds.PirateBay.Parrot, height: 74);
    public static readonly ToyKind Penguin = Animal(Icons.Penguin, Sounds.Mountain.Penguin, height: 70);
    public static readonly ToyKind Rooster = LightAnimal(Icons.Rooster, Sounds.Farm.Rooster, height: 80);
    public static readonly ToyKind HatchingChick = LightAnimal(Icons.HatchingChick, Sounds.Animal.Chick, height: 52);

    public static readonly ToyKind Frog = LightAnimal(Icons.Frog, Sounds.Animal.Frog, height: 50);
    public static readonly ToyKind Lizard = LightAnimal(Icons.Lizard, Sounds.Toy.Squeak, height: 48);
    public static readonly ToyKind Turtle = Animal(Icons.Turtle, Sounds.Toy.Squeak, height: 46, Creeps);
    public static readonly ToyKind Snail = LightAnimal(Icons.Snail, Sounds.Toy.WhistleDown, height: 42);
    public static readonly ToyKind SeaTurtle = new(Pictures.Harbour.Turtle, Stuff.Plush, Height: 0, Sounds.Water.Squirt)
    {
        SetUp = toy => Creeps(toy.KeptOutOf(Figure.HandTags).HasInside(AddShellSeat).BehavesLikeDoll().Tapped),
    };
    public static readonly ToyKind LadyBeetle = LightAnimal(Icons.LadyBeetle, Sounds.Animal.Wings, height: 34);
    public static readonly ToyKind Butterfly = LightAnimal(Icons.Butterfly, Sounds.Animal.Wings, height: 44);

    public static readonly ToyKind Seal = Animal(Icons.Seal, Sounds.Animal.Dog, height: 74);
    public static readonly ToyKind Otter = Animal(Icons.Otter, Sounds.Toy.Squeak, height: 70);
    public static readonly ToyKind Dolphin = Animal(Icons.Dolphin, Sounds.Water.Bubbles, height: 58);
    public static readonly ToyKind Shark = Animal(Icons.Shark, Sounds.Water.Bubbles, height: 96);
    public static readonly ToyKind SpoutingWhale = Animal(Icons.SpoutingWhale, Sounds.Galley.WhaleSong, height: 74);
    public static readonly ToyKind Octopus = Animal(Icons.Octopus, Sounds.Tap.Plop, height: 72);
    public static readonly ToyKind Squid = Animal(Icons.Squid, Sounds.Tap.Plop, height: 64);
    public static readonly ToyKind Crab = Animal(Icons.Crab, Sounds.Tap.Rattle, height: 48, Scuttles);
    public static readonly ToyKind Lobster = Animal(Icons.Lobster, Sounds.Tap.Rattle, height: 58);
    public static readonly ToyKind TropicalFish = Animal(Icons.TropicalFish, Sounds.Animal.Fish, height: 46);
    public static readonly ToyKind Blowfish = Animal(Icons.Blowfish, Sounds.Toy.Squeak, height: 50);
    public static readonly ToyKind Jellyfish = Animal(Icons.Jellyfish, Sounds.Tap.Jiggle, height: 54);

    /// <summary>Makes a kind of plush animal.</summary>
    /// <param name="height">Height in pixels; 0 keeps the size in which the picture is drawn.</param>
    /// <param name="moves">How it moves at a tap. By default, it hops.</param>
    public static ToyKind Animal(Picture look, SoundAsset voice, float height = 0, Action<Moment>? moves = null) =>
        new(look, Stuff.Plush, height, voice) { SetUp = toy => (moves ?? Hops)(toy.BehavesLikeDoll().Tapped) };

    /// <summary>Makes a kind of plush animal that is so light that it can sit on people's heads.</summary>
    public static ToyKind LightAnimal(Picture look, SoundAsset voice, float height = 0) => Animal(look, voice, height) with
    {
        SetUp = toy => Hops(toy.BehavesLikeDoll().PerchesOnHeads(toy.Outline.Min.Y).Tapped),
    };

    /// <summary>Adds a seat on a turtle's shell. Somebody can ride on it, also in the water.</summary>
    private static Holder AddShellSeat(Piece turtle) => turtle.AddSeat(-12, -26, width: 110);

    private static void Hops(Moment tapped) => tapped.Hops(height: 22);

    private static void Scuttles(Moment tapped) => tapped.Hops(height: 10, sideways: 60, seconds: 0.8f);

    private static void Creeps(Moment tapped) => tapped.Hops(height: 4, sideways: 40, seconds: 1.4f);
}
