using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A blender: a tap on its button whirls the fruit in its jug into a drink of their mixed colours.</summary>
[Saved]
public class SmoothieMaker : Prop
{
    private const float BLENDING_SECONDS = 5.4f;

    public Socket socket = null!; // the place of the jug
    public Clickable clickable = null!; // the button
    public GameObject redButton = null!; // the picture of the lit button
    public AudioClip? buttonClick;
    public AudioClip? blenderLoop;
    public AudioClip? blenderStop;
    public bool isOn;

    private AudioController? _hum; // plays blenderLoop

    // The jug that is in the blender, or was there last, and its parts.
    private Draggable? _jug;
    private Socket? _fruitSocket; // takes fruit into the jug
    private ActionSpriteAnimator? _whirling; // plays the pictures of the whirl in the jug
    private LiquidItem? _drink;

    /// <summary>The picture on which the whirl in the jug is shown.</summary>
    private SpriteRenderer? Whirl => _whirling.OrNone()?.target.OrNone()?.GetComponent<SpriteRenderer>();

    protected override void Start()
    {
        WhenReceived(socket, _ => ReceiveJug());
        WhenRemoved(socket, _ => SetReady(false));
        WhenTapped(clickable, Blend);
        BeforeSave(FinishFilling);
        _hum = this.AllocateLoop(blenderLoop);

        FindJug();
        if (_jug is not null) SetReady(true);
        if (isOn) AnimationEnd(); // the room was left while the blender ran: the fruit is gone, and the jug was saved full
    }

    /// <summary>Ends the blending. This is called by its name after a while.</summary>
    public void AnimationEnd()
    {
        _hum?.Stop();
        this.PlayHere(blenderStop);
        _whirling.OrNone()?.Pause();
        _whirling.OrNone()?.ResetAnimation(updateVisualState: true);
        Whirl?.IsEnabled = false;
        redButton.IsActiveSelf = false;
        _jug.OrNone()?.draggableCollider.IsEnabled = true;
        isOn = false;
    }

    private void ReceiveJug()
    {
        Debug.Log("received");
        FindJug();
        SetReady(true);
    }

    private void FindJug()
    {
        _jug = socket.GetComponentBelow<Draggable>(includeInactive: true);
        if (_jug is null) return;
        _fruitSocket = _jug.GetComponentBelow<Socket>(includeInactive: true);
        _whirling = _jug.GetComponent<ActionSpriteAnimator>();
        _drink = _jug.GetComponent<LiquidItem>();
    }

    /// <summary>
    /// Makes the button work and the jug take fruit, which they do only while the jug stands in the blender. This also changes a jug that
    /// was just taken out.
    /// </summary>
    private void SetReady(bool isReady)
    {
        clickable.clickableCollider.IsEnabled = isReady;
        _fruitSocket.OrNone()?.GetComponent<BoxCollider2D>()?.IsEnabled = isReady;
        _jug.OrNone()?.GetComponent<DataHolderBool>()?.SetValue(isReady, 0, add: true); // tells content whether the jug is in the blender
    }

    private void Blend()
    {
        bool hasRoomForDrink = _drink is { Amount: < LiquidItemBase.LARGE_VOLUME_VALUE }; // the blender's jug is a large vessel
        if (isOn || _jug == null || !hasRoomForDrink) return;
        List<DataHolderColor> fruitColors = _jug.GetComponentsBelow<DataHolderColor>();
        if (fruitColors.Count == 0) return;

        isOn = true;
        redButton.IsActiveSelf = true;
        this.PlayHere(buttonClick);
        _hum?.Play();
        _jug.GetComponent<ActionTransform>()?.Revert(); // puts back what content has moved about the jug
        _jug.draggableCollider.IsEnabled = false; // nobody takes the jug out while it blends

        FillWith(Mix(fruitColors, _drink!), _drink!);
        foreach (DataHolderColor fruit in fruitColors) fruit.GetComponent<Draggable>()?.UseUp();
        CallLater(nameof(AnimationEnd), BLENDING_SECONDS);
    }

    /// <summary>Shows the whirl, and lets the drink rise in the jug.</summary>
    private void FillWith(Color blend, LiquidItem drink)
    {
        Whirl?.IsEnabled = true;
        Whirl?.SetUnlitColor(blend);
        _whirling.OrNone()?.Execute();
        drink.ChangeColor(blend);
        drink.StartAutoFill();
    }

    /// <summary>Returns the average colour of the fruits, and of the drink that is in the jug already.</summary>
    private static Color Mix(List<DataHolderColor> fruitColors, LiquidItem drink)
    {
        List<Color> colors = [.. fruitColors.Select(fruit => fruit.GetValue(0))];
        bool hasColor = drink.Percent > 0 && drink.GetColor() != Color.White; // a vessel is white until it gets a colour
        if (hasColor) colors.Add(drink.GetColor());
        return colors.Aggregate((sum, color) => sum + color) / colors.Count;
    }

    // A blender is always off after a load. So the drink in it is saved as full: it must not go on rising.
    private void FinishFilling()
    {
        if (isOn && _drink != null) _drink.AddAmount(_drink.Volume);
    }
}
