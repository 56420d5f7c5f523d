using Framework.Extensions.Pets;

namespace Content.Animals;

/// <summary>The parts of a pet, each an object of its own, which its moves find by their names.</summary>
internal sealed class PetRig
{
    public const string PATH = "Picture/Rig";
    public const string TRUNK = "trunk";

    private const string HEAD = "head";
    private const string NECK = "neck";
    private const int DIRT_ORDER = -1; // before the legs, behind the neck
    private const float CHEWING = 0.3f; // of the step that a mouth would make otherwise
    private const float BITE = 60; // pixels about the mouth in which it feels food

    private static readonly (StateType State, string Pose)[] _states =
        [(StateType.Standing, "Idle"), (StateType.Sitting, "Sit"), (StateType.Sleeping, "Sleep"), (StateType.Dragged, "Drag")];

    private readonly Species _species;
    private readonly Dictionary<string, Piece> _parts = [];
    private readonly Piece _trunk;
    private readonly Piece _head;
    private readonly Piece _mouth;
    private readonly Piece? _eyebrows;
    private readonly Piece _eyes;
    private readonly Piece _leftEyelid;
    private readonly Piece _rightEyelid;

    public PetRig(Piece look, Species species)
    {
        _species = species;
        Root = look.Thing("Rig");
        foreach (string part in Poses.Parts) AddPart(part);
        _trunk = Root.Joint(TRUNK);
        Pose(_trunk, TrunkOf(Poses["Idle"].Keys[0]));

        _head = _parts[HEAD];
        _head.Put(species.PictureOf(HEAD));
        _eyes = _head.Put(species.PictureOf("eyes"));
        if (species == Species.Rabbit) _eyebrows = _head.Put(species.PictureOf("eyebrows"));

        Piece jaw = _head.Joint("Jaw").Scaled(CHEWING);
        _mouth = jaw.Joint("Mouth").Scaled(1 / CHEWING);
        Lips = _mouth.Put(species.PictureOf("mouth"));
        Lips.Renderer.SortingOrder = _head.Transform.ChildCount;
        OpenLips = _mouth.Put(species.PictureOf("mouth-open")).Hidden();
        OpenLips.Renderer.SortingOrder = _head.Transform.ChildCount;
        _leftEyelid = _head.Put(species.PictureOf("eyelid-left")).Hidden();
        _rightEyelid = _head.Put(species.PictureOf("eyelid-right")).Hidden();

        var bite = new Vector2(Board.Units(BITE));
        Rect skull = species.PictureOf(HEAD).DrawnArea;
        skull.Y += skull.Height / 2; // a hat is held over it

        // Moved with the head, each would keep the physics busy while the pet only breathes.
        Zone zone = Holder.AddZone<Zone>(Root, Root.Outline);
        Zone nose = Holder.AddZone<Zone>(Root.Thing("Nose"), WhereverIs(new Rect(Poses.MouthAt - bite / 2, bite)));
        Piece eating = _mouth.Thing("Eating place").MovedTo(Poses.MouthAt);
        Mouth = new Holder(eating, nose, Tags.Mouth).Swallows();
        Mouth.Socket.zone = nose; // it would find the nearer one above it
        Piece carrying = _head.Joint("Teeth").Thing("Carrying place").MovedTo(Poses.MouthAt);
        carrying.GetOrAdd<SortingGroup>().SortingOrder = _head.Transform.ChildCount;
        Teeth = new Holder(carrying, zone, SocketTagValues.PET_MOUTH_ACCESSROY)
            .Snapping(Snap.AlignToSocket, Snap.AlignToSocket).Swapping().Sounding(Sounds.Food.Munch[1]);
        Teeth.Socket.receiveData.percentX = 0.5f;
        Teeth.Socket.receiveData.percentY = 0.5f;
        Piece collar = _parts[NECK].Thing("Collar place");
        collar.GetOrAdd<SortingGroup>().SortingOrder = 0;
        Neck = new Holder(collar, zone, SocketTagValues.PET_NECK).Swapping().Sounding(Sounds.Handle.Dress);
        _head.WearsThings(Holder.AddZone<Zone>(Root.Thing("Crown"), WhereverIs(skull)), Neck);
    }

    /// <summary>What wobbles; all of it faces one way or the other.</summary>
    public Piece Root { get; }

    public Piece Lips { get; }

    public Piece OpenLips { get; }

    /// <summary>Feels what there is to eat.</summary>
    public Holder Mouth { get; }

    /// <summary>Holds a bone or a ball.</summary>
    public Holder Teeth { get; }

    /// <summary>Wears a collar or a bow.</summary>
    public Holder Neck { get; }

