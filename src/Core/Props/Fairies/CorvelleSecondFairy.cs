using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A fairy who hops from mushroom to mushroom. She stays on each until the child touches it. After a few hops she rests, and when the child
/// has tickled her often enough, she flies home to her carpet.
/// </summary>
/// <remarks>
/// Content calls the public methods. A touch on the fairy at home: <see cref="StartMovement"/>. She has landed on a mushroom:
/// <see cref="EnableCollider2D"/>. The mushroom was touched and has thrown her off: <see cref="MoveToNext"/>, which makes her hop on or
/// rest. A touch on the fairy while she rests: <see cref="TapCount"/>.
/// </remarks>
[Saved]
public class CorvelleSecondFairy : Prop
{
    private const int TICKLES = 3; // taps on her while she rests; at the next one she flies home

    public int MoveSteps = 3; // hops until she rests

    // The mushrooms. These three lists have the same order.
    public ActionSpriteAnimator[] actionAnimators = []; // the film of each mushroom, which springs back when it is touched
    public ActionTransformCurves[] actionTransforms = []; // her way to each mushroom
    public Collider2D[] colliders = []; // where a finger touches each mushroom to make her hop on; only that of her mushroom is on

    public ActionTransformCurves MoveToCarpet = null!; // her way home
    public int counter; // hops since she has left home or rested

    private int _mushroom; // the index of the mushroom to which she has hopped last; 0 after a rest
    private int _tickles; // since she began to rest
    private bool _isOut; // not at home
    private BoxCollider2D? _tickleArea; // is on from her first rest until content switches it off at home

    protected override void WhenCreated() => _tickleArea = GetComponent<BoxCollider2D>();

    protected override void Start() => BeforeSave(FlyHomeForSave);

    /// <summary>Sends her from her carpet to a mushroom.</summary>
    public void StartMovement()
    {
        _isOut = true;
        MoveTo();
    }

    /// <summary>Makes her hop on, or rest after enough hops. At home, nothing happens.</summary>
    public void MoveTo()
    {
        if (!_isOut) return;
        if (counter < MoveSteps)
        {
            counter++;
            HopToAnother(static _ => true);
        }
        else
        {
            _mushroom = 0;
            counter = 0;
            _tickleArea.OrNone()?.IsEnabled = true;
        }
    }

    /// <summary>Makes her hop on or rest, after her mushroom has thrown her off.</summary>
    public void MoveToNext()
    {
        foreach (ActionSpriteAnimator mushroom in actionAnimators) mushroom.ResetAnimation(updateVisualState: true);
        _tickles = 0;
        MoveTo();
    }

    /// <summary>Sends her home.</summary>
    public void StopMovement()
    {
        _isOut = false;
        MoveToCarpet.Execute();
        counter = 0;
        _tickles = 0;
        EnableCollider2D(false);
    }

    /// <summary>Sets whether a touch on her mushroom makes her hop on.</summary>
    public void EnableCollider2D(bool isEnabled)
    {
        if (!isEnabled) actionAnimators[_mushroom].ResetAnimation(updateVisualState: true);
        colliders[_mushroom].IsEnabled = isEnabled;
    }

    /// <summary>Makes her hop to another mushroom whose way is switched on. If none is, she stays, and counts as being at home.</summary>
    public void MoveToExistingPosition()
    {
        _isOut = Array.Exists(actionTransforms, way => way.IsEnabled);
        if (_isOut) HopToAnother(static way => way.IsEnabled);
    }

    /// <summary>Counts a tickle. After enough of them, she flies home.</summary>
    public void TapCount()
    {
        if (_tickles >= TICKLES) StopMovement();
        else _tickles++;
    }

    public void ResetFairy()
    {
        counter = 0;
        MoveToCarpet.Revert();
    }

    /// <summary>Does nothing. Older saved rooms call it.</summary>
    public void CancelMovement() { }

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
        StopMovement();
    }
}
