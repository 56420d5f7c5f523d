using Framework.Extensions.Pets;

namespace Content.Animals;

/// <summary>
/// The body of a pet. Each part is an object of its own, which the animations of <see cref="Species"/> find by its name and move. The head
/// has holders for food, a bone and a hat, and the neck has one for a collar.
/// </summary>
internal sealed class PetRig
{
    /// <summary>The path from the pet to its parts.</summary>
    public const string PATH = "Picture/Rig";

    /// <summary>
    /// The name of the part that carries dirt. It has no picture, and follows the body, which is another picture in some poses.
    /// </summary>
    public const string TRUNK = "trunk";

    private const string HEAD = "head";
    private const string NECK = "neck";
    private const int DIRT_ORDER = -1; // in front of the legs, and behind the neck
    private const float CHEWING_SCALE = 0.3f; // how far the mouth of a pet moves when it chews, as a share of the usual way
    private const float MOUTH_REACH = 60; // pixels: width and height of the box in which the mouth notices food

    /// <summary>The pose that a pet takes in each state.</summary>
    private static readonly (StateType State, string Pose)[] _poses =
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

    /// <summary>Adds the parts of a pet to its look.</summary>
    public PetRig(Piece look, Species species)
    {
        _species = species;
        Root = look.AddGroup("Rig");
        foreach (string part in Poses.PartNames) _parts[part] = AddPart(part);
        _trunk = Root.AddPivot(TRUNK);
        MoveTo(_trunk, FindTrunk(Poses["Idle"].KeyFrames[0]));

        _head = _parts[HEAD];
        _head.Put(species.PictureOf(HEAD));
        _eyes = _head.Put(species.PictureOf("eyes"));
        if (species == Species.Rabbit) _eyebrows = _head.Put(species.PictureOf("eyebrows"));

        // Chewing moves the mouth within the jaw, whose scale makes that way shorter.
        Piece jaw = _head.AddPivot("Jaw").Scaled(CHEWING_SCALE);
        _mouth = jaw.AddPivot("Mouth").Scaled(1 / CHEWING_SCALE);
        ClosedMouth = _mouth.Put(species.PictureOf("mouth"));
        ClosedMouth.Renderer.SortingOrder = _head.Transform.ChildCount;
        OpenMouth = _mouth.Put(species.PictureOf("mouth-open")).Hidden();
        OpenMouth.Renderer.SortingOrder = _head.Transform.ChildCount;
        _leftEyelid = _head.Put(species.PictureOf("eyelid-left")).Hidden();
        _rightEyelid = _head.Put(species.PictureOf("eyelid-right")).Hidden();

        // The zones cover all poses, and so can stay where they are. If they moved with the head, each breath would keep the physics busy.
        Zone body = Holder.AddZone<Zone>(Root, Root.Outline);
        Mouth = AddMouth();
        Teeth = AddTeeth(body);
        Neck = AddNeck(body);
        _head.AddHeadwearHolders(AddCrownZone(), Neck);
    }

    /// <summary>All parts of the body. It wobbles at a tap, and is mirrored when the pet turns.</summary>
    public Piece Root { get; }

    public Piece ClosedMouth { get; }

    public Piece OpenMouth { get; }

    /// <summary>Takes food.</summary>
    public Holder Mouth { get; }

    /// <summary>Holds a bone or a ball, which the pet carries in its mouth.</summary>
    public Holder Teeth { get; }

    /// <summary>Holds a collar or a bow.</summary>
    public Holder Neck { get; }

    /// <summary>The point by which a hand holds the pet while it dangles, in units from its pivot.</summary>
    public Vector2 Scruff => Poses["Drag"].KeyFrames[0].Single(part => part.Name == NECK).Position;

    private PetPoses Poses => _species.Poses;

    /// <summary>Finds the picture of the body that a key frame shows.</summary>
    public static PetPoses.Part FindTrunk(PetPoses.Part[] keyFrame) =>
        keyFrame.First(part => part.Name.StartsWith("body", StringComparison.Ordinal));

    /// <summary>Tells the pet's component which of these objects are which parts of its body, and adds its dirt.</summary>
    public void FitTo(DefaultPet pet)
    {
        pet.head = _head.GameObject;
        pet.leftEyelid = _leftEyelid.GameObject;
        pet.rightEyelid = _rightEyelid.GameObject;
        pet.mouth = _mouth.GameObject;
        pet.mouthAccessory = Teeth.Transform.Parent!.GameObject;
        pet.neck = _parts[NECK].GameObject;
        pet.tail = FindPart("tail");
        pet.body = FindPart("body");
        pet.backLeftLeg = FindPart("leg-back") ?? FindPart("leg");
        pet.backRightLeg = FindPart("leg-back-far") ?? FindPart("leg-far");
        pet.frontLefttLeg = FindPart("leg-front");
        pet.frontRightLeg = FindPart("leg-front-far");
        pet.dirtGameObjects = AddDirt();
        if (pet is PetRabbit rabbit) AddFaces(rabbit);
    }

    private static void MoveTo(Piece part, PetPoses.Part target) => part.MovedTo(target.Position).Turned(target.Angle);

    private GameObject? FindPart(string name) => _parts.GetValueOrDefault(name)?.GameObject;

