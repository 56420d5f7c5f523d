namespace Content;

/// <summary>
/// A thing to carry. Any toy wobbles and sounds when tapped, casts a shadow where it stands, darkens at night, and goes into
/// hands, bags, boxes and bins.
/// </summary>
public sealed class Toy
{
    internal const string SHADOW = "Shadow";

    private const float SHADOW_OF_WIDTH = 0.46f; // of the toy's width
    private const float SHADOW_ROUNDNESS = 1.17f; // of the picture's height
    private const float LYING_ANGLE = 75;
    private const float PICK_UP_VOLUME = 0.5f;
    private const float CHIN_TO_PILLOWS_END = 68; // pixels, of people

    private readonly Piece _shadow;
    private readonly BoxCollider2D _touchBox;
    private ToyHolder? _home;

    /// <summary>A toy in no holder: for a template, or for <see cref="ToyHolder.Take"/>.</summary>
    /// <param name="body">What wobbles at a tap, if it is but a part of its look.</param>
    public Toy(string name, Stuff stuff, Action<Piece> look, Func<Piece>? body = null)
    {
        Stuff = stuff;
        Root = Piece.Of(new GameObject(name) { Layer = LayerTable.OBJECT_INTERACTIVE }).Lit();
        Look = Root.Thing("Picture"); // first and at zero: previews, pouring and growing back move that child
        look(Look);
        _shadow = Root.Put(Pictures.Common.Shadow).Named(SHADOW).Unmeasured();
        _shadow.Renderer.SortingOrder = -1;

        Root.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        Root.Add<SortingGroup>().SetInteractiveSortingLayer();
        _touchBox = GameObject.AddTrigger(default);
        Root.Add<BoxCollider2D>();
        Draggable = Root.Add<Draggable>();
        Draggable.dropSound = stuff.Landing;
        Draggable.customDropSound = stuff.OwnLanding;
        Handler = Root.Add<DraggableSocketHandler>();
        Events = Root.Add<DraggableEvents>();

        Refit().Tagged(SocketTagValues.CHARACTER_HAND_LEFT, SocketTagValues.CHARACTER_HAND_RIGHT)
            .Tagged(SocketTagValues.SHELF, SocketTagValues.CONTAINER_BAG, SocketTagValues.SANITARY_TRASHCAN);
        Says(stuff.Knock);
        if (stuff == Stuff.Cloth) Washable().Hangs();
        Tapped.Wobbles(body?.Invoke()).Event.WireCall(() => Voice.PlayNext(1, is3D: true, lockIt: false));
        PickedUp.Sounds(Sounds.Handle.PickUp, PICK_UP_VOLUME).Hides(_shadow);
        PutDown.Shows(_shadow);
        Landed.Shows(_shadow);
    }

    public GameObject GameObject => Root.GameObject;

    public Transform Transform => Root.Transform;

    /// <summary>The toy itself, which is never scaled or turned for long.</summary>
    public Piece Root { get; }

    /// <summary>All its pictures. After adding some, <see cref="Refit"/>.</summary>
    public Piece Look { get; }

    /// <summary>The hindmost of them, and the only one of a plain toy.</summary>
    public Piece FirstPicture => Look.Parts[0];

    public Stuff Stuff { get; }

    /// <summary>How much larger it is than it was drawn.</summary>
    internal float Scale => FirstPicture.Transform.LocalScale.Y;

    /// <summary>Where it takes others along: what is in a bag, who sits on an air bed. Only what <c>Carries</c> has one.</summary>
    public Holder Inside
    {
        get => field ?? throw new InvalidOperationException($"'{GameObject.Name}' takes nobody along. Say first what it Carries.");
        internal set;
    }

    public Draggable Draggable { get; }

    public DraggableSocketHandler Handler { get; }

    public DraggableEvents Events { get; }

    /// <summary>The box around its pictures, in units from its pivot.</summary>
    public Rect Outline { get; private set; }

