using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Breaks a thing that falls from high enough, such as a vase. The pieces lie on the ground for a while and fade. Later the thing comes
/// back whole, where it was when the room was new.
/// </summary>
[Saved]
public class DraggableBreaker : DraggableEventSubscriber
{
    public ActionModuleSpriteTint fadeModule = new(executeColor: Color.White.WithAlpha(0), revertColor: Color.White, recursive: true);
    public ActionModuleGameObjectSwap objectSwapModule = new(); // shows the object with the pieces in place of that with the whole thing
    public float brokenDuration = 5; // seconds for which the pieces lie there
    public float fadeDuration = 0.3f; // seconds in which the pieces fade
    public float minBreakDistance = 1; // units that the thing must fall
    public bool shouldDestroyChildren = true; // the things in this one vanish with the pieces, and come back later
    public AudioClip? sound;
    public FrameworkEvent BreakStarted = new(); // for content, as is BreakEnded; components listen to the C# events below
    public FrameworkEvent BreakEnded = new();

    public bool canBreak; // see WasMoved
    public bool shouldBreak; // see IsBroken

    // The height from which the thing falls. At first, this is where the thing lies. Once a finger has moved the thing, it is where the
    // thing has left a socket, was let go in the air or has begun to fall, whichever came last.
    private float _fallStartY;

    public event Action? OnBreakStarted;
    public event Action? OnBreakEnded;

    /// <summary>Whether a finger has moved the thing since it last hit the ground. Saves know this by the name of the field.</summary>
    private bool WasMoved { get => canBreak; set => canBreak = value; }

    /// <summary>Whether the thing lies in pieces. Saves know this by the name of the field.</summary>
    private bool IsBroken { get => shouldBreak; set => shouldBreak = value; }

    private Transform? Pieces => objectSwapModule.swapTargetGameObject.OrNone()?.Transform;

    protected override void WhenEnabled() => _fallStartY = Transform.Y;

    protected override void Start()
    {
        _fallStartY = Transform.Y; // the thing may have been moved to its place after WhenEnabled
        Pieces?.GameObject.IsActiveSelf = false;
        if (IsBroken) SendAway(); // the room was saved while the thing lay in pieces
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        fadeModule.OnExecuteEnd -= SendAway;
    }

    /// <summary>Breaks the thing, unless it is broken already.</summary>
    /// <param name="ignoreMinDistance">Whether the thing breaks even if it hasn't fallen from high enough.</param>
    /// <param name="brokenByParent">Whether the thing is in another one that breaks. That one breaks all things in it.</param>
    public void Break(bool ignoreMinDistance, bool playSound, bool brokenByParent)
    {
        bool hasFallenFarEnough = _fallStartY - Transform.Y >= minBreakDistance;
        if (IsBroken || (!hasFallenFarEnough && !ignoreMinDistance)) return;
        BreakIntoPieces(playSound);
        if (brokenByParent) return;

        // This breaker is found too, but does nothing, as the thing is broken already.
        foreach (DraggableBreaker inside in GetComponentsBelow<DraggableBreaker>(includeInactive: true))
            inside.Break(ignoreMinDistance: true, playSound: true, brokenByParent: true);
    }

    /// <summary>Shows the pieces, which fade after a while.</summary>
    private void BreakIntoPieces(bool playSound)
    {
        EventPair.Raise(OnBreakStarted, BreakStarted);
        if (playSound) this.PlayHere(sound);
        objectSwapModule.Execute();
        Owner?.draggableRigidbody2D.OrNone()?.IsSimulated = false;
        CallLater(nameof(FadeOut), brokenDuration);
        IsBroken = true;
    }

    /// <summary>Lets the pieces fade, and then sends the thing away until it comes back whole.</summary>
    public void FadeOut()
    {
        if (Pieces is null)
        {
            SendAway();
            return;
        }
        fadeModule.OnExecuteEnd += SendAway; // SendAway stops listening, as this event may be raised once for each sprite
        fadeModule.Execute(Pieces, fadeDuration, inDelay: 0);
    }

    protected override void OnPointerMoved(DragInputData inputData) => WasMoved = true;

    protected override void OnSocketRemove(Socket socket) => NoteFallStart();

    protected override void OnBegunFall() => NoteFallStart();

    protected override void OnDroppedInAir() => NoteFallStart();

    protected override void OnGroundDropped(Contact2D collision)
    {
        if (!IsEnabled || !WasMoved) return;
        WasMoved = false;
        Break(ignoreMinDistance: false, playSound: true, brokenByParent: false);
    }

    private void NoteFallStart()
    {
        if (IsEnabled && WasMoved) _fallStartY = Transform.Y;
    }

    /// <summary>Makes the thing whole again and hides it. It comes back later to its first place.</summary>
    private void SendAway()
    {
        fadeModule.OnExecuteEnd -= SendAway;
        if (Pieces is not null) fadeModule.Revert(Pieces, duration: 0, outDelay: 0);
        objectSwapModule.Revert();
        if (shouldDestroyChildren) SendAwayThingsInside();
        GameObject.IsActiveSelf = false;
        Owner?.DestroyMe();
        IsBroken = false;
        EventPair.Raise(OnBreakEnded, BreakEnded);
    }

    private void SendAwayThingsInside()
    {
        foreach (Draggable inside in GetComponentsBelow<Draggable>(includeInactive: true))
        {
            if (inside == Owner) continue;
            bool wouldComeBack = !inside.destroyForever;
            if (wouldComeBack) inside.DestroyMe();
            else inside.FallOut();
        }
    }
}
