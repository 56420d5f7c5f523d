namespace Content;

/// <summary>
/// A place that takes things or people and keeps them, such as a seat, a hook or the inside of a bag. It consists of a socket and a zone: a
/// thing that is let go over the zone snaps into the socket if the two share a tag. <see cref="Holding"/> makes the usual holders.
/// </summary>
public sealed class Holder : ToyHolder
{
    private const float SNAP_SECONDS = 0.16f;

    private static readonly (float Time, float Way)[] _snapping = [(0, 0), (0.7f, 1.08f), (1, 1)]; // a little too far, and back

    /// <summary>Makes a holder with a zone of its own.</summary>
    /// <param name="point">A new group at the point to which things snap.</param>
    /// <param name="zone">The box in which a thing can be let go, in units from the point.</param>
    /// <param name="tags">The holder takes things with one of these tags.</param>
    public Holder(Piece point, Rect zone, params SocketTag?[] tags) : this(point, zone, point.Add<Socket>, tags) { }

    /// <summary>Makes a holder with a zone of its own and a special kind of socket.</summary>
    /// <param name="addSocket">Adds the socket to the point, once that has its zone.</param>
    public Holder(Piece point, Rect zone, Func<Socket> addSocket, params SocketTag?[] tags)
        : this(point, AddZone<Zone>(point, zone), addSocket(), tags) { }

    /// <summary>Makes a holder that shares its zone with others.</summary>
    /// <param name="zone">A <see cref="ZoneSocketDistributor"/> if each thing should get into only one of them.</param>
    public Holder(Piece point, Zone zone, params SocketTag?[] tags) : this(point, zone, point.Add<Socket>(), tags)
    {
        if (zone is not ZoneSocketDistributor distributor) return;
        distributor.sockets = [.. distributor.sockets, Socket];

        // Keeps the distributor from searching for sockets by itself. It would also find the inside of a bag that hangs on one of its
        // hooks.
        distributor.firstStart = true;
    }

    private Holder(Piece point, Zone zone, Socket socket, SocketTag?[] tags) : base(point.GameObject)
    {
        Zone = zone;
        Socket = socket;
        Socket.tags = [.. tags.OfType<SocketTag>()];
        Socket.maxAcceptedItems = 1;
        Socket.receiveData.snapDuration = SNAP_SECONDS;
        Socket.receiveData.easeCurve = AnimationCurve.Through(_snapping);
        Snapping(Snap.PivotToSocket, Snap.PivotToSocket);
    }

    public Zone Zone { get; }

    public Socket Socket { get; }

    /// <summary>
    /// A thing comes to rest in this holder. This is also raised at the first visit, for each toy that the place has put here.
    /// </summary>
    public Moment Received => new(Socket.handlerReceived, this, this);

    /// <summary>A finger lets a thing go, and this holder takes it.</summary>
    public Moment GivenByFinger => new(Socket.draggableDrop, this, this);

    /// <summary>A thing leaves this holder. Others may still be in it.</summary>
    public Moment ThingLeft => new(Socket.handlerRemoved, this, this);

    /// <summary>A thing that this holder would take is carried over it.</summary>
    public Moment HeldOver => new(Socket.draggableEnter, this, this);

    /// <summary>Adds a zone, which notices what is carried over a box.</summary>
    /// <param name="box">In units from the point.</param>
    public static T AddZone<T>(Piece point, Rect box) where T : Zone, new()
    {
        point.GameObject.Layer = LayerTable.ZONE;
        point.GameObject.AddTrigger(box);
        return point.Add<T>();
    }

    /// <summary>Shows a part of the furniture while a thing that this holder would take is held over it.</summary>
    public Holder ShowsWhileHeldOver(Piece glow)
    {
        // draggableEnter isn't enough: it is not raised if the holder would take the thing only a moment later, as when a lid opens.
        this.When(Socket.draggableStay).Shows(glow.Hidden());
        this.When(Socket.draggableExit).Hides(glow);
        return this;
    }

    /// <summary>Shows one part while this holder is empty, and another while something is in it. It must be for one thing only.</summary>
    public Holder ShowsEmptyOrFull(Piece empty, Piece full)
    {
        Received.Shows(full.Hidden()).Hides(empty);
        ThingLeft.Shows(empty).Hides(full);
        return this;
    }

    /// <summary>Turns a switch on while something is in this holder, which must be for one thing only.</summary>
    public Holder TurnsOnWhileFull(Switch state)
    {
        Received.TurnsOn(state);
        ThingLeft.TurnsOff(state);
        return this;
    }

    /// <summary>
    /// Keeps a thing under the finger while it is held over this holder. Otherwise, it shows where it would come to rest.
    /// </summary>
    public Holder WithoutPreview()
    {
        Socket.allowSnapPreview = false;
        return this;
    }

