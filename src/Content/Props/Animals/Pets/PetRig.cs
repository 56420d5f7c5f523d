using Framework.Extensions.Pets;

namespace Content.Animals;

/// <summary>
/// The body of a pet. Each part is an object of its own, which the animations of <see cref="Species"/> find by its name and move. The head
/// has holders for food, a bone and a hat, and the neck has one for a collar.
/// </summary>
/// <remarks>
/// A species has a picture of its body for each of several poses, such as "body" and "body-sitting". What has to follow the body in every
/// pose is attached to the trunk, which has no picture itself.
/// </remarks>
internal sealed class PetRig
{
    /// <summary>The path from the pet to its parts.</summary>
    public const string PATH = "Picture/Rig";

    /// <summary>The name of the trunk.</summary>
    public const string TRUNK = "trunk";

    private const string HEAD = "head";
    private const float MOUTH_REACH = 60; // pixels: width and height of the box in which the mouth notices food

    // Poses in pets.json.
    private const string STANDING = "Idle";
    private const string DANGLING = "Drag";

    /// <summary>The pose that a pet takes in each state.</summary>
    private static readonly (StateType State, string Pose)[] _poses =
        [(StateType.Standing, STANDING), (StateType.Sitting, "Sit"), (StateType.Sleeping, "Sleep"), (StateType.Dragged, DANGLING)];

    private readonly Species _species;
    private readonly Dictionary<string, Piece> _parts = []; // by their names in the file of poses
    private readonly Piece _trunk;
    private readonly Piece _head;
    private readonly Piece _teeth; // has the holder for a bone in it

    /// <summary>Adds the parts of a pet to its look.</summary>
    public PetRig(Piece look, Species species)
    {
        _species = species;
        Root = look.AddGroup("Rig");

        // All pictures come first: the zone of the body covers them, and the holders are attached to them.
        foreach (string part in Poses.PartNames) _parts[part] = AddPart(part);
        _trunk = Root.AddPivot(TRUNK);
        MoveTo(_trunk, FindTrunk(FirstFrameOf(STANDING)));
        _head = _parts[HEAD];
        Face = new PetFace(_head, species);

        // The zones cover all poses, and so can stay where they are. If they moved with the head, each breath would keep the physics busy.
        Zone body = Holder.AddZone<Zone>(Root, Root.Outline);
        Mouth = AddMouth();
        _teeth = _head.AddPivot("Teeth");
        Teeth = AddCarryingPlace(body);
        Neck = AddNeck(body);
        _head.AddHeadwearHolders(AddCrownZone(), Neck);
    }

    /// <summary>All parts of the body. It wobbles at a tap, and is mirrored when the pet turns.</summary>
    public Piece Root { get; }

    public PetFace Face { get; }

    /// <summary>Takes food.</summary>
    public Holder Mouth { get; }

    /// <summary>Holds a bone or a ball, which the pet carries in its mouth.</summary>
    public Holder Teeth { get; }

    /// <summary>Holds a collar or a bow.</summary>
    public Holder Neck { get; }

    /// <summary>The point by which a hand holds the pet while it dangles, in units from its pivot.</summary>
    public Vector2 Scruff => FirstFrameOf(DANGLING).Single(part => part.Name == PetPoses.NECK).Position;

    private PetPoses Poses => _species.Poses;

    /// <summary>Finds where the trunk is in a key frame: where the picture of the body is.</summary>
    public static PetPoses.Part FindTrunk(PetPoses.Part[] keyFrame) =>
        keyFrame.First(part => part.Name.StartsWith("body", StringComparison.Ordinal));

    public static PetPoses.Part FindHead(PetPoses.Part[] keyFrame) => keyFrame.Single(part => part.Name == HEAD);

    /// <summary>Tells the pet's component which of these objects are which parts of its body, and adds its dirt.</summary>
    public void FitTo(DefaultPet pet)
    {
        Face.FitTo(pet);
        pet.head = _head.GameObject;
        pet.mouthAccessory = _teeth.GameObject;
        pet.neck = _parts[PetPoses.NECK].GameObject;
        pet.tail = FindPart("tail");
        pet.body = FindPart("body");

        // The component calls the near legs the left ones. A bird has only one pair of legs, and a snake has none.
        pet.backLeftLeg = FindPart("leg-back") ?? FindPart("leg");
        pet.backRightLeg = FindPart("leg-back-far") ?? FindPart("leg-far");
        pet.frontLefttLeg = FindPart("leg-front");
        pet.frontRightLeg = FindPart("leg-front-far");

        var dirt = new PetDirt(Poses, _head, _trunk);
        pet.dirtGameObjects = [.. _poses.Select(entry => dirt.LayOut(entry.State, FirstFrameOf(entry.Pose)))];
    }

