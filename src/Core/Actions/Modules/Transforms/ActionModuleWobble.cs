namespace Framework.Actions;

/// <summary>
/// An execute lets a transform swing about its present position, scale or angle, and ends where it began. A revert isn't the opposite: it
/// moves the transform to a given position, scale or angle in the world.
/// </summary>
public abstract class ActionModuleWobble : ActionModuleTween
{
    public Vector3 origin; // where a revert goes: the position in the world, the scale, or the angles in degrees
    public float revertSpeed = 1; // units, factors or degrees a second

    private Tween? _swing; // of the last execute; unlike _tweener, this stays after a revert

    /// <summary>What swings. ActionModulePunch.PunchType and ActionModuleShake.ShakeType have the same numbers.</summary>
    protected enum PosePart { Position = 0, Scale = 1, Rotation = 2 }

    protected abstract PosePart Part { get; }

    /// <summary>Stops all tweens of the target where they are.</summary>
    public void Halt() => HaltTarget(finish: false);

    /// <summary>
    /// Lets an endless swing finish its present round, so that the target comes to rest where it began. Other tweens go on.
    /// </summary>
    public void Settle()
    {
        if (_swing is { IsActive: true, IsEndless: true })
        {
            int roundsBegun = (int)(_swing.Elapsed / _swing.Duration) + 1;
            _swing.Looping(roundsBegun); // ends after these rounds, instead of never
        }
        MarkHalted(); // the target still moves, but must not begin to swing again after a load
    }

    public override void BeforeSave(Room room)
    {
        base.BeforeSave(room);
        ReturnToRest();
    }

    protected sealed override Tween? StartRun(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        if (isExecute) return StartSwing(target, property?.duration ?? 0, property?.inDelay ?? 0);

        ReplaceRun(target);
        if (revertSpeed == 0)
        {
            Warn($"{GetType().Name} revert speed can not be 0! Please set an appropiate value.");
            return null;
        }
        _tweener = GlideToOrigin(target);
        return _tweener;
    }

    /// <summary>Starts the swing of an execute. Subclasses do so with <see cref="Swing"/>.</summary>
    protected abstract Tween StartSwing(Transform target, float duration, float delay);

    /// <param name="strength">How far the target swings along x and y, or for a rotation by how many degrees, in x.</param>
    /// <param name="start">Makes the tween. It gets the strength for each of the three axes.</param>
    protected Tween Swing(Transform target, Vector2 strength, bool loops, Func<Vector3, Tween> start)
    {
        ReturnToRest();
        ReplaceRun(target);

        // A thing that has just come back grows to its full size. If its picture swings meanwhile, it would keep the size at which the
        // swing begins.
        if (Part == PosePart.Scale) target.Parent?.GetComponent<Draggable>()?.FinishGrowth();

        Vector3 axes = Part == PosePart.Rotation ? new Vector3(0, 0, strength.X) : strength.WithZ(0);
        _swing = start(axes).Looping(loops ? Tween.ENDLESS : 1);
        _tweener = _swing;
        return _swing;
    }

    /// <summary>
    /// Puts the target back to where the present swing began. A new swing, or a load, takes the pose that it finds as the rest pose.
    /// Without this, the target would stay crooked.
    /// </summary>
    private void ReturnToRest()
    {
        if (_swing?.Elapsed > 0) _swing.GoTo(0);
    }

    private Tween GlideToOrigin(Transform target)
    {
        Tween glide = Part switch
        {
            PosePart.Scale => target.TweenScale(origin, revertSpeed),
            PosePart.Rotation => target.TweenRotation(origin, revertSpeed),
            _ => target.TweenPosition(origin, revertSpeed),
        };
        return glide.SpeedBased(); // so revertSpeed isn't the duration, but the speed
    }
}
