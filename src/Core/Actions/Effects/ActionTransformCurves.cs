namespace Framework.Actions;

/// <summary>Moves, turns or scales its target along curves, for movements that no ease describes, such as a hop.</summary>
[Saved]
public sealed class ActionTransformCurves : TimedAction
{
    public ActionModuleTransformCurves curves = new(); // what changes, where it goes, and along which curve

    protected override ActionModule Effect => curves ??= new(); // null if a save file lacks it

    /// <summary>Returns the first entry that changes this property, or null.</summary>
    public ActionModuleTransformCurves.Module? GetModule(AnimationType type) =>
        Array.Find(curves.modules ?? [], module => module?.type == type);

    // Where the next execute goes: units, factors, or degrees clockwise.
    public void SetPositionValues(float x, float y) => GetModule(AnimationType.Position)?.value = new Vector2(x, y);

    public void SetLocalPositionValues(float x, float y) => GetModule(AnimationType.LocalPosition)?.value = new Vector2(x, y);

    public void SetFreeScaleValues(float scaleX, float scaleY) =>
        GetModule(AnimationType.FreeScale)?.value = new Vector2(scaleX, scaleY);

    public void SetRotationValues(float rotation) => GetModule(AnimationType.Rotation)?.value.X = rotation;

    public void SetLocalRotationValues(float rotation) => GetModule(AnimationType.LocalRotation)?.value.X = rotation;

    public void SetUniformScaleValues(float scale) => GetModule(AnimationType.UniformScale)?.value.X = scale;

    public void SetValueForModule(int index, float x, float y)
    {
        if (index >= 0 && index < curves.modules?.Length) curves.modules[index]?.value = new Vector2(x, y);
        else Log.Warning($"{GetType().Name} You're trying to set a value to a module with an index higher than max on ", this);
    }

    protected override void HaltEffect(bool finish) => curves.Halt(finish);
}
