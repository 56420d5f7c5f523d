using Content.Toys;

namespace Content;

/// <summary>Small animals that live behind a hedge, in a present or in a hat, and look out. Whoever grabs one has it, as a toy.</summary>
public static class Stowaways
{
    /// <summary>By what is seen of them: that may be but a face.</summary>
    private static readonly (Picture Look, ToyKind Whole)[] _animals =
    [
        (Icons.Frog, CuddlyToys.Frog), (Icons.Rabbit, CuddlyToys.Rabbit), (Icons.RabbitFace, CuddlyToys.Rabbit),
        (Icons.Mouse, CuddlyToys.Mouse), (Icons.MouseFace, CuddlyToys.Mouse), (Icons.Hedgehog, CuddlyToys.Hedgehog),
        (Icons.Chipmunk, CuddlyToys.Chipmunk), (Icons.Hamster, Small(Icons.Hamster, Sounds.Animal.Mouse, high: 52)),
        (Icons.Cat, CuddlyToys.Cat), (Icons.CatFace, CuddlyToys.Cat), (Icons.Otter, CuddlyToys.Otter),
        (Icons.Beaver, CuddlyToys.Beaver), (Icons.Raccoon, CuddlyToys.Animal(Icons.Raccoon, Sounds.Toy.Squeak, high: 62)),
        (Icons.Monkey, CuddlyToys.Animal(Icons.Monkey, Sounds.Isle.Monkey, high: 84)), (Icons.TeddyBear, CuddlyToys.TeddyBear),
        (Icons.Owl, CuddlyToys.Owl), (Icons.Parrot, CuddlyToys.Parrot), (Icons.Penguin, CuddlyToys.Penguin),
        (Icons.Blackbird, Small(Icons.Blackbird, Sounds.Animal.Bird, high: 58)),
        (Icons.BabyChick, Small(Icons.BabyChick, Sounds.Animal.Chick, high: 46)),
        (Icons.FrontFacingBabyChick, Small(Icons.FrontFacingBabyChick, Sounds.Animal.Chick, high: 46)),
        (Pictures.Farm.Crow, Small(Pictures.Farm.Crow, Sounds.Farm.Crow)),
        (Icons.Snail, CuddlyToys.Snail), (Icons.Worm, Small(Icons.Worm, Sounds.Toy.Squeak, high: 54)),
        (Icons.Honeybee, Small(Icons.Honeybee, Sounds.Animal.Bee, high: 44)), (Icons.Bat, Small(Icons.Bat, Sounds.Animal.Wings, high: 64)),
        (Icons.Crab, CuddlyToys.Crab), (Pictures.Harbour.Crab1, CuddlyToys.Crab), (Icons.Octopus, CuddlyToys.Octopus),
        (Pictures.Bathroom.DuckClean, CuddlyToys.Animal(Pictures.Bathroom.DuckClean, Sounds.Toy.Squeak, high: 56)),
        (Pictures.Station.MoleWaving, CuddlyToys.Animal(Pictures.Station.MoleWaving, Sounds.Animal.Mouse)),
    ];

    private static readonly Asset<GameObject>[] _toys =
        [.. _animals.Select(animal => animal.Whole.Template($"Stowaway/{animal.Look.Path}"))];

    /// <summary>A finger takes it, if it is one of these; then nobody is there until something shows the next.</summary>
    public static Piece Stowaway(this Piece animal)
    {
        if (animal.FindToy() is { } toy) animal.Dispenses(toy).Hides(animal);
        return animal;
    }

    /// <summary>One that lives there for all to see, and answers touches in its own way, comes along as the toy that looks like it.</summary>
    public static Piece ComesAlong(this Piece animal) => animal.ComesAlong(animal.FindToy()!);

    /// <summary>The same of one that is seen in part at other times, too, and is taken only while this is on.</summary>
    public static Switch LetsOut(this Switch state, Piece animal)
    {
        state.TurnedOn.Shows(animal);
        return animal.Stowaway().GameObject.GetComponent<Clickable>() is { } touched ? state.Enables(touched.clickableCollider) : state;
    }

    private static Asset<GameObject>? FindToy(this Piece animal)
    {
        Piece seen = animal.AllPictures.First();
        bool isBehindGlass = seen.Renderer.MaskInteraction != MaskInteraction.None;
        return isBehindGlass ? null : _toys.ElementAtOrDefault(Array.FindIndex(_animals, each => each.Look == seen.Picture));
    }

    private static ToyKind Small(Picture look, SoundAsset voice, float high = 0) => CuddlyToys.Light(look, voice, high);
}
