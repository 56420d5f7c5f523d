namespace Content;

/// <summary>
/// Torso, arms and legs with all their sockets, from the hips. The framework finds the parts by their names. A mannequin has
/// the same figure without a skin.
/// </summary>
internal sealed class Figure
{
    private const float NECK = 65; // pixels to either side that something is let go beside it

    private readonly BodyKind _kind;
    private readonly Color? _skin;
    private readonly Dictionary<string, CharacterData.ValueCollider> _standing;
    private readonly List<Holder> _holders = [];

    public Figure(Piece hips, BodyKind kind, Color? skin)
    {
        _kind = kind;
        _skin = skin;
        _standing = kind.Value.standingColliders!;
        Piece body = hips.Joint("Body"); // what a blanket hides
        Vector2 build = kind.Joints.Pair("clothes/torso");
        hips.Joint("Build").Scaled(build.X, build.Y); // the second part, whose size a fish's tail takes
        RightLeg = AddLeg(body, Side.Right);
        LeftLeg = AddLeg(body, Side.Left);
        AddTorso(body);
        RightArm = AddArm(body, Side.Right);
        LeftArm = AddArm(body, Side.Left);
        Rect covered = Board.Box(0, (kind.TorsoHeight - NECK) / 2, 2 * NECK, NECK + kind.TorsoHeight); // by what hangs from there
        Keep(hips.WearingPlace("Neck", kind.Joints.Point("neck/at"), covered, Depth.Neck, SocketTagValues.CHARACTER_NECK))
            .Scaled(kind.Joints.Number("neck/scale"));
    }

    public static SocketTag?[] Hands => [Hand(Side.Right), Hand(Side.Left)];

    public Piece RightArm { get; }

    public Piece LeftArm { get; }

    public Piece RightLeg { get; }

    public Piece LeftLeg { get; }

    public CharacterBase.SocketData Sockets => new()
    {
        outfit = SocketFor(SocketTagValues.CHARACTER_OUTFIT),
        neck = SocketFor(SocketTagValues.CHARACTER_NECK),
        hat = SocketFor(SocketTagValues.CHARACTER_HAT),
        wig = SocketFor(SocketTagValues.CHARACTER_WIG),
        mouth = SocketFor(SocketTagValues.CHARACTER_MOUTH),
        face = SocketFor(SocketTagValues.CHARACTER_FACE),
        handRight = SocketFor(Hand(Side.Right)),
        handLeft = SocketFor(Hand(Side.Left)),
        shoeRight = SocketFor(Shoe(Side.Right)),
        shoeLeft = SocketFor(Shoe(Side.Left)),
        gloveRight = SocketFor(Glove(Side.Right)),
        gloveLeft = SocketFor(Glove(Side.Left)),
    };

    public static SocketTag? Hand(Side side) =>
        side == Side.Right ? SocketTagValues.CHARACTER_HAND_RIGHT : SocketTagValues.CHARACTER_HAND_LEFT;

    public static SocketTag? Shoe(Side side) =>
        side == Side.Right ? SocketTagValues.CHARACTER_SHOE_RIGHT : SocketTagValues.CHARACTER_SHOE_LEFT;

    public static SocketTag? Glove(Side side) =>
        side == Side.Right ? SocketTagValues.CHARACTER_GLOVE_RIGHT : SocketTagValues.CHARACTER_GLOVE_LEFT;

    public Holder this[SocketTag? tag] => _holders.Single(holder => holder.Socket.HasTag(tag));

    /// <summary>Counts a socket among its own.</summary>
    public Holder Keep(Holder holder)
    {
        _holders.Add(holder);
        return holder;
    }

    private Socket? SocketFor(SocketTag? tag) => _holders.Find(holder => holder.Socket.HasTag(tag))?.Socket;