    private Piece AddPart(string name)
    {
        Piece part = name switch
        {
            HEAD => Root.AddGroup(name),
            NECK => Root.AddPivot(name).Scaled(Poses.NeckScale),
            _ => Root.Put(_species.PictureOf(name)).Named(name),
        };
        int order = Poses.OrderOf(name);
        if (name == HEAD) part.GetOrAdd<SortingGroup>().SortingOrder = order;
        else if (name != NECK) part.Renderer.SortingOrder = order;
        MoveTo(part, Poses.FindFirst(name));

        bool isShownFirst = PetPoses.Has(Poses["Idle"].KeyFrames[0], name);
        if (!isShownFirst) part.IgnoredByFingers().Renderer.Sprite = null; // the animation of another pose gives it its picture
        return part;
    }

    private Holder AddMouth()
    {
        var size = new Vector2(Board.Units(MOUTH_REACH));
        var reach = new Rect(Poses.MouthPosition - size / 2, size);
        Zone zone = Holder.AddZone<Zone>(Root.AddGroup("Nose"), ReachInAllPoses(reach));
        Piece point = _mouth.AddGroup("Eating place").MovedTo(Poses.MouthPosition);
        Holder holder = new Holder(point, zone, Tags.Mouth).Swallows();
        holder.Socket.zone = zone; // by itself, the socket would take the nearest zone above it
        return holder;
    }

    private Holder AddTeeth(Zone body)
    {
        Piece point = _head.AddPivot("Teeth").AddGroup("Carrying place").MovedTo(Poses.MouthPosition);
        point.GetOrAdd<SortingGroup>().SortingOrder = _head.Transform.ChildCount;
        Holder holder = new Holder(point, body, SocketTagValues.PET_MOUTH_ACCESSROY)
            .Snapping(Snap.AlignToSocket, Snap.AlignToSocket).DropsOldestWhenFull().ReceivesWithSound(Sounds.Food.Munch[1]);
        holder.Socket.receiveData.percentX = 0.5f;
        holder.Socket.receiveData.percentY = 0.5f;
        return holder;
    }

    private Holder AddNeck(Zone body)
    {
        Piece point = _parts[NECK].AddGroup("Collar place");
        point.GetOrAdd<SortingGroup>().SortingOrder = 0;
        return new Holder(point, body, SocketTagValues.PET_NECK).DropsOldestWhenFull().ReceivesWithSound(Sounds.Handling.Dress);
    }

    /// <summary>Adds the zone that notices hats. It lies higher than the head by half of that, since a hat is held over it.</summary>
    private Zone AddCrownZone()
    {
        Rect skull = _species.PictureOf(HEAD).DrawnArea;
        skull.Y += skull.Height / 2;
        return Holder.AddZone<Zone>(Root.AddGroup("Crown"), ReachInAllPoses(skull));
    }

    /// <summary>The box that holds a part of the head while the pet stands, sits or sleeps.</summary>
    /// <param name="part">In units from the head's pivot.</param>
    private Rect ReachInAllPoses(Rect part)
    {
        var corners = new List<Vector2>();
        foreach ((StateType state, string pose) in _poses)
        {
            if (state == StateType.Dragged) continue;
            Vector2 head = Poses[pose].KeyFrames[0].Single(shown => shown.Name == HEAD).Position;
            foreach (Vector2 corner in Board.CornersOf(part)) corners.Add(head + corner);
        }
        return Board.Around(corners);
    }

    /// <summary>Adds the pictures with which a rabbit looks angry.</summary>
    private void AddFaces(PetRabbit rabbit)
    {
        rabbit.eyesRenderer = _eyes.Renderer;
        rabbit.eyeborwsRenderer = _eyebrows!.Renderer;
        rabbit.defaultEyesSprite = _species.PictureOf("eyes");
        rabbit.angryEyesSprite = _species.PictureOf("eyes-angry");
        rabbit.defaultEyebrowSprite = _species.PictureOf("eyebrows");
        rabbit.angryEyebrowSprite = _species.PictureOf("eyebrows-angry");
        rabbit.defaultMouthSprite = _species.PictureOf("mouth");
        rabbit.angryMouthSprite = _species.PictureOf("mouth-angry");
    }

    /// <summary>Adds hidden spots of dirt: one to the head, which it follows in every move, and the others to the trunk.</summary>
    /// <returns>Where the spots are in each state.</returns>
    private PetDirtPositionsByState[] AddDirt()
    {
        PetPoses.Part[] spots = Poses.DirtIn("Standing");
        string onHead = spots[0].Name;
        var objects = new Dictionary<string, GameObject>();
        foreach (PetPoses.Part spot in spots)
        {
            bool isOnHead = spot.Name == onHead;
            Piece owner = isOnHead ? _head : _trunk;
            Piece dirt = owner.Put(Pictures.Named($"farm/{spot.Name}")).Hidden();
            if (!isOnHead) dirt.Renderer.SortingOrder = DIRT_ORDER;
            objects[spot.Name] = dirt.GameObject;
        }
        return [.. _poses.Select(entry => LayOut(entry.State, Poses[entry.Pose].KeyFrames[0]))];

        PetDirtPositionsByState LayOut(StateType state, PetPoses.Part[] keyFrame) => new()
        {
            petState = state,
            dirtGameObjects = [.. Poses.DirtIn($"{state}").Select(spot => Attach(spot, keyFrame))],
        };

        PetDirtPositionsByState.DirtGameObjects Attach(PetPoses.Part spot, PetPoses.Part[] keyFrame)
        {
            PetPoses.Part owner = spot.Name == onHead ? keyFrame.Single(part => part.Name == HEAD) : FindTrunk(keyFrame);
            PetPoses.Part attached = spot.SeenFrom(owner);
            return new() { gameObject = objects[spot.Name], localPosition = attached.Position, localRotation = -attached.Angle };
        }
    }
}
