using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>A test among the family in the living room, or of people elsewhere.</summary>
public abstract class PeopleTest(PlaceDefinition? place) : PlaceTest(place)
{
    protected PeopleTest() : this(LivingRoom.Definition) { }

    /// <summary>Free floor, by the board's x.</summary>
    protected const float FREE_FLOOR_X = 3500;

    protected static string[] ClothesOf(CharacterBase wearer) =>
        [.. wearer.socketData.outfit!.Elements.Select(worn => worn.Name).Order()];

    protected static Vector2 EyesOf(CharacterController person) =>
        person.FindOwn<CharacterFace>()!.visualData.eyes!.Bounds.Center.XY();

    /// <summary>The names of the pictures that show on and below it.</summary>
    protected static List<string> PicturesShownBy(SceneObject part) =>
    [
        .. part.GetComponentsBelow<SpriteRenderer>().Where(picture => picture.IsEnabled && picture.Sprite != null)
            .Select(picture => Resources.PathOf(picture.Sprite!)!.Replace("Pictures/", "")),
    ];

    /// <summary>A train that is away takes nobody, and whoever sits down in the fishing basket is off to the clouds.</summary>
    protected static bool IsAvailable(Socket seat) =>
        seat is { IsEnabled: true, zone: null or { zoneCollider.IsActiveAndEnabled: true } } &&
        Scenes.FindComponent<CorvelleMiniGameManager>()?.socket != seat;

    /// <summary>Stands a new toy on the floor.</summary>
    protected Draggable AddToy(Func<Toy> make, float x = FREE_FLOOR_X - 230)
    {
        Toy toy = Authoring.Build(() =>
        {
            Toy made = make();
            made.Transform.SetParent(Part<Transform>("Ground/Floor"));
            made.Transform.PositionXY = Here.Place.Point(x, 756) - new Vector2(0, made.Outline.Min.Y);
            made.Draggable.sortingGroup.SortingOrder = Board.OrderAt(756);
            return made;
        });
        Tick(2);
        return toy.Draggable;
    }

    protected CharacterController AddPerson(CastMember who, float x = FREE_FLOOR_X) =>
        AddToy(() => new Person(who).Toy, x).GetRequiredComponent<CharacterController>();

    /// <summary>A socket of that kind above the free floor.</summary>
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

    /// <summary>Lifts somebody by the head, and lets go once the finger is at that point of the world.</summary>
    protected void CarryByTheHead(CharacterController person, Vector2 to)
    {
        Vector2 eyes = EyesOf(person);
        LookAt(eyes);
        Finger finger = FingerDown(eyes).MoveTo(eyes + new Vector2(0, 0.3f)).Rest(8);
        LookAt(to);
        finger.MoveTo(to).Rest(8).Up();
        WaitSeconds(1);
    }

    protected void PutOnFloor(CharacterController person) => Carry(person.GetRequiredComponent<Draggable>(), FREE_FLOOR_X, 640);

    protected Draggable Dress(CharacterBase wearer, Wearable clothes)
    {
        Draggable toy = AddToy(clothes.Make);
        Carry(toy, wearer.Transform.PositionXY);
        return toy;
    }

    /// <summary>Opens the ring with a tap, and presses one of its buttons.</summary>
    protected void PressInRing(CharacterController person, string button)
    {
        ContextMenu ring = person.FindOwn<ContextMenu>()!;
        Tap(person.GetRequiredComponent<Draggable>());
        WaitSeconds(0.7f);
        Press(ring.Transform.FindChild($"Ring/{button}")!.GetRequiredComponent<Clickable>()).Up();
    }
}
