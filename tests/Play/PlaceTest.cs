using Content;
using Framework.Custom;
using Framework.Extensions;
using Framework.UI;

namespace Play;

/// <summary>
/// A test that plays in a place, such as the kitchen, as a child does: it finds a thing by its name, moves the view there, and puts a
/// finger on a part of it that can be seen. Points are in the world's units. Where a method asks for a point of the board, these are pixels
/// from the upper left corner of the place; 100 of them are a unit.
/// </summary>
public abstract class PlaceTest : PlayTest
{
    private const float SETTLING_SECONDS = 1.2f; // for what was let go to fall, and for people to sit down

    /// <param name="place">
    /// The place in which the test begins, at its first visit. Null if the test calls <see cref="Enter(string)"/>.
    /// </param>
    protected PlaceTest(PlaceDefinition? place = null)
    {
        if (place is not null) Enter(place);
    }

    /// <summary>The names of all places, for a theory that tests each of them.</summary>
    public static TheoryData<string> EveryPlace => [.. Places.Select(place => place.Folder)];

    protected static IEnumerable<PlaceDefinition> Places => GameContent.Rooms.OfType<PlaceDefinition>();

    /// <summary>The place that the child is in.</summary>
    protected static PlaceDefinition Here => Engine.Game.Current!.Setup.Assets.OfType<PlaceDefinition>()
        .Single(place => place.Value == Rooms.CurrentRoom);

    /// <summary>The scene with all that is saved: furniture, things and people. The scenery is in another.</summary>
    protected static Scene SaveScene => Rooms.CurrentRoom!.SaveScene;

    /// <summary>Returns all components of a type in the place, whether they are saved or part of the scenery.</summary>
    protected static List<T> All<T>(bool includeInactive = false) where T : Component =>
    [
        .. SaveScene.GetComponents<T>(includeInactive: includeInactive),
        .. Rooms.CurrentRoom!.StaticHierarchy.Find().GetComponents<T>(includeInactive: includeInactive),
    ];

    /// <summary>
    /// Finds a thing that can be carried: a toy, a pet or a person. A toy has the name of its picture unless it was given one.
    /// </summary>
    protected static Draggable Toy(string name) => Part<Draggable>(name);

    /// <summary>Finds somebody by name.</summary>
    protected static CharacterController Person(string name) => Part<CharacterController>(name);

    /// <summary>Finds the door that leads to another place.</summary>
    protected static RoomNavigator DoorTo(PlaceDefinition place) =>
        All<RoomNavigator>().First(door => door.goToRoom == place.Value);

    /// <summary>Finds a component by the names of its object and of some objects above it; fails if there is none.</summary>
    /// <param name="path">
    /// Such as <c>"Sofa/Seat"</c>, for an object "Seat" anywhere below an object "Sofa". Of several, the first is returned.
    /// </param>
    protected static T Part<T>(string path) where T : Component
    {
        string[] names = path.Split('/');
        return All<T>(includeInactive: true).Find(part => part.Name == names[^1] && LiesUnder(part.Transform, names))
            ?? throw new InvalidOperationException($"{Here.Name} has no {typeof(T).Name} '{path}'.");
    }

    protected static bool IsShown(string path) => Part<Transform>(path).GameObject.IsActiveInHierarchy;

    /// <summary>Returns the name of the picture that a thing shows now. If it shows several, this is the one behind the others.</summary>
    protected static string SpriteOf(Component thing) => thing.GetComponentBelow<SpriteRenderer>()!.Sprite!.Name;

    protected static string SpriteOf(string path) => Part<SpriteRenderer>(path).Sprite!.Name;

    /// <summary>Returns by how many degrees a part is turned to the left, from -180 to 180.</summary>
    protected static float TiltOf(Component? part) => Maths.DeltaAngle(0, part!.Transform.Angle);

    /// <summary>Finds the part of a toy that tilts and wobbles, while the toy's own object stays upright under the finger.</summary>
    protected static Transform PictureOf(string toy) => Toy(toy).Transform.GetChild(0);

