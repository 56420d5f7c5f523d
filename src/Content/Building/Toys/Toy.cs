namespace Content;

/// <summary>
/// A thing that a finger can carry, while content builds it. Any toy wobbles and sounds when it is tapped, casts a shadow where it stands,
/// darkens at night, and goes into hands, bags, boxes and bins. Most methods give the toy a further ability and return it, so that they can
/// be called in a row. Further methods are in the other files of this folder.
/// </summary>
public sealed partial class Toy
{
    internal const string SHADOW = "Shadow";

    private const float SHADOW_RADIUS = 0.46f; // of the toy's width
    private const float SHADOW_STRETCH = 1.17f; // makes the shadow higher, whose picture is drawn a little too flat
    private const float PICK_UP_VOLUME = 0.5f;

    private readonly Piece _shadow;
    private readonly BoxCollider2D _touchBox;
    private ToyHolder? _home; // where the toy comes back to; null until it is put somewhere
    private float? _touchHeight; // units; null for a touch area that is as high as the pictures

    /// <summary>Makes a toy that lies nowhere yet, for a template or for <see cref="ToyHolder.AddToy(Toy, float, float)"/>.</summary>
    /// <param name="look">Adds the toy's pictures.</param>
    /// <param name="body">Finds the part of the look that wobbles at a tap. By default, all of it does.</param>
    public Toy(string name, Stuff stuff, Action<Piece> look, Func<Piece>? body = null)
    {
        Stuff = stuff;
        Root = Piece.Wrap(new GameObject(name) { Layer = LayerTable.OBJECT_INTERACTIVE }).LitByLamps();

        // The look has to be the first child, at (0, 0): components move that child for previews and to pour.
        Look = Root.AddGroup("Picture");
        look(Look);
        _shadow = Root.Put(Pictures.Common.Shadow).Named(SHADOW).IgnoredByFingers();
        _shadow.Renderer.SortingOrder = -1;

        // The components that are needed to carry a thing. Refit sets the sizes of both boxes.
        Root.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        Root.Add<SortingGroup>().SetInteractiveSortingLayer();
        _touchBox = GameObject.AddTrigger(default);
        Root.Add<BoxCollider2D>(); // on which the toy stands
        Draggable = Root.Add<Draggable>();
        Draggable.dropSound = stuff.Landing;
        Draggable.customDropSound = stuff.OwnLanding;
        Handler = Root.Add<DraggableSocketHandler>();
        Events = Root.Add<DraggableEvents>();

        Refit();
        FitsInto(SocketTagValues.CHARACTER_HAND_LEFT, SocketTagValues.CHARACTER_HAND_RIGHT);
        FitsInto(SocketTagValues.SHELF, SocketTagValues.CONTAINER_BAG, SocketTagValues.SANITARY_TRASHCAN);
        SoundsWhenTapped(stuff.Knock);
        if (stuff == Stuff.Cloth) Washable().HangsOnHooks();
        AnswerFingers(wobbling: body?.Invoke());
    }

    public GameObject GameObject => Root.GameObject;

    public Transform Transform => Root.Transform;

    /// <summary>
    /// The object that is carried, with the toy's components. Carrying resets its size and angle, so scale and turn the <see cref="Look"/>.
    /// </summary>
    public Piece Root { get; }

    /// <summary>All pictures of the toy. Call <see cref="Refit"/> after adding some.</summary>
    public Piece Look { get; }

    /// <summary>The hindmost picture, which is the only one of a plain toy.</summary>
    public Piece FirstPicture => Look.Parts[0];

    public Stuff Stuff { get; }

    /// <summary>
    /// How much larger than drawn the toy's <see cref="FirstPicture"/> is. Pictures that are added to it need the same scale.
    /// </summary>
    internal float Scale => FirstPicture.Transform.LocalScale.Y;

