using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A fairy who hops from spot to spot. After a few hops she has a rest, and once she is tickled there, she flies to her carpet.
/// </summary>
[Saved]
public class CorvelleSecondFairy : Prop
{
    private const int TICKLES = 3; // taps that she bears, until the next one stops her

    public int MoveSteps = 3; // hops before she rests
    public ActionSpriteAnimator[] actionAnimators = []; // for each spot: what it does under her,
    public ActionTransformCurves[] actionTransforms = []; // her way there,
    public Collider2D[] colliders = []; // and where a finger finds it
    public ActionTransformCurves MoveToCarpet = null!;
    public int counter; // hops made

    private int curentIndex;
    private int tapCount;
    private bool canMove;
    private BoxCollider2D? fairyCollider;

    protected override void WhenCreated() => fairyCollider = GetComponent<BoxCollider2D>();

    protected override void Start() => BeforeSave(FlyHome);

    public void StartMovement()
    {
        canMove = true;
        MoveTo();
    }

    public void MoveTo()
    {
        if (!canMove) return;
        if (counter < MoveSteps)
        {
            counter++;
            HopToAnother(static _ => true);
        }
        else
        {
            curentIndex = counter = 0;
            fairyCollider.OrNone()?.IsEnabled = true;
        }
    }

    public void MoveToNext()
    {
        foreach (ActionSpriteAnimator spot in actionAnimators) spot.ResetAnimation(updateVisualState: true);
        tapCount = 0;
        MoveTo();
    }

    public void StopMovement()
    {
        canMove = false;
        MoveToCarpet.Execute();
        counter = tapCount = 0;
        EnableCollider2D(false);
    }

    /// <summary>Lets a finger find the spot that she is on, or no longer.</summary>
    public void EnableCollider2D(bool isEnabled)
    {
        if (!isEnabled) actionAnimators[curentIndex].ResetAnimation(updateVisualState: true);
        colliders[curentIndex].IsEnabled = isEnabled;
    }

    /// <summary>She hops on only to spots whose way is open.</summary>
    public void MoveToExistingPosition()
    {
        canMove = Array.Exists(actionTransforms, way => way.IsEnabled);
        if (canMove) HopToAnother(static way => way.IsEnabled);
    }

    public void TapCount()
    {
        if (tapCount >= TICKLES) StopMovement();
        else tapCount++;
    }

    public void ResetFairy()
    {
        counter = 0;
        MoveToCarpet.Revert();
    }

    /// <summary>Does nothing; older rooms are wired to it.</summary>
    public void CancelMovement() { }

    private void HopToAnother(Predicate<ActionTransformCurves> isOpen)
    {
        int[] others = [.. Enumerable.Range(0, actionTransforms.Length).Where(i => i != curentIndex && isOpen(actionTransforms[i]))];
        if (others.Length == 0) return;
        curentIndex = others[Chance.Range(0, others.Length)];
        actionTransforms[curentIndex].Execute();
    }

    // What is not saved is where she is: at the next visit no spot would let her go.
    private void FlyHome()
    {
        if (!canMove) return;
        foreach (ActionTransformCurves way in actionTransforms.Where(way => way.curves.tweenProgress >= 0)) way.Halt(finish: false);
        foreach (Collider2D spot in colliders) spot.IsEnabled = false;
        StopMovement();
    }
}
