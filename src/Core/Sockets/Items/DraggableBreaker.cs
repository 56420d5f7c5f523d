using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A vase that shatters when it is dropped from high enough, fades, and later stands whole in its place again.</summary>
[Saved]
public class DraggableBreaker : DraggableEventSubscriber
{
    public ActionModuleSpriteTint fadeModule = new(Color.White.WithAlpha(0), Color.White, recursive: true);
    public ActionModuleGameObjectSwap objectSwapModule = new(); // from the whole look to the broken one
    public float brokenDuration = 5;
    public float fadeDuration = 0.3f;
    public float minBreakDistance = 1;
    public bool shouldDestroyChildren = true;
    public AudioClip? sound;
    public FrameworkEvent BreakStarted = new();
    public FrameworkEvent BreakEnded = new();
    public bool canBreak; // a drag has armed it
    public bool shouldBreak; // it lies in pieces

    private float _originalY;

    public event Action? OnBreakStarted;
    public event Action? OnBreakEnded;

    private Transform? Pieces => objectSwapModule.swapTargetGameObject.OrNone()?.Transform;

    protected override void WhenEnabled() => _originalY = Transform.Y;

    protected override void Start()
    {
        _originalY = Transform.Y;
        Pieces?.GameObject.IsActiveSelf = false;
        if (shouldBreak) FadeModule_OnExecuteEnd();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        fadeModule.OnExecuteEnd -= FadeModule_OnExecuteEnd;
    }

    public void Break(bool ignoreMinDistance, bool playSound, bool brokenByParent)
    {
        if (shouldBreak || (!ignoreMinDistance && _originalY - Transform.Y < minBreakDistance)) return;
        EventPair.Raise(OnBreakStarted, BreakStarted);
        if (playSound) this.PlayHere(sound);
        objectSwapModule.Execute();
        Owner?.draggableRigidbody2D.OrNone()?.IsSimulated = false;
        CallLater(nameof(FadeOut), brokenDuration);
        shouldBreak = true;

        if (brokenByParent) return;
        foreach (DraggableBreaker inside in GetComponentsBelow<DraggableBreaker>(includeInactive: true))
            inside.Break(ignoreMinDistance: true, playSound: true, brokenByParent: true);
    }

    public void FadeOut()
    {
        fadeModule.OnExecuteEnd += FadeModule_OnExecuteEnd;
        if (Pieces is null) FadeModule_OnExecuteEnd();
        else fadeModule.Execute(Pieces, fadeDuration, 0);
    }

    protected override void OnPointerMoved(DragInputData inputData) => canBreak = true;

    protected override void OnSocketRemove(Socket socket) => MeasureFromHere();

    protected override void OnBegunFall() => MeasureFromHere();

    protected override void OnDroppedInAir() => MeasureFromHere();

    protected override void OnGroundDropped(Contact2D collision)
    {
        if (!IsEnabled || !canBreak) return;
        canBreak = false;
        Break(ignoreMinDistance: false, playSound: true, brokenByParent: false);
    }

    private void MeasureFromHere()
    {
        if (IsEnabled && canBreak) _originalY = Transform.Y;
    }

    private void FadeModule_OnExecuteEnd()
    {
        fadeModule.OnExecuteEnd -= FadeModule_OnExecuteEnd;
        if (Pieces is not null) fadeModule.Revert(Pieces, 0, 0);
        objectSwapModule.Revert();
        if (shouldDestroyChildren)
        {
            foreach (Draggable inside in GetComponentsBelow<Draggable>(includeInactive: true))
            {
                if (inside == Owner) continue;
                if (inside.destroyForever) inside.FallOut(); // it would not grow back
                else inside.DestroyMe();
            }
        }
        GameObject.IsActiveSelf = false;
        Owner?.DestroyMe();
        shouldBreak = false;
        EventPair.Raise(OnBreakEnded, BreakEnded);
    }
}