    /// <summary>A hand holds it there, as it hangs.</summary>
    public Vector2 Scruff => Poses["Drag"].Keys[0].Single(part => part.Name == NECK).At;

    private PetPoses Poses => _species.Poses;

    /// <summary>The pose of whichever picture of the body a key shows: what the dirt on it follows.</summary>
    public static PetPoses.Part TrunkOf(PetPoses.Part[] key) =>
        key.First(part => part.Name.StartsWith("body", StringComparison.Ordinal));

    public void FitTo(DefaultPet pet)
    {
        pet.head = _head.GameObject;
        pet.leftEyelid = _leftEyelid.GameObject;
        pet.rightEyelid = _rightEyelid.GameObject;
        pet.mouth = _mouth.GameObject;
        pet.mouthAccessory = Teeth.Transform.Parent!.GameObject;
        pet.neck = _parts[NECK].GameObject;
        pet.tail = PartOf("tail");
        pet.body = PartOf("body");
        pet.backLeftLeg = PartOf("leg-back") ?? PartOf("leg");
        pet.backRightLeg = PartOf("leg-back-far") ?? PartOf("leg-far");
        pet.frontLefttLeg = PartOf("leg-front");
        pet.frontRightLeg = PartOf("leg-front-far");
        pet.dirtGameObjects = AddDirt();
        if (pet is not PetRabbit rabbit) return;

        rabbit.eyesRenderer = _eyes.Renderer;
        rabbit.eyeborwsRenderer = _eyebrows!.Renderer;
        (rabbit.defaultEyesSprite, rabbit.angryEyesSprite) = Faces("eyes");
        (rabbit.defaultEyebrowSprite, rabbit.angryEyebrowSprite) = Faces("eyebrows");
        (rabbit.defaultMouthSprite, rabbit.angryMouthSprite) = Faces("mouth");
    }

    private static Piece Pose(Piece part, PetPoses.Part pose) => part.MovedTo(pose.At).Turned(pose.Turn);

    // That part of the head, wherever it is while the pet stands, sits or sleeps.
    private Rect WhereverIs(Rect part) => Board.Around(
        from state in _states
        where state.State != StateType.Dragged
        let head = Poses[state.Pose].Keys[0].Single(part => part.Name == HEAD)
        from corner in Board.CornersOf(part)
        select head.At + corner);

    private (Sprite, Sprite) Faces(string part) => (_species.PictureOf(part), _species.PictureOf($"{part}-angry"));

    private GameObject? PartOf(string name) => _parts.GetValueOrDefault(name)?.GameObject;

    private void AddPart(string name)
    {
        Piece part = name switch
        {
            HEAD => Root.Thing(name),
            NECK => Root.Joint(name).Scaled(Poses.NeckScale),
            _ => Root.Put(_species.PictureOf(name)).Named(name),
        };
        int order = Poses.OrderOf(name);
        if (name == HEAD) part.GetOrAdd<SortingGroup>().SortingOrder = order;
        else if (name != NECK) part.Renderer.SortingOrder = order;
        Pose(part, Poses.First(name));
        if (!PetPoses.Has(Poses["Idle"].Keys[0], name)) part.IgnoredByFingers().Renderer.Sprite = null; // until a pose shows it
        _parts[name] = part;
    }

    // The uppermost spot is on the head, the others on the body; they follow those in every move.
    private PetDirtPositionsByState[] AddDirt()
    {
        string onHead = Poses.Dirt("Standing")[0].Name;
        Dictionary<string, GameObject> spots = Poses.Dirt("Standing").ToDictionary(spot => spot.Name, spot =>
        {
            Piece dirt = (spot.Name == onHead ? _head : _trunk).Put(Pictures.Named($"farm/{spot.Name}")).Hidden();
            if (spot.Name != onHead) dirt.Renderer.SortingOrder = DIRT_ORDER;
            return dirt.GameObject;
        });
        return [.. _states.Select(state => new PetDirtPositionsByState
        {
            petState = state.State,
            dirtGameObjects = [.. Poses.Dirt($"{state.State}").Select(spot => PlaceOf(spot, Poses[state.Pose].Keys[0]))],
        })];

        PetDirtPositionsByState.DirtGameObjects PlaceOf(PetPoses.Part spot, PetPoses.Part[] key)
        {
            PetPoses.Part owner = spot.Name == onHead ? key.Single(part => part.Name == HEAD) : TrunkOf(key);
            PetPoses.Part place = spot.From(owner);
            return new() { gameObject = spots[spot.Name], localPosition = place.At, localRotation = -place.Turn };
        }
    }
}
