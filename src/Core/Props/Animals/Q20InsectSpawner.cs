using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A log in which insects live. Each time the log has been shaken, one of them flies out. There is never more than one insect of a kind in
/// the air.
/// </summary>
/// <remarks>Saved worlds know this class by its odd name.</remarks>
[Saved]
public class Q20InsectSpawner : Prop
{
    public Q20Insect[] insectsToSpawn = []; // a template of each kind
    public Transform? firstDestination; // where each insect flies first
    public Transform[] targetDestinations = []; // where the insects fly after that
    public Transform parentTransform = null!; // the parent of the flying insects: a jar, whose socket takes them when they are caught
    public ActionTransform? actionTransform; // shakes the log
    public ActionBaseAnimator? animator; // shakes the log with pictures, if it has any
    public bool triggerOnExecute = true; // whether an insect comes when the shaking has been executed, or when it has been reverted
    public List<Q20Insect> availableInsects = []; // the templates of the kinds that aren't in the air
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
        Q20Insect insect = Clone(kind, kind.Transform.Position, Quaternion.Identity, parentTransform);
        insect.prefab = kind;
        insect.GameObject.IsActiveSelf = true; // the template may be hidden in the log
        availableInsects.Remove(kind);
        insect.insectSpawner = this;
        insect.Fly();
    }

    private void ListenTo(ActionBaseAnimator pictures)
    {
        void SpawnAtEnd(object sender, int index, int length) => Spawn();
        if (triggerOnExecute) pictures.OnAnimationExecuteEnd += SpawnAtEnd;
        else pictures.OnAnimationRevertEnd += SpawnAtEnd;
        WhenGone(() =>
        {
            pictures.OnAnimationExecuteEnd -= SpawnAtEnd;
            pictures.OnAnimationRevertEnd -= SpawnAtEnd;
        });
    }
}
