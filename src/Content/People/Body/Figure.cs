namespace Content;

/// <summary>
/// The torso, arms and legs of a person or a mannequin, with the sockets for clothes, shoes, gloves and held things. The pivot is between
/// the hips. The head is added by <see cref="Heads"/>.
/// </summary>
/// <remarks>The framework finds the parts by their names, which are those in <see cref="Layouts"/>.</remarks>
internal sealed class Figure
{
    private readonly BodyKind _kind;
    private readonly Color? _skin;
    private readonly Dictionary<string, CharacterData.ValueCollider> _standingLayout;
    private readonly List<Holder> _holders = [];

    /// <param name="hips">The part to which the body is added.</param>
    /// <param name="skin">Null for a mannequin: only its clothes are seen.</param>
    public Figure(Piece hips, BodyKind kind, Color? skin)
    {
        _kind = kind;
        _skin = skin;
        _standingLayout = kind.Value.standingColliders!;
        Piece body = hips.AddPivot("Body"); // is hidden while the person lies under a blanket
        AddBuild(hips); // must be the second part of the hips

        RightLeg = AddLeg(body, Side.Right);
        LeftLeg = AddLeg(body, Side.Left);
        AddTorso(body);
        RightArm = AddArm(body, Side.Right);
        LeftArm = AddArm(body, Side.Left);
        AddNeckSocket(hips);
    }

    public static SocketTag?[] HandTags => [HandTag(Side.Right), HandTag(Side.Left)];

    public Piece RightArm { get; }

    public Piece LeftArm { get; }

    public Piece RightLeg { get; }

    public Piece LeftLeg { get; }

    /// <summary>All sockets of the body, as the framework wants them. Those that the body doesn't have are null.</summary>
    public CharacterBase.SocketData Sockets => new()
    {
        outfit = FindSocket(SocketTagValues.CHARACTER_OUTFIT),
        neck = FindSocket(SocketTagValues.CHARACTER_NECK),
        hat = FindSocket(SocketTagValues.CHARACTER_HAT),
        wig = FindSocket(SocketTagValues.CHARACTER_WIG),
        mouth = FindSocket(SocketTagValues.CHARACTER_MOUTH),
        face = FindSocket(SocketTagValues.CHARACTER_FACE),
        handRight = FindSocket(HandTag(Side.Right)),
        handLeft = FindSocket(HandTag(Side.Left)),
        shoeRight = FindSocket(ShoeTag(Side.Right)),
        shoeLeft = FindSocket(ShoeTag(Side.Left)),
        gloveRight = FindSocket(GloveTag(Side.Right)),
        gloveLeft = FindSocket(GloveTag(Side.Left)),
    };

    public static SocketTag? HandTag(Side side) =>
        side == Side.Right ? SocketTagValues.CHARACTER_HAND_RIGHT : SocketTagValues.CHARACTER_HAND_LEFT;

    public static SocketTag? ShoeTag(Side side) =>
        side == Side.Right ? SocketTagValues.CHARACTER_SHOE_RIGHT : SocketTagValues.CHARACTER_SHOE_LEFT;

    public static SocketTag? GloveTag(Side side) =>
        side == Side.Right ? SocketTagValues.CHARACTER_GLOVE_RIGHT : SocketTagValues.CHARACTER_GLOVE_LEFT;

    /// <summary>The holder whose socket has this tag.</summary>
    public Holder this[SocketTag? tag] => _holders.Single(holder => holder.Socket.HasTag(tag));

    /// <summary>Makes a holder, such as that for a hat, one of the body's own, so that it can be found by its tag.</summary>
    /// <returns>The holder.</returns>
    public Holder Register(Holder holder)
    {
        _holders.Add(holder);
        return holder;
    }

    private Socket? FindSocket(SocketTag? tag) => _holders.Find(holder => holder.Socket.HasTag(tag))?.Socket;

    /// <summary>
    /// Adds an empty part whose scale only tells how broad the body is. <see cref="CharacterFishTail"/> takes its own size from there, and
    /// finds it as the second part of the hips.
    /// </summary>
    private void AddBuild(Piece hips)
    {
        Vector2 scale = _kind.Rig.Pair("clothes/torso");
        hips.AddPivot("Build").Scaled(scale.X, scale.Y);
    }

    private void AddTorso(Piece body)
    {
        const Side NOT_MIRRORED = Side.Left;

        Piece torso = AddPart(body, "Torso", "torso", Depth.Torso, NOT_MIRRORED);
        AddPlaceForClothes(torso, "torso", NOT_MIRRORED);
        AddUnderwear(torso, "Torso Underwear", "vest", Depth.Underwear);
        AddUnderwear(torso, "Pelvis Underwear", "pants", Depth.Underwear);
        Holder clothes = AddSocket(torso, "Torso", Depth.Dressing, SocketTagValues.CHARACTER_OUTFIT);
        clothes.Capacity(SocketBase.UNLIMITED); // the clothes themselves decide which others they replace
        clothes.Socket.allowSnapPreview = false; // a garment stays under the finger until it is put on
    }

    private Piece AddLeg(Piece body, Side side)
    {
        Piece leg = AddLimb(body, $"Leg {side}", "leg", Depth.Leg, side);
        AddPlaceForClothes(leg, "leg", side);
        AddUnderwear(leg, $"Leg {side} Underwear", "pants-leg", Depth.LegUnderwear);
        Piece shoe = AddSocket(leg, $"Shoe {side}", Depth.Shoe, ShoeTag(side)).Scaled(_kind.Rig.Number("leg/shoe/scale"));

        // Each thing on a foot sorts itself among the clothes: a sock is under the trousers, and a shoe over them.
        shoe.GetOrAdd<SortingGroup>().IsEnabled = false;
        return leg;
    }

