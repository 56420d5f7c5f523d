using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A log in which insects live. Each time the log has been shaken, one of them flies out. There is never more than one insect of a kind in
/// the air.
/// </summary>
/// <remarks>The name of this class is saved, so it can't be changed to a better one.</remarks>
[Saved]
public class Q20InsectSpawner : Prop
{
    public Q20Insect[] insectsToSpawn = []; // a template of each kind

    // Where the insects fly: each one first to the first goal, and then to any of the others. The insects read these themselves.
    public Transform? firstDestination;
    public Transform[] targetDestinations = [];

    public Transform parentTransform = null!; // the parent of the flying insects: a jar, whose socket takes them when they are caught

    // What shakes the log: either a movement or pictures, since an insect comes for each of them. It comes once they are executed or, if
    // triggerOnExecute is false, once they are reverted.
    public ActionTransform? actionTransform;
    public ActionBaseAnimator? animator;
    public bool triggerOnExecute = true;

    public List<Q20Insect> availableInsects = []; // the templates of the kinds that aren't in the air; a caught insect puts its own back
    public bool firstStart = true; // the place has just been built, and wasn't loaded

    protected override void Start()
    {
        if (firstStart) availableInsects = [.. insectsToSpawn];
        firstStart = false;
        if (triggerOnExecute) WhenExecuted(actionTransform?.m_transform, Spawn);
        else WhenReverted(actionTransform?.m_transform, Spawn);
        if (animator is not null) ListenTo(animator);
    }

    /// <summary>Lets an insect fly out, if a kind is left.</summary>
    public void Spawn()
    {
        if (availableInsects.Count == 0) return;
        Q20Insect kind = availableInsects[Chance.Range(0, availableInsects.Count)];
        availableInsects.Remove(kind);

        Q20Insect insect = Clone(kind, kind.Transform.Position, Quaternion.Identity, parentTransform);
        insect.prefab = kind;
        insect.insectSpawner = this;
        insect.GameObject.IsActiveSelf = true; // the template may be hidden in the log
        insect.Fly();
    }

    private void ListenTo(ActionBaseAnimator pictures)
    {
        void SpawnAtEnd(object sender, int index, int length) => Spawn();
        if (triggerOnExecute)
        {
            pictures.OnAnimationExecuteEnd += SpawnAtEnd;
            WhenGone(() => pictures.OnAnimationExecuteEnd -= SpawnAtEnd);
        }
        else
        {
            pictures.OnAnimationRevertEnd += SpawnAtEnd;
            WhenGone(() => pictures.OnAnimationRevertEnd -= SpawnAtEnd);
        }
    }
}
