namespace Framework.Core;

/// <summary>A parcel that a truck throws into the street. It shakes a little later, and then opens by itself.</summary>
public abstract class StreetTruckBox : Behaviour
{
    private const float SECONDS_UNTIL_SHAKING = 1.5f; // after the parcel was thrown
    private const float SHAKING_SECONDS = 1;
    private const float SHAKE_ANGLE = 20; // degrees
    private const float FORCE_SHARE = 0.5f; // the part of the chosen force by which the parcel is thrown

    public FrameworkEvent? Opened = new();

    // Despite these saved names, which can't be corrected, the two limits are forces. The force of each throw is chosen between them by
    // chance, and acts for one step of the physics.
    public Vector2 throwVelocityMin;
    public Vector2 throwVelocityMax;

    protected Rigidbody2D? rigidbody;
    protected Draggable? draggable;

    public event Action? OnOpen;

    protected override void Start()
    {
        draggable = GetComponent<Draggable>();
        rigidbody = GetComponent<Rigidbody2D>();
        if (draggable is null || rigidbody is null)
        {
            Debug.LogError($"No {(draggable is null ? nameof(Draggable) : nameof(Rigidbody2D))} found on <b>{Name}</b>!", this);
            IsEnabled = false; // then DropAndShake does nothing
            return;
        }
        draggable.onPointerTap += OnTapped;
    }

    protected override void WhenDestroyed() => draggable?.onPointerTap -= OnTapped;

    /// <summary>Tells all listeners that the parcel opens.</summary>
    public virtual void InvokeOpenEvent() => EventPair.Raise(OnOpen, Opened);

    /// <summary>Answers a tap on the parcel.</summary>
    public abstract void OnTapped(UpInputData inputData);

    /// <summary>Throws the parcel off the truck, with these contents.</summary>
    public abstract void DropBoxFromTruck(TruckBoxInfo info);

    /// <summary>Takes the parcel off the truck, and throws it into the street.</summary>
    public void StartDropAnimation()
    {
        // The parcel isn't saved, because it wouldn't know any more what is inside. If it isn't opened, the truck comes again.
        GameObject.HideFlags |= NEVER_SAVE;
        Transform.SetParent(null);
        draggable!.IsEnabled = true;
        draggable.BeginFall();
        var force = new Vector2(
            Chance.Range(throwVelocityMin.X, throwVelocityMax.X), Chance.Range(throwVelocityMin.Y, throwVelocityMax.Y));
        rigidbody!.BodyType = BodyType2D.Dynamic;
        rigidbody.AddForce(force * FORCE_SHARE);
    }

    /// <summary>Throws the parcel off the truck, shakes it, and then opens it.</summary>
    protected void DropAndShake(Action open)
    {
        if (!IsEnabled) return;
        StartDropAnimation();
        Transform.ShakeRotation(new Vector3(0, 0, SHAKE_ANGLE), SHAKING_SECONDS, delay: SECONDS_UNTIL_SHAKING);

        // The end of the shaking can't open the parcel: it never comes if the child picks the parcel up.
        Tweens.Timer(this, SECONDS_UNTIL_SHAKING + SHAKING_SECONDS).WhenComplete(open);
    }
}
