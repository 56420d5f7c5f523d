using Framework.Actions;

namespace Framework.Extensions;

// What magic food, drinks and wands do to a person. The person flies, shrinks or changes colour, and after some seconds, this is undone. The
// effect can also end early, such as before a save. Here, the component is on the person's picture, which is their first child.
public sealed partial class SpecialSeeds
{
    private const float FLIGHT_HEIGHT = 2; // units
    private const float RISING_SECONDS = 1;
    private const float FLIGHT_TURN = -359; // degrees: almost a whole turn; Land sets the angle to 0, and so completes it
    private const float TURNING_SECONDS = 5;

    private const float TINY_SCALE = 0.2f;
    private const float SHRINKING_SECONDS = 0.2f; // and again as long to grow back
    private const float TINY_SECONDS = 5;
    private const float SMALLEST_TOUCH_AREA = 0.7f; // units: a finger must be able to catch a tiny person

    private const float TINTING_SECONDS = 1; // and again as long to fade
    private const float TINTED_SECONDS = 6;

    private CharacterController _person = null!; // the enchanted person
    private Draggable _body = null!; // of the enchanted person
    private Rect _fullTouchArea; // for shrinking: the person's touch area at their own size, in units from their pivot
    private float _groundY; // for flying: the height of the ground on which the person stood
    private Routine? _running;
    private Action? _undo; // changes the person back; null if no effect is running

    /// <summary>Whether this component has enchanted a person. <see cref="StartEffect"/> sets this before <see cref="Start"/> runs.</summary>
    private bool IsEffectRunning => _undo is not null;

    // A person who is put away is switched off. That stops the routine, which would have ended the effect.
    protected override void WhenDisabled()
    {
        if (!IsEffectRunning) return;
        Undo();
        Destroy(this);
    }

    /// <summary>Enchants the target, unless they are in a seat, a bed or another socket.</summary>
    public void StartEffect()
    {
        _person = target!.GetRequiredComponent<CharacterController>();
        _body = target!.GetRequiredComponent<Draggable>();
        bool isInSocket = GetComponentAbove<Socket>(includeInactive: true) is not null;
        IEnumerator? steps = isInSocket ? null : FindSteps();
        if (steps is null)
        {
            DestroyNow(this);
            return;
        }

        BeforeSave(ResetEffects);
        WhenStripOpens(ResetEffects);
        BeforeFetching(person =>
        {
            if (person == _person) ResetEffects();
        });
        _running = StartRoutine(IE_Run(steps));
    }

    /// <summary>Ends the effect at once.</summary>
    public void ResetEffects()
    {
        StopRoutine(_running);
        Undo();
        DestroyNow(this); // a save may follow in this frame, and must not contain this component
    }

    /// <summary>Returns the routine of the effect, or null if there is none.</summary>
    private IEnumerator? FindSteps() => effect switch
    {
        SpecialEffects.floating => IE_Float(),
        SpecialEffects.minimizing => IE_Minimize(),
        SpecialEffects.tinting => IE_Tint(),
        _ => null,
    };

    private IEnumerator IE_Run(IEnumerator steps)
    {
        yield return steps;
        Undo();
        Destroy(this);
    }

    private void Undo()
    {
        Action? undo = _undo;
        _undo = null;
        if (_person != null) undo?.Invoke();
    }

