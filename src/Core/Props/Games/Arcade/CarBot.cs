namespace Framework.Custom;

/// <summary>A car of the racing game that drives down the road, in a colour of its own at each visit.</summary>
[Saved]
public class CarBot : Behaviour
{
    private const float DARKEST = 0.5f;

    public float distanceToDriveOnY = 1.856f;
    public float duration; // seconds for that way
    [Saved] private FlatLightReceiver? _carFlatLightReceiver; // only the save format asks for it

    private Collider2D? _carBoxCollider;

    /// <summary>It is on its way.</summary>
    public bool IsUsed { get; private set; }

    // The road is hidden until the first game begins, and nothing on it has started by then.
    private Collider2D? Box => _carBoxCollider ??= GetComponent<Collider2D>();

    protected override void Start()
    {
        _carFlatLightReceiver = GetComponentAbove<FlatLightReceiver>();
        GetComponentBelow<SpriteRenderer>()
            .FlatLightSpriteRendererSetColor(Color.FromHsv(Chance.Value, 1, Chance.Range(DARKEST, 1)));
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (other.GetComponent<CarBot>() is null) Box?.IsEnabled = false; // it counts once
    }

    public void StartCar()
    {
        IsUsed = true;
        Transform.TweenLocalY(Transform.LocalY - distanceToDriveOnY, duration).Eased(Ease.Linear).WhenComplete(ResetCar);
    }

    public void ResetCar()
    {
        IsUsed = false;
        Box?.IsEnabled = true;
        Transform.KillTweens();
    }
}
