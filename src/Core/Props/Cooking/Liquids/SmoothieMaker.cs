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

    private AudioController? blenderLoopAC;
    private Draggable? bigCup; // the jug
    private Socket? cupSocket; // takes fruit into the jug
    private ActionSpriteAnimator? animator; // shows the whirl in the jug
    private LiquidItem? liquid; // the drink in the jug

    private SpriteRenderer? Whirl => animator.OrNone()?.target.OrNone()?.GetComponent<SpriteRenderer>();

    protected override void Start()
    {
        WhenReceived(socket, Socket_OnReceived);
        WhenRemoved(socket, _ => SetReady(false));
        WhenTapped(clickable, Blend);
        BeforeSave(FinishFilling);
        blenderLoopAC = this.AllocateLoop(blenderLoop);

        FindJug();
        if (bigCup is not null) SetReady(true);
        if (isOn) AnimationEnd(); // the room was left while the blender ran; the fruit is gone already
    }

    public void AnimationEnd()
    {
        blenderLoopAC?.Stop();
        this.PlayHere(blenderStop);
        animator.OrNone()?.Pause();
        animator.OrNone()?.ResetAnimation(updateVisualState: true);
        Whirl?.IsEnabled = false;
        redButton.IsActiveSelf = false;
        bigCup.OrNone()?.draggableCollider.IsEnabled = true;
        isOn = false;
    }

    private void Socket_OnReceived(SocketHandlerBase jug)
    {
        Debug.Log("received");
        FindJug();
        SetReady(true);
    }

    private void FindJug()
    {
        bigCup = socket.GetComponentBelow<Draggable>(includeInactive: true);
        if (bigCup is null) return;
        cupSocket = bigCup.GetComponentBelow<Socket>(includeInactive: true);
        animator = bigCup.GetComponent<ActionSpriteAnimator>();
        liquid = bigCup.GetComponent<LiquidItem>();
    }

    /// <summary>Makes the button work and the jug take fruit, which they do only while the jug stands in the blender.</summary>
    private void SetReady(bool isReady)
    {
        clickable.clickableCollider.IsEnabled = isReady;
        cupSocket.OrNone()?.GetComponent<BoxCollider2D>()?.IsEnabled = isReady;
        bigCup.OrNone()?.GetComponent<DataHolderBool>()?.SetValue(isReady, 0, add: true);
    }

    private void Blend()
    {
        bool hasRoomForDrink = liquid is { Amount: < 1 };
        if (isOn || bigCup == null || !hasRoomForDrink) return;
        List<DataHolderColor> fruitColors = bigCup.GetComponentsBelow<DataHolderColor>();
        if (fruitColors.Count == 0) return;

        isOn = true;
        redButton.IsActiveSelf = true;
        this.PlayHere(buttonClick);
        blenderLoopAC?.Play();
        bigCup.GetComponent<ActionTransform>()?.Revert();
        bigCup.draggableCollider.IsEnabled = false; // nobody takes the jug out while it blends

        FillWith(Mix(fruitColors), liquid!);
        foreach (DataHolderColor fruit in fruitColors) fruit.GetComponent<Draggable>()?.UseUp();
        CallLater(nameof(AnimationEnd), BLENDING_SECONDS);
    }

    /// <summary>Shows the whirl, and lets the drink rise in the jug.</summary>
    private void FillWith(Color blend, LiquidItem drink)
    {
        Whirl?.IsEnabled = true;
        Whirl?.SetUnlitColor(blend);
        animator.OrNone()?.Execute();
        drink.ChangeColor(blend);
        drink.StartAutoFill();
    }

    /// <summary>Returns the average colour of the fruits, and of the drink in the jug unless that is white.</summary>
    private Color Mix(List<DataHolderColor> fruitColors)
    {
        List<Color> colors = [.. fruitColors.Select(fruit => fruit.GetValue(0))];
        if (liquid!.Percent > 0 && liquid.GetColor() != Color.White) colors.Add(liquid.GetColor());
        return colors.Aggregate((sum, color) => sum + color) / colors.Count;
    }

    // A blender is always off after a load. So the drink in it is saved as full: it must not go on rising.
    private void FinishFilling()
    {
        if (isOn) liquid.OrNone()?.AddAmount(liquid!.Volume, force: false);
    }
}