    /// <summary>Holds what the toy takes along, such as the things in a bag or somebody on an air bed.</summary>
    public Holder Inside
    {
        get => field ?? throw new InvalidOperationException($"'{GameObject.Name}' takes nobody along. Say first what it Carries.");
        internal set;
    }

    public Draggable Draggable { get; }

    public DraggableSocketHandler Handler { get; }

    public DraggableEvents Events { get; }

    /// <summary>The box around the toy's pictures, in units from its pivot.</summary>
    public Rect Outline { get; private set; }

    /// <summary>The y in the world, in units, of the toy's lowest point.</summary>
    public float FootY => Draggable.supportCollider.Bounds.Min.Y;

    public Moment Tapped => When(Draggable.pointerTap);

    /// <summary>A finger begins to carry the toy.</summary>
    public Moment PickedUp => When(Events.pointerMoved);

    /// <summary>A finger lets the toy go on the floor, where it stays.</summary>
    public Moment PutDown => When(Events.placed);

    /// <summary>The toy lands after a fall.</summary>
    public Moment Landed => When(Events.fell);

    /// <summary>A finger lets the toy go, wherever that is.</summary>
    public Moment LetGo => When(Draggable.pointerUp);

    private DataHolderAudio Voice => Root.GetOrAdd<DataHolderAudio>();

    /// <summary>
    /// Makes a toy of one picture that lies nowhere yet, for a template or for <see cref="ToyHolder.AddToy(Toy, float, float)"/>.
    /// </summary>
    /// <param name="height">Height in pixels; 0 keeps the size in which the picture is drawn.</param>
    public static Toy FromPicture(Picture picture, Stuff stuff, float height = 0) => new(picture.Value.Name, stuff, look =>
    {
        Piece put = look.Put(picture);
        if (height > 0) put.ScaledToHeight(height);
    });

    /// <summary>Makes a toy, and also returns those parts of its look that the caller needs later.</summary>
    /// <param name="look">Adds the toy's pictures, and returns the parts.</param>
    public static (Toy Toy, T Parts) WithParts<T>(string name, Stuff stuff, Func<Piece, T> look)
    {
        T parts = default!;
        var toy = new Toy(name, stuff, group => parts = look(group)); // the constructor calls this at once
        return (toy, parts);
    }

    /// <summary>Makes a template, of which a spawner makes copies. It belongs in a static readonly field.</summary>
    /// <param name="name">Part of the save format, and so never changed.</param>
    public static Asset<GameObject> Template(string name, Func<Toy> make) =>
        new($"Toys/{name}", () => make().Shadowless().GameObject);

    /// <summary>Makes a moment of the toy from an event of one of its components.</summary>
    public Moment When(FrameworkEventBase wired) => new(wired, Root, Look);

    public Toy Named(string name)
    {
        Root.Named(name);
        return this;
    }

    /// <summary>
    /// Sets the sounds of taps on the toy, which are played by turns. By default, the toy sounds like what it is made of.
    /// </summary>
    public Toy SoundsWhenTapped(params SoundAsset[] sounds)
    {
        Voice.values = [.. sounds.Clips()];
        Voice.currentIndex = -1;
        return this;
    }

    public Toy Mirrored()
    {
        foreach (Transform picture in Look.Transform.Children)
        {
            picture.LocalScale = picture.LocalScale * new Vector3(-1, 1, 1);
            picture.LocalX = -picture.LocalX;
            picture.LocalAngle = -picture.LocalAngle;
        }
        return Refit();
    }

    /// <summary>Turns the toy's pictures clockwise, for good.</summary>
    public Toy Turned(float degrees)
    {
        foreach (Transform picture in Look.Transform.Children) picture.LocalAngle -= degrees;
        return Refit();
    }

    /// <summary>Turns the toy clockwise until it is picked up for the first time.</summary>
    public Toy Leaning(float degrees)
    {
        Root.Turned(degrees); // and not the look, which would stay turned
        _home?.Settle(this);
        return this;
    }

    public Toy Tinted(Color color)
    {
        Look.Tinted(color);
        return this;
    }