    /// <summary>
    /// Removes all people from the place. Tests of furniture do this first, because people catch things that are let go near them, and hide
    /// what is behind them.
    /// </summary>
    protected static void RemoveEverybody()
    {
        foreach (CharacterController person in All<CharacterController>().Where(person => person != null))
            Object.DestroyNow(person.GameObject);
    }

    /// <summary>Moves the view so that this x is in its middle, or as near to that as the ends of the room allow.</summary>
    protected static void LookAt(float x)
    {
        Room room = Rooms.CurrentRoom!;
        Transform camera = Camera.Main!.Transform;
        Vector2 halfView = ComponentExtensions.CalculateMainCameraBounds().Size / 2;
        bool isInFurtherView = room.FurtherViews.Any(view => view.Contains(camera.PositionXY));
        if (isInFurtherView) camera.Y = room.LowerLimit + halfView.Y;
        (float left, float right) = room.FindEndsAround(x);
        camera.X = Math.Clamp(x, left + halfView.X, right - halfView.X);
    }

    /// <summary>Moves the view to a point, which may also lie in a further view, such as the sky above a campsite.</summary>
    protected static void LookAt(Vector2 point)
    {
        Vector2 halfView = ComponentExtensions.CalculateMainCameraBounds().Size / 2;
        Rect further = FurtherViewAt(point);
        if (further == default) LookAt(point.X);
        else Camera.Main!.Transform.PositionXY = Vector2.Clamp(point, further.Min + halfView, further.Max - halfView);
    }

    /// <summary>
    /// Returns the further view around a point: an area outside the room proper, which only a prop shows, by moving the camera there.
    /// An empty one if the point is in the room proper.
    /// </summary>
    protected static Rect FurtherViewAt(Vector2 point)
    {
        Room room = Rooms.CurrentRoom!;
        var main = Rect.FromCorners(new Vector2(room.LeftLimit, room.LowerLimit), new Vector2(room.RightLimit, room.UpperLimit));
        return main.Contains(point) ? default : Array.Find(room.FurtherViews, view => view.Contains(point));
    }

    /// <summary>Goes to a place without using a door.</summary>
    /// <param name="place">The name of the place's folder, such as <c>"LivingRoom"</c>.</param>
    protected PlaceDefinition Enter(string place) => Enter(Places.FirstOrDefault(each => each.Folder == place)
        ?? throw new ArgumentException($"There is no place '{place}'. Choose one of {string.Join(", ", EveryPlace)}."));

    /// <inheritdoc cref="Enter(string)"/>
    protected PlaceDefinition Enter(PlaceDefinition place)
    {
        GoTo(place);
        Tick(2);
        return place;
    }

    /// <summary>
    /// Goes to the main menu and back, so that the place is saved and loaded. All its objects are new afterwards: find them again.
    /// </summary>
    protected void LeaveAndComeBack()
    {
        PlaceDefinition here = Here;
        GoTo(MainMenu.Definition);
        Enter(here);
    }

    /// <summary>Closes the game, starts it again and goes back to the place. All objects are new afterwards: find them again.</summary>
    protected void Restart()
    {
        PlaceDefinition here = Here;
        RestartGame();
        Enter(here);
    }

    /// <summary>Moves the view to a thing and puts a finger on it; fails if no finger can reach it.</summary>
    protected Finger Press(IBlocker target)
    {
        Vector2 spot = Reach.FindTouchableSpot(target) ??
            throw new InvalidOperationException($"No finger reaches {Reach.NameOf(target)}: {Reach.DescribeHider(target)} is in front.");
        LookAt(spot);
        return FingerDown(spot);
    }

    /// <summary>Taps a thing, and waits until it would take the next tap.</summary>
    protected void Tap(IBlocker target)
    {
        Press(target).Up();
        WaitSeconds(0.3f);
    }

    /// <summary>Finds what can be tapped by its path, as <see cref="Part"/> does, and taps it.</summary>
    protected void Tap(string path) => Tap(Part<Clickable>(path));

