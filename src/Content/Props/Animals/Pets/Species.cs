using Framework.Extensions.Pets;

namespace Content.Animals;

/// <summary>A kind of pet, with its voice and all its moves.</summary>
public sealed class Species : Asset<AnimatorController>
{
    private const float BLEND = 0.15f; // seconds
    private const float LANDS_IN = 0.1f; // seconds

    public static readonly Species Dog = new("dog", piece => piece.Add<PetDog>(), Sounds.Animal.Dog, Sounds.Animal.Puppy)
    {
        Snore = Sounds.Pet.DogSnore,
    };

    public static readonly Species Cat = new("cat", piece => piece.Add<PetCat>(), Sounds.Animal.Cat, Sounds.Animal.Purr)
    {
        Snore = Sounds.Pet.CatSnore,
    };

    public static readonly Species Bird = new("bird", piece => piece.Add<PetBird>(), Sounds.Animal.Bird, Sounds.Animal.Chick)
    {
        Walk = Sounds.Pet.Patter,
        Run = Sounds.Pet.Patter,
        Jump = Sounds.Pet.Flutter,
    };

    public static readonly Species Rabbit = new("rabbit", piece => piece.Add<PetRabbit>(), Sounds.Pet.Rabbit, Sounds.Pet.Sniff);

    public static readonly Species Snake = new("snake", piece => piece.Add<PetSnake>(), Sounds.Pet.Hiss)
    {
        Walk = Sounds.Pet.Slither,
        Run = Sounds.Pet.Slither,
    };

    private readonly string _name;
    private readonly Lazy<PetPoses> _poses;

    private Species(string name, Func<Piece, DefaultPet> add, params SoundAsset[] calls)
        : base($"Animations/Pet {name}", () => MakeMoves(name))
    {
        _name = name;
        _poses = new(() => new PetPoses(name));
        AddPet = add;
        Calls = calls;
    }

    public string Name => char.ToUpperInvariant(_name[0]) + _name[1..];

    public SoundAsset[] Calls { get; }

    public SoundAsset Snore { get; init; } = Sounds.Pet.SmallSnore;

    public SoundAsset Walk { get; init; } = Sounds.Pet.Walk;

    public SoundAsset Run { get; init; } = Sounds.Pet.Run;

    public SoundAsset Jump { get; init; } = Sounds.Pet.Jump;

    internal Func<Piece, DefaultPet> AddPet { get; }

    internal PetPoses Poses => _poses.Value;

    internal Picture PictureOf(string part) => PictureOf(_name, part);

    private static Picture PictureOf(string species, string part) => Pictures.Named($"farm/{species}-{part}");

    private static AnimatorController MakeMoves(string name)
    {
        PetPoses poses = new(name);
        var moves = new AnimatorController();
        foreach (PetPoses.Pose pose in poses.All)
            moves.AddTriggeredState(MakeClip(poses, pose, part => PictureOf(name, part)), BLEND);
        moves.FindState(PetAnimationStateInfo.ANIMATOR_JUMP_TRIGGER)!
            .LeadsTo(moves.FindState(PetAnimationStateInfo.ANIMATOR_IDLE_TRIGGER)!).Blending(LANDS_IN);
        return moves;
    }

    private static AnimationClip MakeClip(PetPoses poses, PetPoses.Pose pose, Func<string, Picture> pictureOf)
    {
        // A loop ends as it begins; anything else holds its last key for a moment.
        (float Time, PetPoses.Part[] Parts)[] keys =
            [.. pose.Keys.Append(pose.Loops ? pose.Keys[0] : pose.Keys[^1]).Select((key, i) => (i * pose.Seconds, key))];
        var clip = new AnimationClip(pose.Name) { Loops = pose.Loops };

        foreach (string part in poses.Parts)
        {
            string path = $"{PetRig.PATH}/{part}";
            (float, PetPoses.Part)[] way =
                [.. from key in keys from it in key.Parts where it.Name == part select (key.Time, it)];
            Follow(path, way.Length > 0 ? way : [(0, poses.First(part))]); // hidden, it waits where it will come in
            if (poses.IsAlwaysShown(part)) continue;
            clip.Sprite(path, [.. keys.Select(key => new Key<Sprite?>(key.Time, PictureIn(key.Parts, part)))]);
        }
        Follow($"{PetRig.PATH}/{PetRig.TRUNK}", [.. keys.Select(key => (key.Time, PetRig.TrunkOf(key.Parts)))]);
        return clip;

        Sprite? PictureIn(PetPoses.Part[] key, string part) => PetPoses.Has(key, part) ? pictureOf(part) : null;

        void Follow(string path, (float Time, PetPoses.Part Part)[] way)
        {
            bool isStill = way.All(key => key.Part == way[0].Part);
            var stops = isStill ? way.Take(1) : way;
            clip.Position(path, [.. stops.Select(key => new Key<Vector2>(key.Time, key.Part.At))]);
            clip.Angle(path, [.. stops.Select(key => new Key<float>(key.Time, -key.Part.Turn))]);
        }
    }
}
