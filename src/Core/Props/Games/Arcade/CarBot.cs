namespace Framework.Custom;

/// <summary>
/// One of the other cars in the racing game of <see cref="ArcadeCarGame"/>. It drives down the road, towards the player's car. At each
/// visit it has another colour.
/// </summary>
[Saved]
public class CarBot : Behaviour
{
    private const float LEAST_BRIGHTNESS = 0.5f; // 1 is the greatest

    public float distanceToDriveOnY = 1.856f; // units
    public float duration; // seconds that the car takes for this distance
    [Saved] private FlatLightReceiver? _carFlatLightReceiver; // nothing reads this field, but every saved car contains it

    private Collider2D? _collider;

    /// <summary>Whether the car is on its way down the road.</summary>
    public bool IsUsed { get; private set; }

    // Found when it is needed, not in Start: ArcadeCarGame calls ResetCar before the cars start, because their screen is still off.
    private Collider2D? Collider => _collider ??= GetComponent<Collider2D>();

    protected override void Start()
    {
        _carFlatLightReceiver = GetComponentAbove<FlatLightReceiver>();
        Color color = Color.FromHsv(Chance.Value, 1, Chance.Range(LEAST_BRIGHTNESS, 1));
        GetComponentBelow<SpriteRenderer>().FlatLightSpriteRendererSetColor(color);
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        bool isPlayer = other.GetComponent<CarBot>() is null; // nothing else is on the road
        if (isPlayer) Collider?.IsEnabled = false; // so that one crash isn't counted twice
    }

    /// <summary>Lets the car drive down the road from where it is.</summary>
    public void StartCar()
    {
        IsUsed = true;
        Transform.TweenLocalY(Transform.LocalY - distanceToDriveOnY, duration).Eased(Ease.Linear).WhenComplete(ResetCar);
    }

    /// <summary>
    /// Stops the car where it is. Before <see cref="ArcadeCarGame"/> sends it again, it puts the car back above the road.
    /// </summary>
    public void ResetCar()
    {
        IsUsed = false;
        Collider?.IsEnabled = true;
        Transform.KillTweens();
    }
}
