namespace Framework.Actions;

/// <summary>Swings a transform about the pose that it has; a revert glides to a given pose instead.</summary>
public abstract class ActionModuleWobble : ActionModuleTween
{
    public Vector3 origin; // the world position, scale or angles that a revert goes to
    public float revertSpeed = 1; // units or degrees a second

    private Tween? _swing;

    protected enum PosePart { Position = 0, Scale = 1, Rotation = 2 }

    protected abstract PosePart Part { get; }

    /// <summary>Stops all tweens of the target where they are.</summary>
    public void Halt() => HaltTarget(finish: false);

    /// <summary>Lets a swing that loops calm down by itself, in the pose that it found, and leaves other tweens alone.</summary>
    public void Settle()
    {
        if (_swing is { IsActive: true, IsEndless: true }) _swing.Looping((int)(_swing.Elapsed / _swing.Duration) + 1);
        MarkHalted();
    }

    public override void BeforeSave(Room room)
    {
        base.BeforeSave(room);
        ReturnToRest();
    }

    protected sealed override Tween? StartRun(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        if (isExecute) return StartSwing(target, property?.duration ?? 0, property?.inDelay ?? 0);

        TakeOver(target);
        if (revertSpeed != 0) return _tweener = GlideToOrigin(target).SpeedBased();
        Warn($"{GetType().Name} revert speed can not be 0! Please set an appropiate value.");
        return null;
    }

    protected abstract Tween StartSwing(Transform target, float duration, float delay);

    /// <param name="start">Makes the tween, given the strength for each axis.</param>
    protected Tween Swing(Transform target, Vector2 strength, bool loops, Func<Vector3, Tween> start)
    {
        ReturnToRest();
        TakeOver(target);
        if (Part == PosePart.Scale) target.Parent?.GetComponent<Draggable>()?.FinishGrowth(); // or it would stay that small
        Vector3 axes = Part == PosePart.Rotation ? new Vector3(0, 0, strength.X) : strength.WithZ(0);
        return _tweener = _swing = start(axes).Looping(loops ? Tween.ENDLESS : 1);
    }

    // A swing ends on the pose that it finds: begun or saved in the middle of another, it would leave the thing bent.
    private void ReturnToRest()
    {
        if (_swing?.Elapsed > 0) _swing.GoTo(0);
    }

    private Tween GlideToOrigin(Transform target) => Part switch
    {
        PosePart.Scale => target.TweenScale(origin, revertSpeed),
        PosePart.Rotation => target.TweenRotation(origin, revertSpeed),
        _ => target.TweenPosition(origin, revertSpeed),
    };
}
