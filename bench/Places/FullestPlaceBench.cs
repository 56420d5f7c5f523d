using Content;
using Play;

namespace Bench;

/// <summary>A tick, without drawing, of whichever of the game's places has the most objects.</summary>
public class FullestPlaceBench : PlaceBench
{
    private const float TURN_A_TICK = 0.1f; // radians

    private static readonly Vector2 _sweep = new(4, 2); // units: past most of what is in view, but not to the edges

    private static PlaceDefinition? _fullest;

    private InputManager _input = null!;
    private Stroke _finger = null!;
    private Vector2 _middle;
    private float _angle;

    [GlobalSetup]
    public void EnterTheFullest()
    {
        StartWholeGame();
        Enter(_fullest ??= GamePlaces.All.MaxBy(CountObjects)!);
        Settle();
        _input = ManagerRunner.Find<InputManager>()!;
        _middle = Camera.Main!.Transform.PositionXY;
        Console.WriteLine($"// {_fullest.Name}, with {GamePlaces.ObjectCount} objects");
    }

    [GlobalSetup(Target = nameof(TickWithAThingDragged))]
    public void PickAThingUp()
    {
        EnterTheFullest();
        Vector2 spot = Scenes.FindComponents<Draggable>()
            .Where(thing => thing.GetComponent<Framework.Extensions.CharacterController>() == null)
            .OrderBy(thing => Vector2.Distance(thing.Transform.PositionXY, _middle))
            .Select(Reach.SpotOn).OfType<Vector2>().First();
        _finger = Input.Feed.PutFingerDown(ToScreen(spot));
        for (var i = 0; i < 30; i++) TickWithAThingDragged();
        RequireDraggedThing();
    }

    [GlobalCleanup(Target = nameof(TickWithAThingDragged))]
    public void QuitStillCarrying()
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

    private Vector2 NextPoint()
    {
        _angle = (_angle + TURN_A_TICK) % MathF.Tau;
        return _middle + _sweep * new Vector2(MathF.Cos(_angle), MathF.Sin(2 * _angle));
    }
}
