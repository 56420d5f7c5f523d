namespace Framework.Actions;

/// <summary>Moves, turns and scales a transform at once. It ends when the first of its chosen parts does.</summary>
[Saved]
public class ActionModuleTransform : ActionModule
{
    public bool doPosition;
    public ActionModuleTransformPosition? position;
    public bool doRotation;
    public ActionModuleTransformRotation? rotation;
    public bool doScale;
    public ActionModuleTransformScale? scale;

    private bool _inited;
    private Transform? _target;

    // Each part, made if it is missing.
    public ActionModuleTransformPosition Position => position ??= new();
    public ActionModuleTransformRotation Rotation => rotation ??= new();
    public ActionModuleTransformScale Scale => scale ??= new();

    private ActionModule[] Parts => [Position, Rotation, Scale];

    public void Init()
    {
        if (_inited) return;
        _inited = true;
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

    /// <summary>Stops all tweens of the target where they are, whatever <paramref name="finish"/> says.</summary>
    public void Halt(bool finish)
    {
        _target.KillTweens();
        foreach (ActionModule part in Parts) part.MarkHalted();
        FinishHalt();
    }

    public override void InitSaveLoad()
    {
        base.InitSaveLoad();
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
        bool hasLeader = false;
        if (doPosition) Run(Position);
        if (doRotation) Run(Rotation);
        if (doScale) Run(Scale);
        if (!hasLeader) Warn($"No transform action selected on {target.Name}!");

        void Run(ActionModule part)
        {
            part.subModule = hasLeader;
            hasLeader = true;
            if (isExecute) part.Execute(target, property);
            else part.Revert(target, property);
        }
    }
}
