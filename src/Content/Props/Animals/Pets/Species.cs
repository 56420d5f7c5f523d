using Framework.Extensions.Pets;

namespace Content.Animals;

/// <summary>A kind of pet, with its voice and its animations. As an asset, it is the controller that plays the animations.</summary>
public sealed class Species : Asset<AnimatorController>
{
    private const float BLENDING_SECONDS = 0.15f; // from one pose to the next
    private const float LANDING_SECONDS = 0.1f; // from a jump to standing still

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

    public static readonly Species Rabbit = new("rabbit", piece => piece.Add<PetRabbit>(), Sounds.Pet.RabbitSqueaks, Sounds.Pet.Sniff);

    public static readonly Species Snake = new("snake", piece => piece.Add<PetSnake>(), Sounds.Pet.Hiss)
    {
        Walk = Sounds.Pet.Slither,
        Run = Sounds.Pet.Slither,
    };

    private readonly string _name; // as in pets.json and in the names of the pictures
    private readonly Func<Piece, DefaultPet> _addComponent;
    private readonly Lazy<PetPoses> _poses;

    private Species(string name, Func<Piece, DefaultPet> addComponent, params SoundAsset[] calls)
        : base($"Animations/Pet {name}", () => NewAnimations(name))
    {
        _name = name;
        _poses = new(() => new PetPoses(name));
        _addComponent = addComponent;
        Calls = calls;
    }

    public string Name => char.ToUpperInvariant(_name[0]) + _name[1..];

    /// <summary>The sounds of the pet when it is tapped.</summary>
    public SoundAsset[] Calls { get; }

    public SoundAsset Snore { get; init; } = Sounds.Pet.SmallSnore;

    public SoundAsset Walk { get; init; } = Sounds.Pet.Walk;

    public SoundAsset Run { get; init; } = Sounds.Pet.Run;

    public SoundAsset Jump { get; init; } = Sounds.Pet.Jump;

    internal PetPoses Poses => _poses.Value;

    /// <summary>Adds the component of this species to a toy.</summary>
    internal DefaultPet AddComponentTo(Piece toy) => _addComponent(toy);

    internal Picture PictureOf(string part) => PictureOf(_name, part);

    private static Picture PictureOf(string species, string part) => Pictures.Named($"farm/{species}-{part}");

    /// <summary>Makes the animations of a species. The species itself isn't there yet when its constructor passes on this method.</summary>
    private static AnimatorController NewAnimations(string species)
    {
        var poses = new PetPoses(species);
        var animations = new AnimatorController();
        foreach (PetPoses.Pose pose in poses.All) animations.AddTriggeredState(NewClip(species, poses, pose), BLENDING_SECONDS);

        AnimatorState jump = animations.FindState(PetAnimationStateInfo.ANIMATOR_JUMP_TRIGGER)!;
        AnimatorState idle = animations.FindState(PetAnimationStateInfo.ANIMATOR_IDLE_TRIGGER)!;
        jump.LeadsTo(idle).Blending(LANDING_SECONDS);
        return animations;
    }

    /// <summary>
    /// Makes the animation of one pose. It moves every part of the body and the trunk, and hides the parts that the pose doesn't show.
    /// </summary>
    private static AnimationClip NewClip(string species, PetPoses poses, PetPoses.Pose pose)
    {
        // A loop ends as it begins. Any other pose holds its last key frame for a moment.
        PetPoses.Part[] end = pose.Loops ? pose.KeyFrames[0] : pose.KeyFrames[^1];
        KeyFrame[] keyFrames =
            [.. pose.KeyFrames.Append(end).Select((parts, index) => new KeyFrame(index * pose.SecondsPerFrame, parts))];
        var clip = new AnimationClip(pose.Name) { Loops = pose.Loops };

        foreach (string name in poses.PartNames)
        {
            string path = $"{PetRig.PATH}/{name}";
            Stop[] stops = StopsOf(name, keyFrames);
            if (stops.Length == 0) stops = [new Stop(0, poses.FindFirst(name))]; // a part that this pose hides waits where another shows it
            AddMovement(clip, path, stops);
            if (!poses.IsAlwaysShown(name)) ShowAndHide(clip, path, name, PictureOf(species, name), keyFrames);
        }

        Stop[] trunkStops = [.. keyFrames.Select(frame => new Stop(frame.Time, PetRig.FindTrunk(frame.Parts)))];
        AddMovement(clip, $"{PetRig.PATH}/{PetRig.TRUNK}", trunkStops);
        return clip;
    }

    /// <summary>Finds where a part is in each of the key frames that show the part.</summary>
    private static Stop[] StopsOf(string name, KeyFrame[] keyFrames) =>
        [.. from frame in keyFrames from part in frame.Parts where part.Name == name select new Stop(frame.Time, part)];

    /// <summary>Shows a part in the key frames that have it, and hides it in the others.</summary>
    private static void ShowAndHide(AnimationClip clip, string path, string name, Sprite picture, KeyFrame[] keyFrames) =>
        clip.Sprite(path, [.. keyFrames.Select(frame => new Key<Sprite?>(frame.Time, PetPoses.Has(frame.Parts, name) ? picture : null))]);

    /// <summary>Moves and turns a part from stop to stop. A part that never moves needs only one key.</summary>
    private static void AddMovement(AnimationClip clip, string path, Stop[] stops)
    {
        bool isStill = stops.All(stop => stop.Part == stops[0].Part);
        if (isStill) stops = [stops[0]];
        clip.Position(path, [.. stops.Select(stop => new Key<Vector2>(stop.Time, stop.Part.Position))]);
        clip.Angle(path, [.. stops.Select(stop => new Key<float>(stop.Time, -stop.Part.Angle))]); // counter-clockwise
    }

    /// <summary>All parts that a pose shows at a time.</summary>
    /// <param name="Time">Seconds since the pose began.</param>
    private readonly record struct KeyFrame(float Time, PetPoses.Part[] Parts);

    /// <summary>Where one part is at a time.</summary>
    /// <param name="Time">Seconds since the pose began.</param>
    private readonly record struct Stop(float Time, PetPoses.Part Part);
}
