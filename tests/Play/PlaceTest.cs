using Content;
using Framework.Custom;
using Framework.Extensions;
using Framework.UI;

namespace Play;

/// <summary>
/// A test in one place at its first visit. It plays as a child does: it looks at a thing, and touches what shows of it.
/// </summary>
public abstract class PlaceTest : PlayTest
{
    private const float SETTLES_IN = 1.2f; // seconds

    /// <param name="place">None for a test that enters places itself.</param>
    protected PlaceTest(PlaceDefinition? place = null)
    {
        if (place is not null) Enter(place);
    }

    /// <summary>For a theory about every place: their names.</summary>
    public static TheoryData<string> EveryPlace => [.. Places.Select(place => place.Folder)];

    protected static IEnumerable<PlaceDefinition> Places => GameContent.Rooms.OfType<PlaceDefinition>();

    protected static PlaceDefinition Here => Engine.Game.Current!.Setup.Assets.OfType<PlaceDefinition>()
        .Single(place => place.Value == Rooms.CurrentRoom);

    protected static Scene SaveScene => Rooms.CurrentRoom!.SaveScene;

    /// <summary>All of a type in the room's two scenes.</summary>
    protected static List<T> All<T>(bool includeInactive = false) where T : Component =>
    [
        .. SaveScene.GetComponents<T>(includeInactive: includeInactive),
        .. Rooms.CurrentRoom!.StaticHierarchy.Find().GetComponents<T>(includeInactive: includeInactive),
    ];

    /// <summary>The first thing to carry of that name, which is its picture's unless it was given one.</summary>
    protected static Draggable Toy(string name) => Part<Draggable>(name);

    protected static CharacterController Person(string name) => Part<CharacterController>(name);

    protected static RoomNavigator DoorTo(PlaceDefinition place) =>
        All<RoomNavigator>().First(door => door.goToRoom == place.Value);

    /// <summary>The first of a type whose path has these names in this order and ends in the last: <c>"Sofa/Seat"</c>.</summary>
    protected static T Part<T>(string path) where T : Component
    {
        string[] names = path.Split('/');
        return All<T>(includeInactive: true).Find(part => part.Name == names[^1] && LiesUnder(part.Transform, names))
            ?? throw new InvalidOperationException($"{Here.Name} has no {typeof(T).Name} '{path}'.");
    }

    protected static bool IsShown(string path) => Part<Transform>(path).GameObject.IsActiveInHierarchy;

    /// <summary>The name of the picture that a thing shows just now, or of the hindmost of several.</summary>
    protected static string SpriteOf(Component thing) => thing.GetComponentBelow<SpriteRenderer>()!.Sprite!.Name;

    protected static string SpriteOf(string path) => Part<SpriteRenderer>(path).Sprite!.Name;

    /// <summary>How far it leans to the left, from -180 to 180 degrees.</summary>
    protected static float TiltOf(Component? part) => Maths.DeltaAngle(0, part!.Transform.Angle);

    /// <summary>The part of a toy that tilts and wobbles, while the toy itself stays under the finger.</summary>
    protected static Transform PictureOf(string toy) => Toy(toy).Transform.GetChild(0);

    /// <summary>For a test of the furniture: people catch what is let go near them, and hide what lies behind them.</summary>
    protected static void RemoveEverybody()
    {
        foreach (CharacterController person in All<CharacterController>().Where(person => person != null))
            Object.DestroyNow(person.GameObject);
    }

    /// <summary>Slides the view to that x of the world.</summary>
    protected static void LookAt(float x)
    {
        Room room = Rooms.CurrentRoom!;
        Transform eye = Camera.Main!.Transform;
        Vector2 half = ComponentExtensions.CalculateMainCameraBounds().Size / 2;
        if (room.FurtherViews.Any(view => view.Contains(eye.PositionXY))) eye.Y = room.LowerLimit + half.Y;
        (float left, float right) = room.FindEndsAround(x);
        eye.X = Math.Clamp(x, left + half.X, right - half.X);
    }

    /// <summary>The same to a point, which may lie where only a prop takes the camera.</summary>
    protected static void LookAt(Vector2 point)
    {
        Vector2 half = ComponentExtensions.CalculateMainCameraBounds().Size / 2;
        Rect further = FurtherViewAt(point);
        if (further == default) LookAt(point.X);
        else Camera.Main!.Transform.PositionXY = Vector2.Clamp(point, further.Min + half, further.Max - half);
    }

    /// <summary>Where only a prop takes the camera; none between the room's own ends.</summary>
    protected static Rect FurtherViewAt(Vector2 point)
    {
        Room room = Rooms.CurrentRoom!;
        var main = Rect.FromCorners(new Vector2(room.LeftLimit, room.LowerLimit), new Vector2(room.RightLimit, room.UpperLimit));
        return main.Contains(point) ? default : Array.Find(room.FurtherViews, view => view.Contains(point));
    }

