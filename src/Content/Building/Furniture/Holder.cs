namespace Content;

/// <summary>A socket with its zone: it takes the things let go over it that have one of its tags.</summary>
public sealed class Holder : ToyHolder
{
    private const float SNAP_SECONDS = 0.16f;

    /// <param name="point">A new thing at the point that things snap to.</param>
    /// <param name="zone">Where it notices them, in units from there.</param>
    public Holder(Piece point, Rect zone, params SocketTag?[] tags) : this(point, zone, point.Add<Socket>, tags) { }

    /// <summary>The same with a special kind of socket.</summary>
    public Holder(Piece point, Rect zone, Func<Socket> addSocket, params SocketTag?[] tags)
        : this(point, AddZone<Zone>(point, zone), addSocket(), tags) { }

    /// <summary>One of several below a zone that they share.</summary>
    public Holder(Piece point, Zone zone, params SocketTag?[] tags) : this(point, zone, point.Add<Socket>(), tags)
    {
        // Left to itself, it would share things out to the inside of a bag that hangs there, too.
        if (zone is ZoneSocketDistributor shared)
        {
            shared.sockets = [.. shared.sockets, Socket];
            shared.firstStart = true;
        }
    }

    private Holder(Piece point, Zone zone, Socket socket, SocketTag?[] tags) : base(point.GameObject)
    {
        Zone = zone;
        Socket = socket;
        Socket.tags = [.. tags.OfType<SocketTag>()];
        Socket.maxAcceptedItems = 1;
        Socket.receiveData.snapDuration = SNAP_SECONDS;
        Socket.receiveData.easeCurve = AnimationCurve.Through((0, 0), (0.7f, 1.08f), (1, 1));
        Snapping(Snap.PivotToSocket, Snap.PivotToSocket);
    }

    public Zone Zone { get; }

    public Socket Socket { get; }

    /// <summary>A thing has come to rest in it; at the first visit, also those that it is furnished with.</summary>
    public Moment Received => new(Socket.handlerReceived, this, this);

    /// <summary>A finger has let a thing go, and it takes that.</summary>
    public Moment Given => new(Socket.draggableDrop, this, this);

    public Moment Emptied => new(Socket.handlerRemoved, this, this);

    /// <summary>A thing that it would take is carried over it.</summary>
    public Moment Entered => new(Socket.draggableEnter, this, this);

    /// <summary>Lets a thing notice what is carried over a box, in units from its pivot.</summary>
    public static T AddZone<T>(Piece point, Rect box) where T : Zone, new()
    {
        point.GameObject.Layer = LayerTable.ZONE;
        point.GameObject.AddTrigger(box);
        return point.Add<T>();
    }

    /// <summary>Shows a part of its furniture while a thing that it would take is held over it.</summary>
    public Holder Glows(Piece glow)
    {
        this.When(Socket.draggableStay).Shows(glow.Hidden());
        this.When(Socket.draggableExit).Hides(glow);
        return this;
    }

    /// <summary>One part is there while it is empty, and the other while something is in it.</summary>
    public Holder Looks(Piece empty, Piece full)
    {
        Received.Shows(full.Hidden()).Hides(empty);
        Emptied.Shows(empty).Hides(full);
        return this;
    }

    /// <summary>The switch is on while something is in it.</summary>
    public Holder Works(Switch state)
    {
        Received.TurnsOn(state);
        Emptied.TurnsOff(state);
        return this;
    }

    /// <summary>A thing held over it stays under the finger, and does not show where it would come to rest.</summary>
    public Holder WithoutPreview()
    {
        Socket.allowSnapPreview = false;
        return this;
    }

    /// <summary>
    /// The switch opens a flap before it, already as something comes: what a shut one hides would hang above that, to be seen.
    /// </summary>
    public Holder HasFlap(Switch open)
    {
        this.When(Socket.handlerReceiving).TurnsOn(open);
        Emptied.TurnsOff(open);
        return this;
    }

    /// <summary>How many it takes; <see cref="SocketBase.UNLIMITED"/> for any number.</summary>
    public Holder For(int count)
    {
        Socket.maxAcceptedItems = count;
        return this;
    }

    /// <summary>When full, it drops the oldest thing before it to make room.</summary>
    public Holder Swapping()
    {
        Socket.discardOldestItem = true;
        return this;
    }

    /// <summary>It takes these tags in place of those that it had.</summary>
    public Holder Taking(params SocketTag?[] tags)
    {
        Socket.tags = [.. tags.OfType<SocketTag>()];
        return this;
    }

    /// <summary>Grown-ups and teenagers don't fit.</summary>
    public Holder ForChildren()
    {
        SocketLimiter limiter = Add<SocketLimiter>();
        limiter.limitingType = SocketLimiter.LimitingType.ByCharacterAge;
        limiter.filteringType = SocketLimiter.FilteringType.Exclude;
        limiter.ageList = [CharacterAge.Adult, CharacterAge.Teen];
        return this;
    }

    /// <summary>Only babies, pets and dolls do.</summary>
    public Holder ForBabies() => Taking(SocketTagValues.AREA_CHARACTER_SITTING_BABY, SocketTagValues.AREA_PET_SITTING);

    /// <summary>The sound of a thing arriving, in place of the thing's own.</summary>
    public Holder Sounding(SoundAsset sound)
    {
        Socket.receiveData.receiveSound = sound;
        return this;
    }

    /// <summary>What comes into it stands with its foot at the point.</summary>
    public Holder ByTheFoot() => Snapping(Snap.PivotToSocket, Snap.BaseToSocket);

    /// <summary>Nobody can put a thing into it until its zone is enabled: only what is told to comes there.</summary>
    public Holder Closed()
    {
        Zone.zoneCollider.IsEnabled = false;
        return this;
    }

    /// <summary>Nothing of what is in it shows further below its point than that: neither feet below a basket nor a long tail.</summary>
    public Holder EndsBelow(float pixels)
    {
        Own<SocketBottom>().height = -Board.Units(pixels);
        return this;
    }

    /// <summary>Nothing of what is in it shows further above its point than that: no tall hat sticks out of a roof.</summary>
    public Holder EndsAbove(float pixels)
    {
        Own<SocketTop>().height = Board.Units(pixels);
        return this;
    }

    public Holder Snapping(Snap x, Snap y)
    {
        Socket.receiveData.snapAxisX = x;
        Socket.receiveData.snapAxisY = y;
        return this;
    }

    /// <summary>It takes a thing whose pivot is in the zone, or that a finger lets go there, not one that merely brushes it.</summary>
    public Holder Choosy()
    {
        Socket.receivingRestrictions = SocketBase.ReceivingRestrictions.PivotIsInside;
        return this;
    }

    // The socket would snap it there by itself, but a thing grows back where it was authored.
    internal override void Settle(Toy toy)
    {
        if (!toy.Handler.tagData.Any(entry => Socket.HasTag(entry.tag))) toy.Tagged(Socket.tags[0]);

        ReceiveData snap = Socket.receiveData;
        if (snap.snapAxisY == Snap.BaseToSocket) toy.Transform.LocalY = -toy.Outline.Min.Y;
        if (snap.snapAxisY == Snap.AlignToSocket)
            toy.Transform.LocalY = snap.snapOffset.Y - toy.Outline.Min.Y - toy.Outline.Height * snap.percentY;
        if (snap.snapAxisX == Snap.AlignToSocket) toy.Transform.LocalX = -toy.Outline.Center.X;
        toy.Draggable.sortingGroup.SortingOrder = toy.Transform.SiblingIndex;
    }
}
