namespace Framework.Core;

/// <summary>A parcel that is thrown off a truck, shakes and opens by itself.</summary>
public abstract class StreetTruckBox : Behaviour
{
    private const float SHAKES_AFTER = 1.5f; // seconds
    private const float SHAKES_FOR = 1; // seconds
    private const float SHAKE_ANGLE = 20;
    private const float THROW_SHARE = 0.5f;

    public FrameworkEvent? Opened = new();
    // Twice a force that acts for one step of the physics.
    public Vector2 throwVelocityMin;
    public Vector2 throwVelocityMax;

    protected Rigidbody2D? rb;
    protected Draggable? draggable;

    public event Action? OnOpen;

    protected override void Start()
    {
        draggable = GetComponent<Draggable>();
        rb = GetComponent<Rigidbody2D>();
        if (draggable is null || rb is null)
        {
            Debug.LogError($"No {(draggable is null ? nameof(Draggable) : nameof(Rigidbody2D))} found on <b>{Name}</b>!", this);
            IsEnabled = false;
            return;
        }
        draggable.onPointerTap += OnTapped;
    }

    protected override void WhenDestroyed() => draggable?.onPointerTap -= OnTapped;

    public virtual void InvokeOpenEvent() => EventPair.Raise(OnOpen, Opened);

    public abstract void OnTapped(UpInputData inputData);

    public abstract void DropBoxFromTruck(TruckBoxInfo info);

    public void StartDropAnimation()
    {
        // Saved, it would come back not knowing what it holds. Unopened, it is simply brought again.
        GameObject.HideFlags |= NEVER_SAVE;
        Transform.SetParent(null);
        draggable!.IsEnabled = true;
        draggable.BeginFall();
        var force = new Vector2(
            Chance.Range(throwVelocityMin.X, throwVelocityMax.X), Chance.Range(throwVelocityMin.Y, throwVelocityMax.Y));
        rb!.BodyType = BodyType2D.Dynamic;
        rb.AddForce(force * THROW_SHARE);
    }

    protected void DropAndShake(Action open)
    {
        if (!IsEnabled) return;
        StartDropAnimation();
        Transform.ShakeRotation(new Vector3(0, 0, SHAKE_ANGLE), SHAKES_FOR, delay: SHAKES_AFTER);

        // Timed apart from the shake, which ends when the child picks the box up.
        Tweens.Timer(this, SHAKES_AFTER + SHAKES_FOR).WhenComplete(open);
    }
}
