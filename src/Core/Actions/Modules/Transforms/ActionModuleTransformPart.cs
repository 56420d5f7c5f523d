namespace Framework.Actions;

/// <summary>Changes the position, the angle or the scale of a transform to one value when executed, and to another when reverted.</summary>
public abstract class ActionModuleTransformPart : ActionModuleTween
{
    // The seconds that each run skips at its beginning. The target then starts at the end value. The game never sets this, but a save may.
    public float savedProgress;

    /// <param name="finish">Whether the target jumps to where it was going.</param>
    public void Halt(bool finish) => HaltTarget(finish);

    /// <summary>Makes a new tween that of the present run.</summary>
    protected Tween TrackTween(Tween tween)
    {
        if (savedProgress != 0) tween.GoTo(savedProgress);
        _tweener = tween;
        return tween;
    }
}