    private Piece AddArm(Piece body, Side side)
    {
        Piece arm = AddLimb(body, $"Arm {side}", "arm", Depth.Arm, side);
        AddPlaceForClothes(arm, "arm", side).Add<SortingGroup>().SortingOrder = (int)Depth.AllSleeves;

        // The thumb looks for the socket of the glove, so this must come before the hand.
        AddSocket(arm, $"Glove {side}", Depth.Glove, GloveTag(side)).Scaled(_kind.Rig.Number("arm/glove/scale"));

        Holder hand = AddSocket(arm, $"Hand {side}", Depth.Held, HandTag(side)).ReceivesWithSound(Sounds.Handling.Snap);
        hand.Socket.discardOldestItem = false;
        hand.Socket.allowSnapPreview = false; // instead, the arm reaches out for a thing that is carried past
        hand.Socket.receiveData.snapRotation = true; // things turn upright in the hand
        if (_skin is not null) AddThumb(hand, side);
        return arm;
    }

    private void AddNeckSocket(Piece hips)
    {
        const float REACH = 65; // pixels to either side of the neck, and above it

        // What is worn round the neck hangs down to the hips. So it is put on when it is let go anywhere between there and the neck.
        float reachDown = _kind.TorsoHeight;
        Rect zone = Board.Box(0, (reachDown - REACH) / 2, width: 2 * REACH, height: REACH + reachDown);
        Holder neck = hips.AddBodySocket("Neck", _kind.Rig.Point("neck/at"), zone, Depth.Neck, SocketTagValues.CHARACTER_NECK);
        Register(neck).Scaled(_kind.Rig.Number("neck/scale"));
    }

    /// <summary>
    /// Adds the thumb that lies over a held thing. It is a part of the hand's socket, and so moves with the hand.
    /// </summary>
    private void AddThumb(Holder hand, Side side)
    {
        Piece thumb = hand.AddLayer("Thumb", _kind.Picture("thumb"), Depth.Held, _skin).Hidden();
        SpriteRenderer renderer = thumb.Renderer;
        renderer.FlipX = side == Side.Right;
        renderer.SortingLayerId = SortingLayers.INTERACTIVE;
        MoveFromHandToShoulder(thumb, side);

        hand.Received.Shows(thumb);
        hand.ThingLeft.Hides(thumb);

        // A glove covers the bare thumb.
        Holder glove = this[GloveTag(side)];
        glove.Received.Event.WireSet(() => renderer.IsEnabled, false);
        glove.ThingLeft.Event.WireSet(() => renderer.IsEnabled, true);
    }

    /// <summary>
    /// Moves a part of a hand's socket to the shoulder, where the pictures of thumb and arm have their pivot, and gives it the angle of the
    /// arm. The socket is turned back by that angle, so that held things are upright.
    /// </summary>
    private void MoveFromHandToShoulder(Piece part, Side side)
    {
        Quaternion angleOfArm = Rotations.AboutZ(_standingLayout[$"Arm {side}"].rotation);
        Vector2 fromShoulderToHand = _kind.Rig.Point("arm/hand/holding", side);
        part.MovedTo(Vector2.Transform(-fromShoulderToHand, angleOfArm));
        part.Transform.LocalRotation = angleOfArm;
    }

    /// <summary>Adds an arm or a leg, whose position is in <see cref="Layouts"/>.</summary>
    private Piece AddLimb(Piece body, string name, string picture, Depth depth, Side side)
    {
        Piece limb = AddPart(body, name, picture, depth, side);
        _standingLayout[name].Apply(limb.Transform);
        return limb;
    }

    /// <summary>
    /// Adds a part of the body. Its picture is drawn for the left side, and mirrored for the right one. The part itself isn't mirrored,
    /// because that would mirror what its sockets hold.
    /// </summary>
    private Piece AddPart(Piece body, string name, string picture, Depth depth, Side side)
    {
        Piece part = body.AddLayer(name, _skin is null ? null : _kind.Picture(picture), depth, _skin);
        part.Renderer.FlipX = side == Side.Right;
        return part;
    }

    /// <summary>Adds an empty part to a part of the body. Clothes add their pictures there, mirrored on the right side.</summary>
    /// <param name="size">The name in the rig of the clothes' size.</param>
    private Piece AddPlaceForClothes(Piece part, string size, Side side)
    {
        Vector2 scale = _kind.Rig.Pair($"clothes/{size}");
        int mirroring = (int)side; // -1 on the right side
        return part.AddPivot($"{part.GameObject.Name} Outfit").Scaled(scale.X * mirroring, scale.Y);
    }

    private void AddUnderwear(Piece part, string name, string picture, Depth depth)
    {
        bool isMannequin = _skin is null;
        if (isMannequin) return;
        part.AddLayer(name, _kind.Picture(picture), depth).Renderer.FlipX = part.Renderer.FlipX;
    }

    /// <summary>Adds a socket whose position and zone are in <see cref="Layouts"/>.</summary>
    private Holder AddSocket(Piece part, string name, Depth depth, SocketTag? tag)
    {
        Holder holder = part.AddBodySocket(name, at: default, zone: default, depth, tag);
        _standingLayout[holder.GameObject.Name].Apply(holder.Transform);
        return Register(holder);
    }
}
