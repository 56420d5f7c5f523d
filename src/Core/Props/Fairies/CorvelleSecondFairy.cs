using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A fairy who hops from mushroom to mushroom. She stays on each until the child touches it. After a few hops she rests, and when the child
/// has tickled her often enough, she flies home to her carpet.
/// </summary>
/// <remarks>
/// Content tells her by the public methods what has happened. They stand here in the order in which content calls them on a trip. Saves
/// contain their names, which say little.
/// </remarks>
[Saved]
public class CorvelleSecondFairy : Prop
{
    private const int MAX_TICKLES = 3; // taps that she enjoys while she rests; at the next one she flies home

    public int MoveSteps = 3; // hops until she rests

    // The mushrooms. These three lists have the same order.
    public ActionSpriteAnimator[] actionAnimators = []; // the film of each mushroom, which springs back when it is touched
    public ActionTransformCurves[] actionTransforms = []; // her way to each mushroom
    public Collider2D[] colliders = []; // where a finger touches each mushroom to make her hop on; only that of her mushroom is on

    public ActionTransformCurves MoveToCarpet = null!; // her way home
    public int counter; // hops since she has left home or rested

    private bool _isOut; // hopping or resting, and not at home
    private int _mushroom; // the index of the mushroom to which she has hopped last, or 0 after a rest; her next hop leads to another
    private int _tickles; // since she has hopped last
    private BoxCollider2D? _tickleArea; // is on from her first rest until content switches it off at home

    protected override void WhenCreated() => _tickleArea = GetComponent<BoxCollider2D>();

    protected override void Start() => BeforeSave(FlyHomeForSave);

    /// <summary>The fairy was touched at home: she sets out.</summary>
    public void StartMovement()
    {
        _isOut = true;
        HopOrRest();
    }

    /// <summary>The fairy has come to a mushroom, or leaves it: a touch on the mushroom makes her hop on, or no longer does.</summary>
    public void EnableCollider2D(bool isEnabled)
    {
        if (!isEnabled) actionAnimators[_mushroom].ResetAnimation(updateVisualState: true);
        colliders[_mushroom].IsEnabled = isEnabled;
    }

    /// <summary>A mushroom was touched, and has thrown the fairy off: she hops on or rests.</summary>
    public void MoveToNext()
    {
        foreach (ActionSpriteAnimator mushroom in actionAnimators) mushroom.ResetAnimation(updateVisualState: true);
        _tickles = 0;
        HopOrRest();
    }

    /// <summary>The fairy was touched while she rests: this tickles her. After enough tickles, she flies home.</summary>
    public void TapCount()
    {
        if (_tickles >= MAX_TICKLES) FlyHome();
        else _tickles++;
    }

    // Content doesn't call the following methods any more, but events in older saved rooms may name them.

    /// <summary>Makes the fairy hop on, or rest after enough hops.</summary>
    public void MoveTo() => HopOrRest();

    /// <summary>Sends the fairy home.</summary>
    public void StopMovement() => FlyHome();

    /// <summary>Makes her hop to another mushroom whose way is switched on. If none is, she stays, and counts as being at home.</summary>
    public void MoveToExistingPosition()
    {
        _isOut = Array.Exists(actionTransforms, way => way.IsEnabled);
        if (_isOut) HopToAnother(static way => way.IsEnabled);
    }

    /// <summary>Takes back her way home, and begins to count her hops anew.</summary>
    public void ResetFairy()
    {
        counter = 0;
        MoveToCarpet.Revert();
    }

    /// <summary>Does nothing.</summary>
    public void CancelMovement() { }

    private void HopOrRest()
    {
        if (!_isOut) return;
        if (counter < MoveSteps)
        {
            counter++;
            HopToAnother(static _ => true);
        }
        else
        {
            Rest();
        }
    }

    /// <param name="isOpen">Tells on which ways she may go.</param>
    private void HopToAnother(Predicate<ActionTransformCurves> isOpen)
    {
        List<int> others = [];
        for (int i = 0; i < actionTransforms.Length; i++)
        {
            if (i != _mushroom && isOpen(actionTransforms[i])) others.Add(i);
        }
        if (others.Count == 0) return;
        _mushroom = others[Chance.Range(0, others.Count)];
        actionTransforms[_mushroom].Execute();
    }

    /// <summary>Makes her stay where she is, and lets the child tickle her.</summary>
    private void Rest()
    {
        _mushroom = 0; // as at first, so her next hop doesn't lead to mushroom 0
        counter = 0;
        _tickleArea.OrNone()?.IsEnabled = true;
    }

    private void FlyHome()
    {
        _isOut = false;
        MoveToCarpet.Execute();
        counter = 0;
        _tickles = 0;
        EnableCollider2D(false);
    }

    /// <summary>
    /// Sends her home before a save, because the save doesn't contain her mushroom. After a load, no mushroom would let her hop on.
    /// </summary>
    private void FlyHomeForSave()
    {
        if (!_isOut) return;
        foreach (ActionTransformCurves way in actionTransforms)
        {
            bool isRunning = way.curves.tweenProgress >= 0;
            if (isRunning) way.Halt(finish: false);
        }
        foreach (Collider2D mushroom in colliders) mushroom.IsEnabled = false;
        FlyHome();
    }
}
