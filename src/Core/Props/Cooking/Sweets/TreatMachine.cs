using Framework.Actions;
using Framework.Extensions;
using ShakeType = Framework.Actions.ActionModuleShake.ShakeType;

namespace Framework.Custom;

/// <summary>A machine whose parts all rattle after a tap. Then a treat falls out of a pipe, which is elsewhere in the room.</summary>
[Saved]
public class TreatMachine : Prop
{
    private const float SHAKE_DISTANCE = 0.05f; // units
    private const float SHAKE_DEGREES = 40;
    private const float SHAKE_SECONDS = 1;
    private const float SECONDS_TO_TREAT = 0.5f; // after the tap

    public Transform animatedTransformsParent = null!; // its children are the parts that rattle
    public Clickable? buttonClickable;
    public CrossSceneReference spawnerCrossSceneReference = null!; // names the pipe

    private readonly List<(Transform Part, ActionModuleShake Shake)> _shakes = []; // two for each part
    private SimpleSpawner? _pipe; // drops the treats

    protected override void Start()
    {
        foreach (Transform part in animatedTransformsParent.Children)
        {
            _shakes.Add((part, NewShake(ShakeType.position, SHAKE_DISTANCE)));
            _shakes.Add((part, NewShake(ShakeType.rotation, SHAKE_DEGREES)));
        }
        var giving = new Work(this, IE_GiveTreat); // ignores taps until the machine has stopped rattling
        WhenTapped(buttonClickable, giving.Begin);
        WhenLoaded(() => _pipe = spawnerCrossSceneReference.GameObject.OrNone()?.GetComponent<SimpleSpawner>());
    }

    private IEnumerator IE_GiveTreat()
    {
        foreach ((Transform part, ActionModuleShake shake) in _shakes) shake.Execute(part, SHAKE_SECONDS, inDelay: 0);
        yield return Wait.Seconds(SECONDS_TO_TREAT);
        _pipe.OrNone()?.SpawnItem();
        yield return Wait.Seconds(SHAKE_SECONDS - SECONDS_TO_TREAT);
    }

    /// <param name="strength">How far a part moves or turns to each side, in units or degrees.</param>
    private ActionModuleShake NewShake(ShakeType type, float strength)
    {
        var shake = new ActionModuleShake { shakeType = type, strength = new Vector2(strength) };
        shake.InitSaveLoad(); // puts the part straight before each save
        WhenGone(shake.UninitSaveLoad);
        return shake;
    }
}