    private IEnumerator IE_Float()
    {
        _undo = _person.EnableEmotionsMenu; // until the flight begins, there is nothing else to undo
        _person.DisableEmotionsMenu();
        ManagerRunner.Find<InputManager>()?.DropInput(_body);
        while (_body.IsInHand) yield return Wait.NextFrame; // the finger lets go only late in the frame

        _undo = Land;
        _groundY = _body.GroundY;
        GetComponent<Limbs>()?.IsEnabled = false;
        _person.ChangeLeftHandState(isBent: true);
        _person.ChangeRightHandState(isBent: true);
        _body.EndFall();
        _body.Rest();
        _body.SetNullParent(); // water would go on rocking a swimmer otherwise
        _body.draggableRigidbody2D.IsSimulated = false;
        _body.draggableCollider.IsEnabled = false;

        Transform person = _person.Transform;
        Vector3 start = person.Position;
        yield return Progress.Over(RISING_SECONDS, share => person.Position = start + new Vector3(0, FLIGHT_HEIGHT * share, 0));
        yield return Progress.Over(TURNING_SECONDS, share => person.LocalAngle = FLIGHT_TURN * share);
    }

    private void Land()
    {
        _person.Transform.LocalAngle = 0;
        GetComponent<Limbs>()?.IsEnabled = true;
        _person.SetHandsToDefault();
        _person.EnableEmotionsMenu();
        _body.draggableCollider.IsEnabled = true;
        _body.draggableRigidbody2D.IsSimulated = true;
        _body.FallBackTo(_groundY);
    }

    private IEnumerator IE_Minimize()
    {
        _undo = ReturnToFullSize;
        _person.DisableEmotionsMenu();
        _person.GetComponent<DraggableSocketHandler>()?.IsEnabled = false; // a tiny person fits into no seat
        foreach (WobbleAction wobble in GetComponents<WobbleAction>())
        {
            wobble.Halt(finish: false);
            wobble.IsEnabled = false; // a wobble would return to the size at which it began
        }
        if (_body.draggableCollider is BoxCollider2D box) _fullTouchArea = new Rect(box.Offset - box.Size / 2, box.Size);

        yield return Progress.Over(SHRINKING_SECONDS, share => Resize(Maths.Lerp(1, TINY_SCALE, share)));
        yield return Wait.Seconds(TINY_SECONDS);
        yield return Progress.Over(SHRINKING_SECONDS, share => Resize(Maths.Lerp(TINY_SCALE, 1, share)));
    }

    private void ReturnToFullSize()
    {
        Resize(1);
        foreach (WobbleAction wobble in GetComponents<WobbleAction>()) wobble.IsEnabled = true;
        _person.GetComponent<DraggableSocketHandler>()?.IsEnabled = true;
        _person.EnableEmotionsMenu();
    }

    /// <summary>Scales the enchanted person. Their feet stay on the ground, unless a finger carries them.</summary>
    private void Resize(float scale)
    {
        float feetY = _body.FootY;
        Transform.LocalScale = new Vector3(scale, scale, 1);
        if (_body.draggableCollider is BoxCollider2D box) ResizeTouchArea(box, scale);
        _body.CalculateColliders(draggable: false, support: true); // the touch area has just been set
        bool isCarried = _body is { IsInHand: true, WasDragged: true };
        if (!isCarried) _person.Transform.Y += feetY - _body.FootY;
    }

    /// <summary>Scales the touch area, but never below the size that a finger can catch.</summary>
    private void ResizeTouchArea(BoxCollider2D box, float scale)
    {
        Rect scaled = new(_fullTouchArea.Min * scale, _fullTouchArea.Size * scale);
        box.Size = Vector2.Max(scaled.Size, new Vector2(SMALLEST_TOUCH_AREA));
        box.Offset = new Vector2(scaled.Center.X, scaled.Min.Y + box.Size.Y / 2);
    }

    private IEnumerator IE_Tint()
    {
        _undo = _person.ResetSkinColor;
        Color ownColor = _person.skinColor;
        yield return Progress.Over(TINTING_SECONDS, share => ShowSkin(Color.Lerp(ownColor, tintColor, share)));
        yield return Wait.Seconds(TINTED_SECONDS);
        yield return Progress.Over(TINTING_SECONDS, share => ShowSkin(Color.Lerp(tintColor, ownColor, share)));

        void ShowSkin(Color color) => _person.SetSkinColor(color, save: false);
    }
}
