using Framework.Actions;
using Framework.Extensions;
using Framework.Extensions.Pets;

namespace Framework.Custom;

/// <summary>A trampoline. It throws off whatever lands on it, but lets a thing that is too wide for it fall through.</summary>
[Saved]
public class Phisics2DOnCollisionEnter : Prop
{
    private const float DROP_BELOW = 0.1f; // units below the trampoline, from where a thing falls on without touching it again

    public PhysicActionType physicActionType;
    public Vector2 forceValue; // a force, or a speed in units a second, as physicActionType says; zero throws nothing off
    public float timeToResetKinematicWhenDown = 0.1f; // seconds until a thrown thing can come to rest again
    public bool insideCollider; // whether things that stick out at a side fall through, too
    public bool setNullParentWhenFalling; // whether a thing that falls through leaves its parent, and gets the sorting order below
    public int draggableSortingOrderWhenFalling;
    public ParticleSystemEntity? psOnCollision;
    public ActionAudioControl? audioControl;
    public Socket? socketForReceive; // takes pets that land on the trampoline
    public FrameworkEvent OnExecuteForce = new(); // something was thrown off
    public FrameworkEventTransform OnExecuteForceTarget = new(); // the thing is about to be thrown off

    // The thrown things that come to rest where they land, as most toys do. That ability, kinematicWhenDown, is off until they have taken
    // off, or they would stay on the trampoline. For each of them, a call of ResetKinematicWhenDown is pending, in the same order.
    private readonly Queue<Draggable> _takingOff = [];
    private Draggable? _landed; // the last thing that has landed

    public enum PhysicActionType { AddForce = 0, AddVelocity = 1 }

    private Collider2D Mat => GetComponent<Collider2D>()!;

    private Rigidbody2D? LandedBody => _landed.OrNone()?.draggableRigidbody2D.OrNone();

    protected override void Start() => BeforeSave(LetAllComeToRest);

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<Draggable>() is not { } item) return;
        _landed = item;
        if (!IsCaught(item))
        {
            StartRoutine(IE_LetFallThrough(item));
            return;
        }
        if (forceValue != Vector2.Zero) Execute();
        psOnCollision.OrNone()?.Play();
        if (audioControl.OrNone() is { isOn: false } sound) sound.Execute();
        if (socketForReceive != null && item.GetComponent<Pet>() is not null) StartRoutine(IE_PutIntoSocket(item));
    }

    /// <summary>Throws off the thing that has landed last.</summary>
    public void Execute()
    {
        if (_landed is not { } item || LandedBody is not { } body) return;
        if (item.kinematicWhenDown)
        {
            _takingOff.Enqueue(item);
            CallLater(nameof(ResetKinematicWhenDown), timeToResetKinematicWhenDown);
            item.kinematicWhenDown = false;
        }
        body.BodyType = BodyType2D.Dynamic;
        body.Velocity = Vector2.Zero;
        item.DispatchOnDroppedInAir();
        OnExecuteForceTarget?.Invoke(item.Transform);
        if (physicActionType == PhysicActionType.AddForce) AddForce();
        else AddVelocity();
    }

    /// <summary>Pushes the thing that has landed last. <see cref="Execute"/> has to make it ready to fly first.</summary>
    public void AddForce()
    {
        LandedBody?.AddForce(forceValue);
        OnExecuteForce?.Invoke();
    }

    /// <summary>Gives speed to the thing that has landed last. <see cref="Execute"/> has to make it ready to fly first.</summary>
    public void AddVelocity()
    {
        LandedBody?.Velocity += forceValue;
        OnExecuteForce?.Invoke();
    }

    /// <summary>Whether a thing is no wider than the trampoline.</summary>
    public bool IsDraggableFitting(Draggable draggable) => draggable.draggableCollider.Bounds.Size.X <= Mat.Bounds.Size.X;

    /// <summary>Whether a thing sticks out at neither side of the trampoline.</summary>
    public bool IsInsideCollider(Draggable draggable)
    {
        Bounds thing = draggable.draggableCollider.Bounds;
        Bounds mat = Mat.Bounds;
        return thing.Min.X >= mat.Min.X && thing.Max.X <= mat.Max.X;
    }

    /// <summary>Lets the thing that was thrown first come to rest again at its next landing.</summary>
    public void ResetKinematicWhenDown()
    {
        if (_takingOff.TryDequeue(out Draggable? item)) item.kinematicWhenDown = true;
    }

    /// <summary>Lets all thrown things come to rest again. A thing that was saved while taking off never would.</summary>
    private void LetAllComeToRest()
    {
        while (_takingOff.Count > 0) ResetKinematicWhenDown();
    }

    /// <summary>Whether the trampoline catches a thing. Any other thing falls through.</summary>
    private bool IsCaught(Draggable item)
    {
        if (LandedBody is null || !IsDraggableFitting(item)) return false;
        return !insideCollider || IsInsideCollider(item);
    }

    // The two routines below wait for the end of the frame: the thing itself hears of its landing later in this frame, and would come to
    // rest here again.

    private IEnumerator IE_LetFallThrough(Draggable item)
    {
        yield return Wait.EndOfFrame;
        if (item == null) yield break;
        item.Transform.Y -= DROP_BELOW;
        item.BeginFall([Mat]);
        if (!setNullParentWhenFalling) yield break;
        item.SetNullParent();
        item.sortingGroup.SortingOrder = draggableSortingOrderWhenFalling;
    }

    private IEnumerator IE_PutIntoSocket(Draggable pet)
    {
        yield return Wait.EndOfFrame;
        if (pet != null) socketForReceive.OrNone()?.TryToReceive(pet.GameObject);
    }
}
