namespace Framework.Actions;

/// <summary>Takes the position, the rotation or the scale of a transform to one value and back to another.</summary>
public abstract class ActionModuleTransformPart : ActionModuleTween
{
    public float savedProgress; // seconds into each tween at which it begins

    public void Halt(bool finish) => HaltTarget(finish);

    protected Tween Keep(Tween tween)
    {
        if (savedProgress != 0) tween.GoTo(savedProgress);
        return _tweener = tween;
    }
}
