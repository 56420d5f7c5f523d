using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Breaks a thing that falls from high enough, such as a vase. The pieces lie on the ground for a while and fade. Later the thing is whole
/// again, and back where it was when the room was new.
/// </summary>
[Saved]
public class DraggableBreaker : DraggableEventSubscriber
{
    public ActionModuleSpriteTint fadeModule = new(Color.White.WithAlpha(0), Color.White, recursive: true);
    public ActionModuleGameObjectSwap objectSwapModule = new(); // shows the object with the pieces in place of that with the whole thing
    public float brokenDuration = 5; // seconds for which the pieces lie there
    public float fadeDuration = 0.3f; // seconds in which the pieces fade
    public float minBreakDistance = 1; // units that the thing must fall
    public bool shouldDestroyChildren = true; // the things in this one vanish with the pieces
    public AudioClip? sound;
    public FrameworkEvent BreakStarted = new();
    public FrameworkEvent BreakEnded = new();
    public bool canBreak; // a finger has moved the thing since it last hit the ground
    public bool shouldBreak; // the thing lies in pieces

    private float _fallStartY; // the height from which the thing falls

    public event Action? OnBreakStarted;
    public event Action? OnBreakEnded;

    private Transform? Pieces => objectSwapModule.swapTargetGameObject.OrNone()?.Transform;

    protected override void WhenEnabled() => _fallStartY = Transform.Y;

    protected override void Start()
    {
        _fallStartY = Transform.Y;
        Pieces?.GameObject.IsActiveSelf = false;
        if (shouldBreak) PutBackWhole(); // the room was saved while the thing lay in pieces
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        fadeModule.OnExecuteEnd -= PutBackWhole;
    }

    /// <summary>Breaks the thing, unless it is broken already.</summary>
    /// <param name="ignoreMinDistance">Whether the thing breaks even if it hasn't fallen from high enough.</param>
    /// <param name="brokenByParent">Whether the thing was in another one that has broken.</param>
    public void Break(bool ignoreMinDistance, bool playSound, bool brokenByParent)
    {
        bool hasFallenFarEnough = _fallStartY - Transform.Y >= minBreakDistance;
        if (shouldBreak || (!hasFallenFarEnough && !ignoreMinDistance)) return;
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

    /// <summary>Lets the pieces fade, and then puts the whole thing back.</summary>
    public void FadeOut()
    {
        fadeModule.OnExecuteEnd += PutBackWhole;
        if (Pieces is null) PutBackWhole();
        else fadeModule.Execute(Pieces, fadeDuration, 0);
    }

    protected override void OnPointerMoved(DragInputData inputData) => canBreak = true;

    protected override void OnSocketRemove(Socket socket) => NoteFallStart();

    protected override void OnBegunFall() => NoteFallStart();

    protected override void OnDroppedInAir() => NoteFallStart();

    protected override void OnGroundDropped(Contact2D collision)
    {
        if (!IsEnabled || !canBreak) return;
        canBreak = false;
        Break(ignoreMinDistance: false, playSound: true, brokenByParent: false);
    }

    private void NoteFallStart()
    {
        if (IsEnabled && canBreak) _fallStartY = Transform.Y;
    }

    /// <summary>Makes the thing whole again, and sends it away. It comes back later to its first place.</summary>
    private void PutBackWhole()
    {
        fadeModule.OnExecuteEnd -= PutBackWhole;
        if (Pieces is not null) fadeModule.Revert(Pieces, 0, 0);
        objectSwapModule.Revert();
        if (shouldDestroyChildren) DestroyThingsInside();
        GameObject.IsActiveSelf = false;
        Owner?.DestroyMe();
        shouldBreak = false;
        EventPair.Raise(OnBreakEnded, BreakEnded);
    }

    private void DestroyThingsInside()
    {
        foreach (Draggable inside in GetComponentsBelow<Draggable>(includeInactive: true))
        {
            if (inside == Owner) continue;
            if (inside.destroyForever) inside.FallOut(); // DestroyMe would take it from the child for good
            else inside.DestroyMe(); // the thing comes back later
        }
    }
}
