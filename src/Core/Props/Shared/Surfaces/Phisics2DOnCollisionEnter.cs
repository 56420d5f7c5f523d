using Framework.Actions;
using Framework.Extensions;
using Framework.Extensions.Pets;

namespace Framework.Custom;

/// <summary>A trampoline: what lands on it flies off again, and what is too big for it falls through.</summary>
[Saved]
public class Phisics2DOnCollisionEnter : Prop
{
    private const float SLIPS_BY = 0.1f; // units

    public PhysicActionType physicActionType;
    public Vector2 forceValue;
    public float timeToResetKinematicWhenDown = 0.1f;
    public bool insideCollider; // what sticks out at a side falls through too
    public bool setNullParentWhenFalling;
    public int draggableSortingOrderWhenFalling;
    public ParticleSystemEntity? psOnCollision;
    public ActionAudioControl? audioControl;
    public Socket? socketForReceive; // takes a pet that lands
    public FrameworkEvent OnExecuteForce = new();
    public FrameworkEventTransform OnExecuteForceTarget = new();

    private readonly Queue<Draggable> _takingOff = []; // each must come to rest again at its next landing
    private Draggable? _landed;

    public enum PhysicActionType { AddForce = 0, AddVelocity = 1 }

    private Bounds Mat => GetComponent<Collider2D>()!.Bounds;

    private Rigidbody2D? LandedBody => _landed.OrNone()?.draggableRigidbody2D.OrNone();

    // Saved as it takes off, a thing would never come to rest again.
    protected override void Start() => BeforeSave(() => { while (_takingOff.Count > 0) ResetKinematicWhenDown(); });

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<Draggable>() is not { } item) return;
        _landed = item;
        if (LandedBody is null || !IsDraggableFitting(item) || (insideCollider && !IsInsideCollider(item)))
        {
            StartRoutine(IE_Drop(item));
            return;
        }
        if (forceValue != Vector2.Zero) Execute();
        psOnCollision.OrNone()?.Play();
        if (audioControl.OrNone() is { isOn: false } sound) sound.Execute();
        if (socketForReceive != null && item.GetComponent<Pet>() is not null) StartRoutine(IE_HandOver(item));
    }

    /// <summary>Throws what has landed last.</summary>
    public void Execute()
    {
        if (_landed is not { } item || LandedBody is not { } body) return;
        if (item.kinematicWhenDown)
        {
            _takingOff.Enqueue(item);
            CallLater(nameof(ResetKinematicWhenDown), timeToResetKinematicWhenDown);
        }
        item.kinematicWhenDown = false;
        body.BodyType = BodyType2D.Dynamic;
        body.Velocity = Vector2.Zero;
        item.DispatchOnDroppedInAir();
        OnExecuteForceTarget?.Invoke(item.Transform);
        if (physicActionType == PhysicActionType.AddForce) AddForce();
        else AddVelocity();
    }

    public void AddForce()
    {
        LandedBody?.AddForce(forceValue);
        OnExecuteForce?.Invoke();
    }

    public void AddVelocity()
    {
        LandedBody?.Velocity += forceValue;
        OnExecuteForce?.Invoke();
    }

    public bool IsDraggableFitting(Draggable draggable) => draggable.draggableCollider.Bounds.Size.X <= Mat.Size.X;

    public bool IsInsideCollider(Draggable draggable) =>
        draggable.draggableCollider.Bounds.Min.X >= Mat.Min.X && draggable.draggableCollider.Bounds.Max.X <= Mat.Max.X;

    public void ResetKinematicWhenDown()
    {
        if (_takingOff.TryDequeue(out Draggable? item)) item.kinematicWhenDown = true;
    }

    private IEnumerator IE_Drop(Draggable item)
    {
        yield return Wait.EndOfFrame;
        if (item == null) yield break;
        item.Transform.Y -= SLIPS_BY;
        item.BeginFall([GetComponent<Collider2D>()!]);
        if (!setNullParentWhenFalling) yield break;
        item.SetNullParent();
        item.sortingGroup.SortingOrder = draggableSortingOrderWhenFalling;
    }

    private IEnumerator IE_HandOver(Draggable pet)
    {
        yield return Wait.EndOfFrame;
        if (pet != null) socketForReceive.OrNone()?.TryToReceive(pet.GameObject);
    }
}
