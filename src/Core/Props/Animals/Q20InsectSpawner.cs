using Framework.Actions;

namespace Framework.Custom;

/// <summary>Where insects live: each time that it is shaken one flies out, of a kind of which none is about.</summary>
[Saved]
public class Q20InsectSpawner : Prop
{
    public Q20Insect[] insectsToSpawn = [];
    public Transform? firstDestination;
    public Transform[] targetDestinations = [];
    public Transform parentTransform = null!; // of those that fly; its socket takes them when they are caught
    public ActionTransform? actionTransform;
    public ActionBaseAnimator? animator;
    public bool triggerOnExecute = true; // at the end of an execute, or of a revert
    public List<Q20Insect> availableInsects = [];
    public bool firstStart = true;

    protected override void Start()
    {
        if (firstStart) availableInsects = [.. insectsToSpawn];
        firstStart = false;
        if (triggerOnExecute) WhenExecuted(actionTransform?.m_transform, Spawn);
        else WhenReverted(actionTransform?.m_transform, Spawn);
        if (animator is not null) HearAnimation(animator);
    }

    public void Spawn()
    {
        if (availableInsects.Count == 0) return;
        Q20Insect kind = availableInsects[Chance.Range(0, availableInsects.Count)];
        Q20Insect insect = Clone(kind, kind.Transform.Position, Quaternion.Identity, parentTransform);
        // Its kind may wait hidden in the room.
        insect.prefab = kind;
        insect.GameObject.IsActiveSelf = true;
        availableInsects.Remove(kind);
        insect.insectSpawner = this;
        insect.Fly();
    }

    private void HearAnimation(ActionBaseAnimator pictures)
    {
        void Answer(object sender, int index, int length) => Spawn();
        if (triggerOnExecute) pictures.OnAnimationExecuteEnd += Answer;
        else pictures.OnAnimationRevertEnd += Answer;
        WhenGone(() =>
        {
            pictures.OnAnimationExecuteEnd -= Answer;
            pictures.OnAnimationRevertEnd -= Answer;
        });
    }
}