    /// <summary>Picks a toy up, carries it to any point of the place, and holds it there.</summary>
    /// <param name="at">Where the toy's pivot is held. The finger itself is where it took hold of the toy.</param>
    protected Finger Hold(Draggable toy, Vector2 at)
    {
        Finger finger = Press(toy);
        Vector2 grip = finger.WorldPoint - toy.Transform.PositionXY;
        finger.MoveTo(toy.Transform.PositionXY + grip + new Vector2(0, 0.1f)).Rest(1); // lifts it a little before the view moves away
        LookAt(at);
        return finger.MoveTo(at + grip).Rest(8);
    }

    /// <summary>Carries a toy to a point, lets go, and waits until it has come to rest.</summary>
    protected void Carry(Draggable toy, Vector2 to)
    {
        Hold(toy, to).Rest(4).Up(); // without the rest, it would be thrown
        WaitSeconds(SETTLING_SECONDS);
    }

    /// <summary>Carries a toy to a point of the board, lets go, and waits until it has come to rest.</summary>
    protected void Carry(Draggable toy, float x, float y) => Carry(toy, Here.Place.Point(x, y));

    /// <summary>Carries a toy to a socket, such as a seat or a hand, lets go, and waits until it has come to rest.</summary>
    protected void Carry(Draggable toy, Socket to) => Carry(toy, to.Transform.PositionXY);

    /// <summary>Carries a toy through a door into another place, and lets go there.</summary>
    protected void Carry(Draggable toy, PlaceDefinition to)
    {
        // A door takes only what is carried onto it from elsewhere. So the toy is first held beside the door, on the side with more room,
        // and then moved to its upper edge, above any stairs before it.
        Bounds zone = DoorTo(to).GetRequiredComponent<Zone>().zoneCollider.Bounds;
        Vector2 door = zone.Center.XY() with { Y = zone.Max.Y - 0.1f };
        bool isNearLeftEnd = door.X - Here.Place.LeftEnd < 5;
        var beside = new Vector2(isNearLeftEnd ? 3 : -3, 0);
        Finger finger = Hold(toy, door + beside);
        finger.MoveTo(finger.WorldPoint - beside, frames: 5);
        AwaitRoom(to);
        finger.Up();
        WaitSeconds(1.5f);
    }

    /// <summary>Brings somebody to a point from whatever place they are in, as props do that call people.</summary>
    protected void CallPerson(CastMember who, Vector2 to)
    {
        var caller = new GameObject("Caller").AddComponent<CorvelleThirdMenuCharacterPull>();
        caller.characterName = who.Tag;
        caller.spawnPoint = caller.Transform;
        caller.Transform.PositionXY = to;
        caller.GetCharacter();
        caller.TransferCharacter();
        Object.DestroyNow(caller.GameObject);
        WaitSeconds(SETTLING_SECONDS);
    }

    /// <summary>
    /// Takes somebody's picture for the strip of people at the screen's edge. For this, the game moves them out of the room for a frame.
    /// </summary>
    /// <param name="meanwhile">What the test does while they are away.</param>
    protected void Photograph(CharacterController who, Action? meanwhile = null)
    {
        var photograph = new GameObject("Photograph");
        photograph.AddComponent<LayoutElement>();
        MenuCharacterElement picture = photograph.AddComponent<MenuCharacterElement>();
        picture.Init(who, 0, null, null);
        picture.PrepareCharacter();
        meanwhile?.Invoke();
        Tick();
        picture.CaptureCharacter(scale: 1, out _, out _);
        Object.DestroyNow(photograph);
    }

    /// <summary>
    /// Returns how far something moves in the next 3.3 seconds: the distance between its lowest and its highest position.
    /// </summary>
    protected float MeasureMovement(Func<float> position)
    {
        const int SAMPLES = 50;
        const int TICKS_BETWEEN_SAMPLES = 2;
        List<float> positions = [];
        for (int sample = 0; sample < SAMPLES; sample++)
        {
            positions.Add(position());
            Tick(TICKS_BETWEEN_SAMPLES);
        }
        return positions.Max() - positions.Min();
    }

    /// <summary>Returns whether the names of a part and of some parts above it are these, the part's own being the last.</summary>
    private static bool LiesUnder(Transform? part, ReadOnlySpan<string> names) =>
        names.IsEmpty || (part is not null && LiesUnder(part.Parent, part.Name == names[^1] ? names[..^1] : names));
}
