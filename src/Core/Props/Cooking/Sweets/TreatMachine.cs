using Framework.Actions;
using Framework.Extensions;
using ShakeType = Framework.Actions.ActionModuleShake.ShakeType;

namespace Framework.Custom;

/// <summary>A machine whose parts all rattle after a tap. Then a treat falls out of a pipe, which is elsewhere in the room.</summary>
[Saved]
public class TreatMachine : Prop
{
    private const float CONST_shakePositionStrength = 0.05f; // units
    private const float CONST_shakeRotationStrength = 40; // degrees
    private const float CONST_spawnDelay = 0.5f; // seconds from the tap to the treat
    private const float SHAKE_SECONDS = 1;

    public Transform animatedTransformsParent = null!; // its children are the parts that rattle
    public Clickable? buttonClickable;
    public CrossSceneReference spawnerCrossSceneReference = null!; // names the pipe

    private readonly List<(Transform Part, ActionModuleShake Shake)> animatedTransforms = [];
    private SimpleSpawner? simpleSpawner; // in the pipe

    protected override void Start()
    {
        foreach (Transform part in animatedTransformsParent.Children)
        {
            animatedTransforms.Add((part, NewShake(ShakeType.position, new Vector2(CONST_shakePositionStrength))));
            animatedTransforms.Add((part, NewShake(ShakeType.rotation, new Vector2(CONST_shakeRotationStrength))));
        }
        WhenTapped(buttonClickable, new Work(this, IE_GiveTreat).Begin);
        WhenLoaded(() => simpleSpawner = spawnerCrossSceneReference.GameObject.OrNone()?.GetComponent<SimpleSpawner>());
    }

    private IEnumerator IE_GiveTreat()
    {
        foreach ((Transform part, ActionModuleShake shake) in animatedTransforms) shake.Execute(part, SHAKE_SECONDS, 0);
        yield return Wait.Seconds(CONST_spawnDelay);
        simpleSpawner.OrNone()?.SpawnItem();
        yield return Wait.Seconds(SHAKE_SECONDS - CONST_spawnDelay);
    }

    private ActionModuleShake NewShake(ShakeType type, Vector2 strength)
    {
        var shake = new ActionModuleShake { shakeType = type, strength = strength };
        shake.InitSaveLoad(); // puts the part straight before each save
        WhenGone(shake.UninitSaveLoad);
        return shake;
    }
}
