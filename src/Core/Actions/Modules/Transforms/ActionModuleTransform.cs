namespace Framework.Actions;

/// <summary>
/// Moves, turns and scales a transform at the same time. Content chooses which of these three parts run. A run ends with its position, or
/// else with its rotation, or else with its scale.
/// </summary>
[Saved]
public class ActionModuleTransform : ActionModule
{
    public bool doPosition;
    public ActionModuleTransformPosition? position;
    public bool doRotation;
    public ActionModuleTransformRotation? rotation;
    public bool doScale;
    public ActionModuleTransformScale? scale;

    private bool _listensToParts;
    private Transform? _target; // of the last run

    // These make the part if it is missing, so they are never null.
    public ActionModuleTransformPosition Position => position ??= new();
    public ActionModuleTransformRotation Rotation => rotation ??= new();
    public ActionModuleTransformScale Scale => scale ??= new();

    private ActionModule[] Parts => [Position, Rotation, Scale];

    /// <summary>Starts listening for the end of each part. Only the first call has an effect.</summary>
    public void Init()
    {
        if (_listensToParts) return;
        _listensToParts = true;
        foreach (ActionModule part in Parts)
        {
            part.OnExecuteEnd += ExecuteEnd;
            part.OnRevertEnd += RevertEnd;
        }
    }

    public override void Execute(Transform? target, ActionBasicProperty? property)
    {
        if (target != null) RunParts(target, property, isExecute: true);
        base.Execute(target, property);
    }

    public override void Revert(Transform? target, ActionBasicProperty? property)
    {
        if (OrLastTarget(target) is { } moved) RunParts(moved, property, isExecute: false);
        base.Revert(target, property);
    }

    /// <summary>Stops all tweens of the target where they are.</summary>
    /// <param name="finish">Not used: the target never jumps to its goal.</param>
    public void Halt(bool finish)
    {
        _target.KillTweens();
        foreach (ActionModule part in Parts) part.MarkHalted();
        FinishHalt();
    }

    public override void InitSaveLoad()
    {
        base.InitSaveLoad(); // first: when this module replays a saved run, its parts begin anew, and so don't replay it once more
        foreach (ActionModule part in Parts) part.InitSaveLoad();
    }

    public override void UninitSaveLoad()
    {
        base.UninitSaveLoad();
        foreach (ActionModule part in Parts) part.UninitSaveLoad();
    }

    public override void SetDebugObject(GameObject owner)
    {
        base.SetDebugObject(owner);
        foreach (ActionModule part in Parts) part.SetDebugObject(owner);
    }

    private void RunParts(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        Init();
        _target = target;
        if (!doPosition && !doRotation && !doScale) Warn($"No transform action selected on {target.Name}!");

        // Only the first chosen part raises events, or this module would end several times.
        if (doPosition) RunPart(Position, subModule: false, target, property, isExecute);
        if (doRotation) RunPart(Rotation, subModule: doPosition, target, property, isExecute);
        if (doScale) RunPart(Scale, subModule: doPosition || doRotation, target, property, isExecute);
    }

    private static void RunPart(ActionModule part, bool subModule, Transform target, ActionBasicProperty? property, bool isExecute)
    {
        part.subModule = subModule;
        if (isExecute) part.Execute(target, property);
        else part.Revert(target, property);
    }
}
