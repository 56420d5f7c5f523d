using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A blender: a tap on its button whirls the fruit in its jug into a drink of their mixed colours.</summary>
[Saved]
public class SmoothieMaker : Prop
{
    private const float BLENDS_FOR = 5.4f; // seconds

    public Socket socket = null!; // where the jug stands
    public Clickable clickable = null!;
    public GameObject redButton = null!; // the button, lit
    public AudioClip? buttonClick;
    public AudioClip? blenderLoop;
    public AudioClip? blenderStop;
    public bool isOn;

    private AudioController? blenderLoopAC;
    private Draggable? bigCup; // the jug, and its parts
    private Socket? cupSocket;
    private ActionSpriteAnimator? animator; // the whirl
    private LiquidItem? liquid;

    private SpriteRenderer? Whirl => animator.OrNone()?.target.OrNone()?.GetComponent<SpriteRenderer>();

    protected override void Start()
    {
        WhenReceived(socket, Socket_OnReceived);
        WhenRemoved(socket, _ => SetJugStanding(false));
        WhenTapped(clickable, Blend);
        BeforeSave(FinishFilling);
        blenderLoopAC = this.AllocateLoop(blenderLoop);

        FindJug();
        if (bigCup is not null) SetJugStanding(true);
        if (isOn) AnimationEnd(); // its fruit is gone already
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
        SetJugStanding(true);
    }

    private void FindJug()
    {
        bigCup = socket.GetComponentBelow<Draggable>(includeInactive: true);
        if (bigCup is null) return;
        cupSocket = bigCup.GetComponentBelow<Socket>(includeInactive: true);
        animator = bigCup.GetComponent<ActionSpriteAnimator>();
        liquid = bigCup.GetComponent<LiquidItem>();
    }

    /// <summary>Only in the blender does a jug take fruit, and only with a jug does the button take a finger.</summary>
    private void SetJugStanding(bool isStanding)
    {
        clickable.clickableCollider.IsEnabled = isStanding;
        cupSocket.OrNone()?.GetComponent<BoxCollider2D>()?.IsEnabled = isStanding;
        bigCup.OrNone()?.GetComponent<DataHolderBool>()?.SetValue(isStanding, 0, add: true);
    }

    private void Blend()
    {
        if (isOn || bigCup == null || liquid is not { Amount: < 1 }) return;
        List<DataHolderColor> fruitColors = bigCup.GetComponentsBelow<DataHolderColor>();
        if (fruitColors.Count == 0) return;

        isOn = true;
        redButton.IsActiveSelf = true;
        this.PlayHere(buttonClick);
        blenderLoopAC?.Play();
        bigCup.GetComponent<ActionTransform>()?.Revert();
        bigCup.draggableCollider.IsEnabled = false;

        Color blend = Mix(fruitColors);
        Whirl?.IsEnabled = true;
        Whirl?.SetUnlitColor(blend);
        animator.OrNone()?.Execute();
        liquid.ChangeColor(blend);
        liquid.StartAutoFill();

        foreach (DataHolderColor fruit in fruitColors) fruit.GetComponent<Draggable>()?.UseUp();
        CallLater(nameof(AnimationEnd), BLENDS_FOR);
    }

    /// <summary>The average of the fruits and of a coloured drink that they fall into.</summary>
    private Color Mix(List<DataHolderColor> fruitColors)
    {
        List<Color> colors = [.. fruitColors.Select(fruit => fruit.GetValue(0))];
        if (liquid!.Percent > 0 && liquid.GetColor() != Color.White) colors.Add(liquid.GetColor());
        return colors.Aggregate((sum, color) => sum + color) / colors.Count;
    }

    // After a load nothing blends, so nothing should go on rising.
    private void FinishFilling()
    {
        if (isOn) liquid.OrNone()?.AddAmount(liquid!.Volume, force: false);
    }
}