    /// <summary>Hides the toy's shadow until it is first put down, for a toy that lies on something soft, or floats.</summary>
    public Toy Shadowless()
    {
        _shadow.Hidden();
        if (_home is not null) RememberShadow();
        return this;
    }

    /// <summary>Sets the width of the shadow, for a toy that is much narrower at its foot.</summary>
    /// <param name="radius">Half the shadow's width, in pixels.</param>
    public Toy WithShadowRadius(float radius)
    {
        ScaleShadow(Board.Units(radius));
        return this;
    }

    /// <summary>Moves the shadow by this many pixels, for a toy that leans or lies flat.</summary>
    public Toy ShadowMoved(float x, float y)
    {
        _shadow.Transform.LocalXY += Board.Offset(x, y);
        return this;
    }

    /// <summary>
    /// Sets the height of the touch area, from the toy's foot. This lets a finger lift the toy by something that stands on it.
    /// </summary>
    public Toy TouchedUpTo(float height)
    {
        _touchHeight = Board.Units(height);
        SetTouchHeight(_touchHeight.Value);
        return this;
    }

    /// <summary>
    /// Fits the toy's touch area, shadow and position to the pictures that it has now. Call <see cref="WithShadowRadius"/> and
    /// <see cref="ShadowMoved"/> only afterwards, since this sets the shadow anew.
    /// </summary>
    public Toy Refit()
    {
        Outline = Look.Outline;
        Vector2 size = Vector2.Max(Outline.Size, new Vector2(Board.Units(Board.FINGER_SIZE)));
        var foot = new Vector2(Outline.Center.X, Outline.Min.Y);
        _touchBox.Size = size;
        _touchBox.Offset = foot + new Vector2(0, size.Y / 2);

        // The support of the toy is fitted to the touch area. So that must have the height of the pictures until then.
        Draggable.CalculateColliders(draggable: false, support: true);
        if (_touchHeight is { } height) SetTouchHeight(height);

        _shadow.Transform.LocalXY = foot + Board.Offset(0, -1);
        ScaleShadow(Outline.Width * SHADOW_RADIUS);
        _home?.Settle(this);
        return this;
    }

    /// <summary>Puts the toy into the holder that it comes back to whenever it was used up or thrown away.</summary>
    internal void BelongTo(ToyHolder home)
    {
        _home = home;
        if (home is Holder) _shadow.Hidden();
        RememberShadow();
        home.Settle(this);
    }

    /// <param name="wobbling">The part that wobbles at a tap; null for the whole look.</param>
    private void AnswerFingers(Piece? wobbling)
    {
        Tapped.Wobbles(wobbling).Event.WireCall(() => Voice.PlayNext(volume: 1, is3D: true, lockIt: false));
        PickedUp.Sounds(Sounds.Handling.PickUp, PICK_UP_VOLUME).Hides(_shadow);
        PutDown.Shows(_shadow);
        Landed.Shows(_shadow);
    }

    /// <param name="height">In units, from the toy's foot.</param>
    private void SetTouchHeight(float height)
    {
        _touchBox.Size = new Vector2(_touchBox.Size.X, height);
        _touchBox.Offset = new Vector2(_touchBox.Offset.X, Outline.Min.Y + height / 2);
    }

    /// <param name="radius">Half the shadow's width, in units.</param>
    private void ScaleShadow(float radius) => _shadow.Transform.LocalScale = new Vector3(radius, SHADOW_STRETCH * radius, 1);

    /// <summary>Lets the toy come back with a shadow if it has one now, and without one if not.</summary>
    private void RememberShadow()
    {
        FrameworkEvent comesBack = Events.respawned;
        GameObject shadow = _shadow.GameObject;

        // Takes away what an earlier call has wired.
        comesBack.listeners = Array.FindAll(comesBack.listeners, each => each.targetObject != shadow);
        comesBack.WireSet(() => shadow.IsActiveSelf, shadow.IsActiveSelf);
    }
}
