using Content;
using Play;

namespace Bench;

/// <summary>Measures a tick of the place that has the most objects of all in the game, at rest and while a finger drags a thing.</summary>
public class FullestPlaceBench : PlaceBench
{
    // The finger moves along a figure of eight around the middle of the view.
    private const float ANGLE_PER_TICK = 0.1f; // radians
    private static readonly Vector2 _reach = new(4, 2); // units from the middle; at the edges of the view, the room would slide along

    private static PlaceDefinition? _fullest; // found once for all benchmarks of this class

    private InputManager _input = null!;
    private Stroke _finger = null!;
    private Vector2 _middle;
    private float _angle;

    [GlobalSetup]
    public void EnterFullestPlace()
    {
        StartWholeGame();
        _fullest ??= GamePlaces.All.MaxBy(CountObjects)!;
        Enter(_fullest);
        Settle();
        _input = ManagerRunner.Find<InputManager>()!;
        _middle = Camera.Main!.Transform.PositionXY;
        Console.WriteLine($"// {_fullest.Name}, with {GamePlaces.ObjectCount} objects");
    }

    [GlobalSetup(Target = nameof(TickWithAThingDragged))]
    public void PickUpThing()
    {
        EnterFullestPlace();
        _finger = Input.Feed.PutFingerDown(ToScreen(FindSpotOnThing()));
        for (var i = 0; i < 30; i++) TickWithAThingDragged();
        RequireDraggedThing();
    }

    [GlobalCleanup(Target = nameof(TickWithAThingDragged))]
    public void CheckThingAndQuit()
    {
        try { RequireDraggedThing(); }
        finally { Quit(); }
    }

    [Benchmark]
    public void TickAtRest() => Game.Tick();

    [Benchmark]
    public void TickWithAThingDragged()
    {
        _finger.MoveTo(ToScreen(NextPoint()));
        Game.Tick();
    }

    [Benchmark]
    public IInput? PickWhatLiesUnderTheFinger() => _input.GetObjectAtPosition(NextPoint());

    private int CountObjects(PlaceDefinition place)
    {
        Enter(place);
        return GamePlaces.ObjectCount;
    }

    /// <summary>
    /// Returns a point at which a finger gets hold of the thing that is nearest to the middle of the view. People don't count.
    /// </summary>
    private Vector2 FindSpotOnThing() => Scenes.FindComponents<Draggable>()
        .Where(thing => thing.GetComponent<Framework.Extensions.CharacterController>() == null)
        .OrderBy(thing => Vector2.Distance(thing.Transform.PositionXY, _middle))
        .Select(Reach.FindTouchableSpot).OfType<Vector2>().First();

    private Vector2 NextPoint()
    {
        _angle = (_angle + ANGLE_PER_TICK) % MathF.Tau;
        return _middle + _reach * new Vector2(MathF.Cos(_angle), MathF.Sin(2 * _angle));
    }
}
