using Content.Toys;

namespace Content;

/// <summary>
/// Lets a finger take small animals that are pictures of something else, such as a mouse behind a hedge. In the finger, the animal becomes
/// the toy that looks like it.
/// </summary>
public static class Stowaways
{
    // The pictures of animals, some of which show only a face, and the toy that a finger gets from each.
    private static readonly (Picture Seen, ToyKind Toy)[] _animals =
    [
        (Icons.Frog, CuddlyToys.Frog),
        (Icons.Rabbit, CuddlyToys.Rabbit),
        (Icons.RabbitFace, CuddlyToys.Rabbit),
        (Icons.Mouse, CuddlyToys.Mouse),
        (Icons.MouseFace, CuddlyToys.Mouse),
        (Icons.Hedgehog, CuddlyToys.Hedgehog),
        (Icons.Chipmunk, CuddlyToys.Chipmunk),
        (Icons.Hamster, Small(Icons.Hamster, Sounds.Animal.Mouse, height: 52)),
        (Icons.Cat, CuddlyToys.Cat),
        (Icons.CatFace, CuddlyToys.Cat),
        (Icons.Otter, CuddlyToys.Otter),
        (Icons.Beaver, CuddlyToys.Beaver),
        (Icons.Raccoon, CuddlyToys.Animal(Icons.Raccoon, Sounds.Toy.Squeak, height: 62)),
        (Icons.Monkey, CuddlyToys.Animal(Icons.Monkey, Sounds.PuzzleIsland.Monkey, height: 84)),
        (Icons.TeddyBear, CuddlyToys.TeddyBear),
        (Icons.Owl, CuddlyToys.Owl),
        (Icons.Parrot, CuddlyToys.Parrot),
        (Icons.Penguin, CuddlyToys.Penguin),
        (Icons.Blackbird, Small(Icons.Blackbird, Sounds.Animal.Bird, height: 58)),
        (Icons.BabyChick, Small(Icons.BabyChick, Sounds.Animal.Chick, height: 46)),
        (Icons.FrontFacingBabyChick, Small(Icons.FrontFacingBabyChick, Sounds.Animal.Chick, height: 46)),
        (Pictures.Farm.Crow, Small(Pictures.Farm.Crow, Sounds.Farm.Crow)),
        (Icons.Snail, CuddlyToys.Snail),
        (Icons.Worm, Small(Icons.Worm, Sounds.Toy.Squeak, height: 54)),
        (Icons.Honeybee, Small(Icons.Honeybee, Sounds.Animal.Bee, height: 44)),
        (Icons.Bat, Small(Icons.Bat, Sounds.Animal.Wings, height: 64)),
        (Icons.Crab, CuddlyToys.Crab),
        (Pictures.Harbour.Crab1, CuddlyToys.Crab),
        (Icons.Octopus, CuddlyToys.Octopus),
        (Pictures.Bathroom.DuckClean, CuddlyToys.Animal(Pictures.Bathroom.DuckClean, Sounds.Toy.Squeak, height: 56)),
        (Pictures.Station.MoleWaving, CuddlyToys.Animal(Pictures.Station.MoleWaving, Sounds.Animal.Mouse)),
    ];

    private static readonly Asset<GameObject>[] _toys =
        [.. _animals.Select(animal => animal.Toy.Template($"Stowaway/{animal.Seen.Path}"))];

    /// <summary>
    /// Lets a touch take this animal as a toy, if there is a toy that looks like it. The picture is then hidden until something shows it
    /// again.
    /// </summary>
    public static Piece CanBeTaken(this Piece animal)
    {
        if (animal.FindToy() is { } toy) animal.Dispenses(toy).Hides(animal);
        return animal;
    }

    /// <summary>
    /// Lets a finger that pulls at this animal take it as a toy. This is for an animal that is always seen, and does something else at a
    /// mere touch.
    /// </summary>
    public static Piece CanBePulledOut(this Piece animal) => animal.CanBePulledOut(animal.FindToy()!);

    /// <summary>
    /// Lets a touch take this animal as a toy, but only while the switch is on. This is for an animal that is partly seen at other times,
    /// too.
    /// </summary>
    public static Switch LetsFingersTake(this Switch state, Piece animal)
    {
        state.TurnedOn.Shows(animal);
        Clickable? clickable = animal.CanBeTaken().GameObject.GetComponent<Clickable>();
        return clickable is null ? state : state.Enables(clickable.clickableCollider);
    }

    private static Asset<GameObject>? FindToy(this Piece animal)
    {
        Piece seen = animal.AllPictures.First();
        bool isBehindGlass = seen.Renderer.MaskInteraction != MaskInteraction.None;
        if (isBehindGlass) return null;

        int index = Array.FindIndex(_animals, each => each.Seen == seen.Picture);
        return _toys.ElementAtOrDefault(index);
    }

    private static ToyKind Small(Picture look, SoundAsset voice, float height = 0) => CuddlyToys.LightAnimal(look, voice, height);
}
