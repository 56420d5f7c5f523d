using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>
/// A test that moves and dresses people. It begins in the living room, where Dad, Granny, Zuri, Ollie and the baby Pia are, unless it is
/// given another place.
/// </summary>
public abstract class PeopleTest(PlaceDefinition? place) : PlaceTest(place)
{
    protected PeopleTest() : this(LivingRoom.Definition) { }

    /// <summary>The middle of a stretch of the living room's floor that nothing covers, in pixels from the left.</summary>
    protected const float FREE_FLOOR_X = 3500;

    /// <summary>
    /// Returns the names of the clothes that somebody wears, in the order of the alphabet. Hats, shoes and the like don't count.
    /// </summary>
    protected static string[] ClothesOf(CharacterBase wearer) =>
        [.. wearer.socketData.outfit!.Elements.Select(worn => worn.Name).Order()];

    protected static Vector2 EyesOf(CharacterController person) =>
        person.FindOwn<CharacterFace>()!.visualData.eyes!.Bounds.Center.XY();

    /// <summary>Returns the paths of all pictures that an object and the objects below it show, such as "clothes/tee/torso".</summary>
    protected static List<string> PicturesShownBy(SceneObject part) =>
    [
        .. part.GetComponentsBelow<SpriteRenderer>().Where(picture => picture.IsEnabled && picture.Sprite != null)
            .Select(picture => Resources.PathOf(picture.Sprite!)!.Replace("Pictures/", "")),
    ];

    /// <summary>
    /// Returns whether people can take a seat and stay in the place. They can't while the seat's train is away, and the seat of the fishing
    /// game takes them to the clouds.
    /// </summary>
    protected static bool IsAvailable(Socket seat) =>
        seat is { IsEnabled: true, zone: null or { zoneCollider.IsActiveAndEnabled: true } } &&
        Scenes.FindComponent<CorvelleMiniGameManager>()?.socket != seat;

    /// <summary>Puts a new toy onto the front of the floor.</summary>
    /// <param name="x">In pixels from the left end of the place.</param>
    protected Draggable AddToy(Func<Toy> make, float x = FREE_FLOOR_X - 230)
    {
        const float FLOOR_Y = 756; // pixels from the top
        Toy toy = Authoring.Build(() =>
        {
            Toy made = make();

            made.Transform.SetParent(Part<Transform>("Ground/Floor"));
            made.Transform.PositionXY = Here.Place.Point(x, FLOOR_Y) - new Vector2(0, made.Outline.Min.Y);
            made.Draggable.sortingGroup.SortingOrder = Board.OrderAt(FLOOR_Y);
            return made;
        });
        Tick(2);
        return toy.Draggable;
    }

    /// <summary>Makes somebody anew, and puts them onto the front of the floor.</summary>
    /// <param name="x">In pixels from the left end of the place.</param>
    protected CharacterController AddPerson(CastMember who, float x = FREE_FLOOR_X) =>
        AddToy(() => new Person(who).Toy, x).GetRequiredComponent<CharacterController>();

    /// <summary>
    /// Adds a socket that takes only things with this tag, such as a bed for sleepers. It is in the air, where nothing else is.
    /// </summary>
    protected Socket AddSocket(SocketTag? tag)
    {
        Socket socket = Authoring.Build(() =>
        {
            Piece spot = Piece.Wrap(Part<Transform>("LivingRoom").GameObject).AddGroup("Furniture").DrawnAsIfAtY(600);
            spot.Transform.PositionXY = Board.Point(2500, 330);
            return new Holder(spot, Board.Box(0, 0, 200, 200), tag).RequiresExactAim().Socket;
        });
        Tick();
        return socket;
    }

    protected void Carry(CharacterController person, Socket to) => Carry(person.GetRequiredComponent<Draggable>(), to);

    /// <summary>Takes somebody by the head, moves the finger to a point, and lets go there. Their body hangs below the finger.</summary>
    protected void CarryByTheHead(CharacterController person, Vector2 to)
    {
        Vector2 eyes = EyesOf(person);
        LookAt(eyes);
        Finger finger = FingerDown(eyes).MoveTo(eyes + new Vector2(0, 0.3f)).Rest(8);
        LookAt(to);
        finger.MoveTo(to).Rest(8).Up();
        WaitSeconds(1);
    }

    /// <summary>Carries somebody to the free stretch of the living room's floor.</summary>
    protected void PutOnFloor(CharacterController person) => Carry(person.GetRequiredComponent<Draggable>(), FREE_FLOOR_X, 640);

    /// <summary>Makes a new garment and carries it to somebody, who puts it on. Returns the garment.</summary>
    protected Draggable Dress(CharacterBase wearer, Wearable clothes)
    {
        Draggable toy = AddToy(clothes.Make);
        Carry(toy, wearer.Transform.PositionXY);
        return toy;
    }

    /// <summary>Taps somebody to open the ring of buttons around them, and presses one of these, such as "Laugh" or "Shirt".</summary>
    protected void PressInRing(CharacterController person, string button)
    {
        ContextMenu ring = person.FindOwn<ContextMenu>()!;
        Tap(person.GetRequiredComponent<Draggable>());
        WaitSeconds(0.7f);
        Press(ring.Transform.FindChild($"Ring/{button}")!.GetRequiredComponent<Clickable>()).Up();
    }
}