    /// <summary>How high up in the world it stands, however it leans.</summary>
    public float Foot => Draggable.supportCollider.Bounds.Min.Y;

    public Moment Tapped => When(Draggable.pointerTap);

    public Moment PickedUp => When(Events.pointerMoved);

    /// <summary>It was let go on the floor, and stays there.</summary>
    public Moment PutDown => When(Events.placed);

    /// <summary>A fall has ended.</summary>
    public Moment Landed => When(Events.fell);

    /// <summary>The finger has left it, wherever that was.</summary>
    public Moment LetGo => When(Draggable.pointerUp);

    private DataHolderAudio Voice => Root.Own<DataHolderAudio>();

    /// <inheritdoc cref="Toy(string, Stuff, Action{Piece}, Func{Piece}?)"/>
    public static Toy Loose(Picture picture, Stuff stuff, float high = 0) => new(picture.Value.Name, stuff, look =>
    {
        Piece put = look.Put(picture);
        if (high > 0) put.High(high);
    });

    /// <summary>For a static readonly field: what a spawner makes copies of. Its name is part of the save format.</summary>
    public static Asset<GameObject> Template(string name, Func<Toy> make) =>
        new($"Toys/{name}", () => make().Shadowless().GameObject);

    /// <summary>The event of a component that was added to it, as one of its moments.</summary>
    public Moment When(FrameworkEventBase wired) => new(wired, Root, Look);

    public Toy Named(string name) => With(() => Root.Named(name));

    /// <summary>What it says when tapped, in place of the knock of its stuff; several, in turn.</summary>
    public Toy Says(params SoundAsset[] sounds) => With(() =>
    {
        Voice.values = [.. sounds.Clips()];
        Voice.currentIndex = -1;
    });

    public Toy Mirrored() => WithEachPicture(picture =>
    {
        picture.LocalScale = picture.LocalScale * new Vector3(-1, 1, 1);
        picture.LocalX = -picture.LocalX;
        picture.LocalAngle = -picture.LocalAngle;
    });

    /// <summary>Turns its pictures clockwise for good.</summary>
    public Toy Turned(float degrees) => WithEachPicture(picture => picture.LocalAngle -= degrees);

    /// <summary>It leans that much, clockwise, until it is first picked up.</summary>
    public Toy Leaning(float degrees) => With(() =>
    {
        Root.Turned(degrees);
        _home?.Settle(this);
    });

    public Toy Tinted(Color color) => With(() => Look.Tinted(color));

    /// <summary>It has no shadow until it is first put down: it lies on something soft, or floats.</summary>
    public Toy Shadowless() => With(() =>
    {
        _shadow.Hidden();
        if (_home is not null) RememberShadow();
    });

    /// <summary>Gives it a shadow of that half width, for a thing that is much narrower at its foot.</summary>
    public Toy StandingOn(float radius) => With(() => ScaleShadow(Board.Units(radius)));

    /// <summary>Moves its shadow by so many pixels, for a thing that leans, or lies flat.</summary>
    public Toy ShadowMoved(float x, float y) => With(() => _shadow.Transform.LocalXY += Board.Offset(x, y));

    /// <summary>Says what kind of item it is, for what piles, pairs or counts such items.</summary>
    public Toy OfKind(KeyTag? kind) => With(() => Draggable.keyTag = kind);

    /// <summary>It also goes into sockets with these tags.</summary>
    public Toy Tagged(params SocketTag?[] tags) => Tagged([.. tags.Select(tag => new SocketHandlerTagData(tag))]);

    /// <summary>The same with effects; they count before what was said of a tag earlier.</summary>
    public Toy Tagged(params SocketHandlerTagData[] entries) =>
        With(() => Handler.tagData = [.. entries.Concat(Handler.tagData).DistinctBy(entry => entry.tag?.Name)]);