    private void AddTorso(Piece body)
    {
        Piece torso = AddPart(body, "Torso", "torso", Depth.Torso, Side.Left);
        AddUnderwear(torso, "Torso Underwear", "vest", Depth.Underwear);
        AddUnderwear(torso, "Pelvis Underwear", "pants", Depth.Underwear);
        AddSocket(torso, "Torso", Depth.Dressing, SocketTagValues.CHARACTER_OUTFIT).Capacity(SocketBase.UNLIMITED)
            .Socket.allowSnapPreview = false;
    }

    private Piece AddLeg(Piece body, Side side)
    {
        Piece leg = AddPart(body, $"Leg {side}", "leg", Depth.Leg, side);
        AddUnderwear(leg, $"Leg {side} Underwear", "pants-leg", Depth.LegUnderwear);
        Piece shoe = AddSocket(leg, $"Shoe {side}", Depth.Shoe, Shoe(side)).Scaled(_kind.Joints.Number("leg/shoe/scale"));
        shoe.GetOrAdd<SortingGroup>().IsEnabled = false; // what is worn there is at a depth of its own: socks are under the trousers
        return leg;
    }

    private Piece AddArm(Piece body, Side side)
    {
        Piece arm = AddPart(body, $"Arm {side}", "arm", Depth.Arm, side);
        AddSocket(arm, $"Glove {side}", Depth.Glove, Glove(side)).Scaled(_kind.Joints.Number("arm/glove/scale"));

        Holder hand = AddSocket(arm, $"Hand {side}", Depth.Held, Hand(side)).Sounding(Sounds.Handle.Snap);
        // The arm reaches out instead.
        hand.Socket.discardOldestItem = false;
        hand.Socket.allowSnapPreview = false;
        hand.Socket.receiveData.snapRotation = true;
        if (_skin is not null) AddThumb(hand, side);
        return arm;
    }

    // It hangs on the hand's socket, so that it lies over what is held wherever the hand is; its pivot is the shoulder.
    private void AddThumb(Holder hand, Side side)
    {
        Piece thumb = hand.Layer("Thumb", _kind.Picture("thumb"), Depth.Held, _skin).Hidden();
        thumb.Renderer.FlipX = side == Side.Right;
        thumb.Renderer.SortingLayerId = SortingLayers.INTERACTIVE;
        Quaternion asTheArm = Rotations.AboutZ(_standing[$"Arm {side}"].rotation);
        thumb.MovedTo(Vector2.Transform(-_kind.Joints.Point("arm/hand/holding", side), asTheArm));
        thumb.Transform.LocalRotation = asTheArm;
        hand.Received.Shows(thumb);
        hand.Emptied.Hides(thumb);

        Holder glove = this[Glove(side)];
        SpriteRenderer bare = thumb.Renderer;
        glove.Received.Event.WireSet(() => bare.IsEnabled, false);
        glove.Emptied.Event.WireSet(() => bare.IsEnabled, true);
    }

    // Only the picture and the clothes are mirrored: what the sockets hold is not.
    private Piece AddPart(Piece body, string name, string picture, Depth depth, Side side)
    {
        Piece part = body.Layer(name, _skin is null ? null : _kind.Picture(picture), depth, _skin);
        part.Renderer.FlipX = side == Side.Right;
        _standing.GetValueOrDefault(name)?.Apply(part.Transform);

        Vector2 fit = _kind.Joints.Pair($"clothes/{picture}");
        Piece clothes = part.Joint($"{name} Outfit").Scaled(fit.X * (int)side, fit.Y);
        if (depth == Depth.Arm) clothes.Add<SortingGroup>().SortingOrder = (int)Depth.Sleeves;
        return part;
    }

    private void AddUnderwear(Piece part, string name, string picture, Depth depth)
    {
        if (_skin is not null) part.Layer(name, _kind.Picture(picture), depth).Renderer.FlipX = part.Renderer.FlipX;
    }

    private Holder AddSocket(Piece part, string name, Depth depth, SocketTag? tag)
    {
        Holder holder = part.WearingPlace(name, default, default, depth, tag);
        _standing[holder.GameObject.Name].Apply(holder.Transform);
        return Keep(holder);
    }
}
