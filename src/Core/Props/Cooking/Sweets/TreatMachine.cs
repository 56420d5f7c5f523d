using Framework.Actions;
using Framework.Extensions;
using ShakeType = Framework.Actions.ActionModuleShake.ShakeType;

namespace Framework.Custom;

/// <summary>A press makes all its parts rattle, and a treat falls out of a pipe elsewhere in the room.</summary>
[Saved]
public class TreatMachine : Prop
{
    // Units, degrees.
    private const float CONST_shakePositionStrength = 0.05f;
    private const float CONST_shakeRotationStrength = 40;
    private const float CONST_spawnDelay = 0.5f; // seconds
    private const float SHAKES_FOR = 1; // seconds

    public Transform animatedTransformsParent = null!;
    public Clickable? buttonClickable;
    public CrossSceneReference spawnerCrossSceneReference = null!; // names the pipe

    private (Transform Part, ActionModuleShake Shake)[] animatedTransforms = [];
    private SimpleSpawner? simpleSpawner;

    protected override void Start()
    {
        animatedTransforms = [.. animatedTransformsParent.Children.SelectMany(part => ((Transform, ActionModuleShake)[])
        [
            (part, NewShake(ShakeType.position, new Vector2(CONST_shakePositionStrength))),
            (part, NewShake(ShakeType.rotation, new Vector2(CONST_shakeRotationStrength))),
        ])];
        WhenTapped(buttonClickable, new Work(this, IE_GiveTreat).Begin);
        WhenLoaded(() => simpleSpawner = spawnerCrossSceneReference.GameObject.OrNone()?.GetComponent<SimpleSpawner>());
    }

    private IEnumerator IE_GiveTreat()
    {
        foreach ((Transform part, ActionModuleShake shake) in animatedTransforms) shake.Execute(part, SHAKES_FOR, 0);
        yield return Wait.Seconds(CONST_spawnDelay);
        simpleSpawner.OrNone()?.SpawnItem();
        yield return Wait.Seconds(SHAKES_FOR - CONST_spawnDelay);
    }

    private ActionModuleShake NewShake(ShakeType type, Vector2 strength)
    {
        var shake = new ActionModuleShake { shakeType = type, strength = strength };
        shake.InitSaveLoad(); // no save finds a part askew
        WhenGone(shake.UninitSaveLoad);
        return shake;
    }
}