    /// <param name="place">Its folder's name, such as <c>"LivingRoom"</c>.</param>
    protected PlaceDefinition Enter(string place) => Enter(Places.FirstOrDefault(each => each.Folder == place)
        ?? throw new ArgumentException($"There is no place '{place}'. Choose one of {string.Join(", ", EveryPlace)}."));

    protected PlaceDefinition Enter(PlaceDefinition place)
    {
        GoTo(place);
        Tick(2);
        return place;
    }

    /// <summary>Afterwards all in the place has come from its file, and earlier references are dead.</summary>
    protected void LeaveAndComeBack()
    {
        PlaceDefinition here = Here;
        GoTo(MainMenu.Definition);
        Enter(here);
    }

    /// <summary>Closes the game, starts it again and goes back to the place.</summary>
    protected void Restart()
    {
        PlaceDefinition here = Here;
        RestartGame();
        Enter(here);
    }

    /// <summary>Puts a finger on a thing to carry or to tap; fails if no finger can reach it.</summary>
    protected Finger Press(IBlocker target)
    {
        Vector2 spot = Reach.FindTouchableSpot(target) ??
            throw new InvalidOperationException($"No finger reaches {Reach.NameOf(target)}: {Reach.DescribeHider(target)} is in front.");
        LookAt(spot);
        return FingerDown(spot);
    }

    /// <summary>Taps it, and waits until it would take the next tap.</summary>
    protected void Tap(IBlocker target)
    {
        Press(target).Up();
        WaitSeconds(0.3f);
    }

    /// <summary>Taps the thing to tap with that path.</summary>
    protected void Tap(string path) => Tap(Part<Clickable>(path));

    /// <summary>Picks a toy up and holds it still with its pivot at a point of the world, however far that is.</summary>
    protected Finger Hold(Draggable toy, Vector2 at)
    {
        Finger finger = Press(toy);
        Vector2 grip = finger.WorldPoint - toy.Transform.PositionXY;
        finger.MoveTo(toy.Transform.PositionXY + grip + new Vector2(0, 0.1f)).Rest(1);
        LookAt(at);
        return finger.MoveTo(at + grip).Rest(8);
    }

    /// <summary>Carries a toy to a point of the world, lets go, and waits for it to come to rest.</summary>
    protected void Carry(Draggable toy, Vector2 to)
    {
        Hold(toy, to).Rest(4).Up(); // or it would be thrown
        WaitSeconds(SETTLES_IN);
    }

    /// <summary>The same to a point of the board.</summary>
    protected void Carry(Draggable toy, float x, float y) => Carry(toy, Here.Place.Point(x, y));

    /// <summary>The same to a socket.</summary>
    protected void Carry(Draggable toy, Socket to) => Carry(toy, to.Transform.PositionXY);

    /// <summary>The same through the door to that place.</summary>
    protected void Carry(Draggable toy, PlaceDefinition to)
    {
        // A door takes what is carried onto it, not what touches it already as it is picked up, nor what is held over stairs before it.
        Bounds zone = DoorTo(to).GetRequiredComponent<Zone>().zoneCollider.Bounds;
        Vector2 door = zone.Center.XY() with { Y = zone.Max.Y - 0.1f };
        var beside = new Vector2(door.X - Here.Place.LeftEnd < 5 ? 3 : -3, 0);
        Finger finger = Hold(toy, door + beside);
        finger.MoveTo(finger.WorldPoint - beside, frames: 5);
        AwaitRoom(to);
        finger.Up();
        WaitSeconds(1.5f);
    }

    /// <summary>Has a prop call somebody, from wherever they are, to a point of the world.</summary>
    protected void CallPerson(CastMember who, Vector2 to)
    {
        var caller = new GameObject("Caller").AddComponent<CorvelleThirdMenuCharacterPull>();
        caller.characterName = who.Tag;
        caller.spawnPoint = caller.Transform;
        caller.Transform.PositionXY = to;
        caller.GetCharacter();
        caller.TransferCharacter();
        Object.DestroyNow(caller.GameObject);
        WaitSeconds(SETTLES_IN);
    }

    /// <summary>The strip of people photographs somebody, who is out of their place for a frame.</summary>
    /// <param name="meanwhile">Happens to them there.</param>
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

    /// <summary>How far apart its extremes lie in the next three seconds or so.</summary>
    protected float MeasureMovement(Func<float> position)
    {
        List<float> seen = [];
        for (int sample = 0; sample < 50; sample++)
        {
            seen.Add(position());
            Tick(2);
        }
        return seen.Max() - seen.Min();
    }

    private static bool LiesUnder(Transform? part, ReadOnlySpan<string> names) =>
        names.IsEmpty || (part is not null && LiesUnder(part.Parent, part.Name == names[^1] ? names[..^1] : names));
}
