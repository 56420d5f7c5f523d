namespace Framework.Custom;

/// <summary>
/// One of the other cars in the racing game of <see cref="ArcadeCarGame"/>. It drives down the road, towards the player's car. At each
/// visit it has another colour.
/// </summary>
[Saved]
public class CarBot : Behaviour
{
    private const float DARKEST_COLOR = 0.5f; // brightness, where 1 is the brightest

    public float distanceToDriveOnY = 1.856f; // units
    public float duration; // seconds that the car takes for this distance
    [Saved] private FlatLightReceiver? _carFlatLightReceiver; // nothing reads this field, but it is part of the save format

    private Collider2D? _collider;

    /// <summary>Whether the car is on its way down the road.</summary>
    public bool IsUsed { get; private set; }

    // Not found in Start: the game resets its cars before they start, since the road is hidden until the first game begins.
    private Collider2D? Collider => _collider ??= GetComponent<Collider2D>();

    protected override void Start()
    {
        _carFlatLightReceiver = GetComponentAbove<FlatLightReceiver>();
        Color color = Color.FromHsv(Chance.Value, 1, Chance.Range(DARKEST_COLOR, 1));
        GetComponentBelow<SpriteRenderer>().FlatLightSpriteRendererSetColor(color);
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        bool isPlayer = other.GetComponent<CarBot>() is null;
        if (isPlayer) Collider?.IsEnabled = false; // so that one crash isn't counted twice
    }

    public void StartCar()
    {
        IsUsed = true;
        Transform.TweenLocalY(Transform.LocalY - distanceToDriveOnY, duration).Eased(Ease.Linear).WhenComplete(ResetCar);
    }

    /// <summary>Stops the car where it is, and makes it ready to be sent again.</summary>
    public void ResetCar()
    {
        IsUsed = false;
        Collider?.IsEnabled = true;
        Transform.KillTweens();
    }
}