    private static void MoveTo(Piece part, PetPoses.Part target) => part.MovedTo(target.Position).Turned(target.Angle);

    private PetPoses.Part[] FirstFrameOf(string pose) => Poses[pose].KeyFrames[0];

    /// <returns>Null if this species has no such part.</returns>
    private GameObject? FindPart(string name) => _parts.GetValueOrDefault(name)?.GameObject;

    /// <summary>Adds a part of the body, where the first key frame that shows it has it.</summary>
    private Piece AddPart(string name)
    {
        Piece part = name switch
        {
            HEAD => AddHead(),
            PetPoses.NECK => Root.AddPivot(name).Scaled(Poses.NeckScale),
            _ => AddPicture(name),
        };
        MoveTo(part, Poses.FindFirst(name));
        return part;
    }

    /// <summary>Adds the group to which <see cref="PetFace"/> adds its pictures.</summary>
    private Piece AddHead()
    {
        Piece head = Root.AddGroup(HEAD);
        head.GetOrAdd<SortingGroup>().SortingOrder = Poses.OrderOf(HEAD);
        return head;
    }

    /// <summary>Adds a part that is a picture. It stays empty until the pet takes a pose that shows the part.</summary>
    private Piece AddPicture(string name)
    {
        Piece part = Root.Put(_species.PictureOf(name)).Named(name);
        part.Renderer.SortingOrder = Poses.OrderOf(name);
        bool isShownFirst = PetPoses.Has(FirstFrameOf(STANDING), name);
        if (!isShownFirst) part.IgnoredByFingers().Renderer.Sprite = null; // the animation of another pose gives it its picture
        return part;
    }

    private Holder AddMouth()
    {
        var size = new Vector2(Board.Units(MOUTH_REACH));
        var reach = new Rect(Poses.MouthPosition - size / 2, size);
        Zone zone = Holder.AddZone<Zone>(Root.AddGroup("Nose"), ReachInAllPoses(reach));
        Piece point = Face.Mouth.AddGroup("Eating place").MovedTo(Poses.MouthPosition);
        Holder holder = new Holder(point, zone, Tags.Mouth).Swallows();
        holder.Socket.zone = zone; // by itself, the socket would take the nearest zone above it
        return holder;
    }

    /// <summary>Adds the holder for a bone to the teeth.</summary>
    private Holder AddCarryingPlace(Zone body)
    {
        Piece point = _teeth.AddGroup("Carrying place").MovedTo(Poses.MouthPosition);
        point.GetOrAdd<SortingGroup>().SortingOrder = _head.Transform.ChildCount; // in front of the face
        Holder holder = new Holder(point, body, SocketTagValues.PET_MOUTH_ACCESSROY)
            .Snapping(Snap.AlignToSocket, Snap.AlignToSocket).DropsOldestWhenFull().ReceivesWithSound(Sounds.Food.Munch[1]);

        // The middle of the bone comes between the teeth.
        holder.Socket.receiveData.percentX = 0.5f;
        holder.Socket.receiveData.percentY = 0.5f;
        return holder;
    }

    private Holder AddNeck(Zone body)
    {
        Piece point = _parts[PetPoses.NECK].AddGroup("Collar place");
        point.GetOrAdd<SortingGroup>().SortingOrder = 0; // where the neck is between the other parts
        return new Holder(point, body, SocketTagValues.PET_NECK).DropsOldestWhenFull().ReceivesWithSound(Sounds.Handling.Dress);
    }

    /// <summary>Adds the zone that notices hats. It lies half a head higher than the head, since a hat is held over it.</summary>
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
            Vector2 head = FindHead(FirstFrameOf(pose)).Position;
            foreach (Vector2 corner in Board.CornersOf(part)) corners.Add(head + corner);
        }
        return Board.Around(corners);
    }
}
