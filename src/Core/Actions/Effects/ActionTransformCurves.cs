namespace Framework.Actions;

/// <summary>Moves, turns or scales its target along curves, for movements that no ease describes, such as a hop.</summary>
[Saved]
public sealed class ActionTransformCurves : TimedAction
{
    public ActionModuleTransformCurves curves = new(); // what changes, where it goes, and along which curve

    protected override ActionModule Effect => curves ??= new(); // null if a save file lacks it

    /// <summary>Finds the first module that changes this property.</summary>
    /// <returns>The module, or null if there is none.</returns>
    public ActionModuleTransformCurves.Module? GetModule(AnimationType type) =>
        Array.Find(curves.modules ?? [], module => module?.type == type);

    // Where the next execute goes. A module keeps a single number, such as an angle, in x of its value.
    public void SetPositionValues(float x, float y) => GetModule(AnimationType.Position)?.value = new Vector2(x, y);

    public void SetLocalPositionValues(float x, float y) => GetModule(AnimationType.LocalPosition)?.value = new Vector2(x, y);

    public void SetFreeScaleValues(float scaleX, float scaleY) =>
        GetModule(AnimationType.FreeScale)?.value = new Vector2(scaleX, scaleY);

    public void SetRotationValues(float clockwiseDegrees) => GetModule(AnimationType.Rotation)?.value.X = clockwiseDegrees;

    public void SetLocalRotationValues(float clockwiseDegrees) => GetModule(AnimationType.LocalRotation)?.value.X = clockwiseDegrees;

    public void SetUniformScaleValues(float scale) => GetModule(AnimationType.UniformScale)?.value.X = scale;

    /// <summary>Sets where the next execute of one module goes. The module's type says what x and y mean.</summary>

    public void SetValueForModule(int index, float x, float y)
    {
        if (index >= 0 && index < curves.modules?.Length) curves.modules[index]?.value = new Vector2(x, y);
        else Log.Warning($"{GetType().Name} You're trying to set a value to a module with an index higher than max on ", this);
    }

    protected override void HaltEffect(bool finish) => curves.Halt(finish);
}