    /// <summary>
    /// Opens a flap in front of this holder while something is in it. The flap opens when a thing begins to move here, and not when it has
    /// arrived: the thing would be seen to pass through the shut flap.
    /// </summary>
    public Holder HasFlap(Switch open)
    {
        this.When(Socket.handlerReceiving).TurnsOn(open);
        ThingLeft.TurnsOff(open);
        return this;
    }

    /// <summary>Sets how many things this holder takes: <see cref="SocketBase.UNLIMITED"/> for any number.</summary>
    public Holder Capacity(int count)
    {
        Socket.maxAcceptedItems = count;
        return this;
    }

    /// <summary>Makes a full holder drop its oldest thing for a new one.</summary>
    public Holder DropsOldestWhenFull()
    {
        Socket.discardOldestItem = true;
        return this;
    }

    /// <summary>Replaces the tags of this holder, which decide what it takes.</summary>
    public Holder TakesOnly(params SocketTag?[] tags)
    {
        Socket.tags = [.. tags.OfType<SocketTag>()];
        return this;
    }

    /// <summary>Keeps out grown-ups and teenagers, who don't fit into this holder.</summary>
    public Holder ForChildren()
    {
        SocketLimiter limiter = Add<SocketLimiter>();
        limiter.limitingType = SocketLimiter.LimitingType.ByCharacterAge;
        limiter.filteringType = SocketLimiter.FilteringType.Exclude;
        limiter.ageList = [CharacterAge.Adult, CharacterAge.Teen];
        return this;
    }

    /// <summary>Makes this a seat for the smallest: babies, pets and dolls.</summary>
    public Holder ForBabies() => TakesOnly(SocketTagValues.AREA_CHARACTER_SITTING_BABY, SocketTagValues.AREA_PET_SITTING);

    /// <summary>Sets the sound of a thing that comes into this holder. By default, each thing has its own.</summary>
    public Holder ReceivesWithSound(SoundAsset sound)
    {
        Socket.receiveData.receiveSound = sound;
        return this;
    }

    /// <summary>Makes things stand with their lowest point at the point of this holder. By default, their pivot is there.</summary>
    public Holder HoldsByTheFoot() => Snapping(Snap.PivotToSocket, Snap.BaseToSocket);

    /// <summary>Keeps fingers from putting things into this holder until its zone is enabled. Components still can.</summary>
    public Holder ClosedToFingers()
    {
        Zone.zoneCollider.IsEnabled = false;
        return this;
    }

    /// <summary>Hides whatever would stick out below this holder, as feet or a long tail below a basket.</summary>
    /// <param name="pixels">How far below its point the holder ends.</param>
    public Holder HidesBelow(float pixels)
    {
        GetOrAdd<SocketBottom>().height = -Board.Units(pixels);
        return this;
    }

    /// <summary>Hides whatever would stick out above this holder, as a tall hat out of a roof.</summary>
    /// <param name="pixels">How far above its point the holder ends.</param>
    public Holder HidesAbove(float pixels)
    {
        GetOrAdd<SocketTop>().height = Board.Units(pixels);
        return this;
    }

    /// <summary>Sets which point of a thing comes to the holder's point, across and up.</summary>
    public Holder Snapping(Snap x, Snap y)
    {
        Socket.receiveData.snapAxisX = x;
        Socket.receiveData.snapAxisY = y;
        return this;
    }

    /// <summary>Makes this holder take only what is clearly meant for it: the thing's pivot or the finger must be in the zone.</summary>
    public Holder RequiresExactAim()
    {
        Socket.receivingRestrictions = SocketBase.ReceivingRestrictions.PivotIsInside;
        return this;
    }

    /// <inheritdoc/>
    /// <remarks>
    /// At the first visit, the socket would move the toy to the same position by itself. But a toy that was thrown away comes back to where
    /// it was built, so it has to be built there.
    /// </remarks>
    internal override void Settle(Toy toy)
    {
        bool fits = toy.Handler.tagData.Any(entry => Socket.HasTag(entry.tag));
        if (!fits) toy.FitsInto(Socket.tags[0]);

        // A holder that snaps in any other way leaves the toy where content has added it.
        ReceiveData snap = Socket.receiveData;
        if (snap.snapAxisY == Snap.BaseToSocket) toy.Transform.LocalY = -toy.Outline.Min.Y;
        if (snap.snapAxisY == Snap.AlignToSocket)
            toy.Transform.LocalY = snap.snapOffset.Y - toy.Outline.Min.Y - toy.Outline.Height * snap.percentY;
        if (snap.snapAxisX == Snap.AlignToSocket) toy.Transform.LocalX = -toy.Outline.Center.X; // content only uses the middle
        toy.Draggable.sortingGroup.SortingOrder = toy.Transform.SiblingIndex;
    }
}
