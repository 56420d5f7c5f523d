using Framework.Actions;

namespace Framework.Extensions;

// On the eater's picture, the first child. However it ends, they are as they were before.
public sealed partial class SpecialSeeds
{
    // Units, seconds; degrees, seconds.
    private const float RISES_BY = 2;
    private const float RISES_IN = 1;
    private const float TURNS_BY = -359;
    private const float TURNS_IN = 5;
    // Of their size; seconds.
    private const float SMALL = 0.2f;
    private const float SHRINKS_IN = 0.2f;
    private const float IS_SMALL_FOR = 5;
    private const float TINTS_IN = 1; // seconds
    private const float IS_TINTED_FOR = 6; // seconds
    private const float LEAST_TOUCH = 0.7f; // units: a tiny person must still be caught

    private CharacterController _eater = null!;
    private Draggable _body = null!;
    private Rect _fullSize; // what takes touches, from the eater's pivot
    private float _ground; // where they stood
    private Routine? _running;
    private Action? _undo;

    protected override void WhenDisabled()
    {
        if (_undo is null) return;
        Undo(); // they were put away in the middle of it, and no routine would go on
        Destroy(this);
    }

    public void StartEffect()
    {
        _eater = target!.GetRequiredComponent<CharacterController>();
        _body = target!.GetRequiredComponent<Draggable>();
        BeforeSave(ResetEffects);
        WhenStripOpens(ResetEffects);
        BeforeFetching(who =>
        {
            if (who == _eater) ResetEffects();
        });

        IEnumerator? steps = GetComponentAbove<Socket>(includeInactive: true) is not null ? null : effect switch
        {
            SpecialEffects.floating => IE_Float(),
            SpecialEffects.minimizing => IE_Minimize(),
            SpecialEffects.tinting => IE_Tint(),
            _ => null,
        };
        if (steps is null) DestroyNow(this);
        else _running = StartRoutine(IE_Run(steps));
    }

    /// <summary>Ends the effect at once.</summary>
    public void ResetEffects()
    {
        StopRoutine(_running);
        Undo();
        DestroyNow(this);
    }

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
        if (_eater != null) undo?.Invoke();
    }

    private IEnumerator IE_Float()
    {
        _undo = Land;
        _eater.DisableEmotionsMenu();
        ManagerRunner.Find<InputManager>()?.DropInput(_body);
        while (_body.IsInHand) yield return Wait.NextFrame;

        _ground = _body.Ground;
        GetComponent<Limbs>()?.IsEnabled = false;
        _eater.ChangeLeftHandState(true);
        _eater.ChangeRightHandState(true);
        _body.EndFall();
        _body.Rest();
        _body.SetNullParent(); // or a swimmer would bob on where they were
        _body.draggableRigidbody2D.IsSimulated = false;
        _body.draggableCollider.IsEnabled = false;

        Transform eater = _eater.Transform;
        Vector3 start = eater.Position;
        yield return Progress.Over(RISES_IN, way => eater.Position = start + new Vector3(0, RISES_BY * way, 0));
        yield return Progress.Over(TURNS_IN, way => eater.LocalAngle = TURNS_BY * way);
    }

    private void Land()
    {
        _eater.Transform.LocalAngle = 0;
        GetComponent<Limbs>()?.IsEnabled = true;
        _eater.SetHandsToDefault();
        _eater.EnableEmotionsMenu();
        _body.draggableCollider.IsEnabled = true;
        _body.draggableRigidbody2D.IsSimulated = true;
        _body.FallBackTo(_ground);
    }

    private IEnumerator IE_Minimize()
    {
        _undo = BeFullSize;
        _eater.DisableEmotionsMenu();
        _eater.GetComponent<DraggableSocketHandler>()?.IsEnabled = false; // no seat fits somebody so small
        foreach (WobbleAction wobble in GetComponents<WobbleAction>())
        {
            wobble.Halt(finish: false);
            wobble.IsEnabled = false; // it would squash them flat, and end on the size that it found
        }
        if (_body.draggableCollider is BoxCollider2D box) _fullSize = new Rect(box.Offset - box.Size / 2, box.Size);

        yield return Progress.Over(SHRINKS_IN, way => Resize(Maths.Lerp(1, SMALL, way)));
        yield return Wait.Seconds(IS_SMALL_FOR);
        yield return Progress.Over(SHRINKS_IN, way => Resize(Maths.Lerp(SMALL, 1, way)));
    }

    private void BeFullSize()
    {
        Resize(1);
        foreach (WobbleAction wobble in GetComponents<WobbleAction>()) wobble.IsEnabled = true;
        _eater.GetComponent<DraggableSocketHandler>()?.IsEnabled = true;
        _eater.EnableEmotionsMenu();
    }

    /// <summary>Their feet stay where they are, unless a finger carries them: one that taps them does not.</summary>
    private void Resize(float scale)
    {
        float feet = _body.GetLowestPoint;
        Transform.LocalScale = new Vector3(scale, scale, 1);
        if (_body.draggableCollider is BoxCollider2D box)
        {
            Rect size = new(_fullSize.Min * scale, _fullSize.Size * scale);
            box.Size = Vector2.Max(size.Size, new Vector2(LEAST_TOUCH));
            box.Offset = new Vector2(size.Center.X, size.Min.Y + box.Size.Y / 2);
        }
        _body.CalculateColliders(draggable: false, support: true);
        if (_body is not { IsInHand: true, WasDragged: true }) _eater.Transform.Y += feet - _body.GetLowestPoint;
    }

    private IEnumerator IE_Tint()
    {
        _undo = _eater.ResetSkinColor;
        Color own = _eater.skinColor;
        yield return Progress.Over(TINTS_IN, way => Show(Color.Lerp(own, tintColor, way)));
        yield return Wait.Seconds(IS_TINTED_FOR);
        yield return Progress.Over(TINTS_IN, way => Show(Color.Lerp(tintColor, own, way)));

        void Show(Color skin) => _eater.SetSkinColor(skin, save: false);
    }
}