    /// <summary>Sockets with that tag feel it while it is held over them, but never take it.</summary>
    public Toy HoversOver(SocketTag? tag) => Tagged(new SocketHandlerTagData(tag) { hoverOnly = true });

    /// <summary>It does not go into sockets with these tags after all.</summary>
    public Toy Untagged(params SocketTag?[] tags) =>
        With(() => Handler.tagData = Array.FindAll(Handler.tagData, entry => !tags.Contains(entry.tag)));

    /// <summary>It can be hung on a hook.</summary>
    public Toy Hangs() => Tagged(Tags.Hook);

    /// <summary>It goes into a washing machine, and onto a line or a hook to dry, as clothes do, but not among tools.</summary>
    public Toy Washable() => Tagged(Tags.Washing);

    /// <summary>Too big for a hand, a bag, a box or a bin.</summary>
    public Toy Bulky() => With(() => Handler.tagData = []);

    /// <summary>It does all that an animal does. One of plush is washed as clothes are.</summary>
    public Toy Doll() => (Stuff == Stuff.Plush ? Washable() : this).Alive();

    /// <summary>
    /// It is an animal: it sits on seats, lies in beds and eats, as people do. However large, it has its head on the pillow.
    /// Said after its pictures.
    /// </summary>
    public Toy Alive() => Tagged(Tags.Sitting).Tagged([.. Tags.Lying.Select(bed =>
        new SocketHandlerTagData(bed).With(Effect.Rotation, LYING_ANGLE)
            .With(Effect.Offset, Outline.Max.Y - Board.Units(CHIN_TO_PILLOWS_END)))])
        .Tagged(new SocketHandlerTagData(Tags.BedSeenFromItsFoot).With(Effect.Offset, 0, -Outline.Center.Y)).Eats();

    /// <summary>A finger on what stands on it finds it, too, up to so many pixels above its foot. Said last.</summary>
    public Toy TouchedUpTo(float height) => With(() =>
    {
        _touchBox.Size = new Vector2(_touchBox.Size.X, Board.Units(height));
        _touchBox.Offset = new Vector2(_touchBox.Offset.X, Outline.Min.Y + _touchBox.Size.Y / 2);
    });

    /// <summary>Fits its colliders, its shadow and its place to the pictures that it has now.</summary>
    public Toy Refit()
    {
        Outline = Look.Outline;
        Vector2 size = Vector2.Max(Outline.Size, new Vector2(Board.Units(Board.FINGER)));
        var foot = new Vector2(Outline.Center.X, Outline.Min.Y);
        _touchBox.Size = size;
        _touchBox.Offset = foot + new Vector2(0, size.Y / 2);
        Draggable.CalculateColliders(draggable: false, support: true);

        _shadow.Transform.LocalXY = foot + Board.Offset(0, -1);
        ScaleShadow(Outline.Width * SHADOW_OF_WIDTH);
        _home?.Settle(this);
        return this;
    }

    internal void BelongTo(ToyHolder home)
    {
        _home = home;
        if (home is Holder) _shadow.Hidden();
        RememberShadow();
        home.Settle(this);
    }

    // A little rounder than it is drawn.
    private void ScaleShadow(float half) => _shadow.Transform.LocalScale = new Vector3(half, SHADOW_ROUNDNESS * half, 1);

    /// <summary>Back at home it casts one or not, as at first, wherever it was last.</summary>
    private void RememberShadow()
    {
        FrameworkEvent back = Events.respawned;
        GameObject shadow = _shadow.GameObject;
        back.listeners = Array.FindAll(back.listeners, each => each.targetObject != shadow);
        back.WireSet(() => shadow.IsActiveSelf, shadow.IsActiveSelf);
    }

    private Toy WithEachPicture(Action<Transform> change)
    {
        foreach (Transform picture in Look.Transform.Children) change(picture);
        return Refit();
    }

    private Toy With(Action change)
    {
        change();
        return this;
    }
}
