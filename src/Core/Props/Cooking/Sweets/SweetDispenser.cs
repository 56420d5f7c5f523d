using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Makes something sweet of the fruit put into it, in the mixed colour: it pours a drink into a cup, or fills a cone or a stick.
/// Some work by themselves after a tap, others for as long as their button is held.
/// </summary>
[Saved]
public partial class SweetDispenser : Prop
{
    private const float BUTTON_SLEEPS_FOR = 1.5f; // seconds

    // For the fruit; for the cup, the cone or the stick.
    public Socket FoodSocket = null!;
    public Socket FillSocket = null!;
    public Clickable StartProcess = null!;
    public ActionBaseAnimator? FoodMakingAnimation;
    public ActionTransform FoodSocketTransform = null!; // how the fruit moves meanwhile
    public ActionBase NotificationLight = null!;
    public bool isHoldToMake;
    public bool isLiquid;
    public ActionBase? ActionAudioStart;
    public ActionBase? ActionAudioStop;
    public FrameworkEvent OnActionStart = new();
    public FrameworkEvent OnActionStop = new();
    public Color currentColor;
    public float fillSpeed = 0.05f; // units a second
    public bool gotJuce; // there was fruit in it when the colour was mixed

    // Seconds done, and needed.
    private float count;
    private float defDuration;
    private bool _isMaking;
    private Routine? _counting;

    protected override void Start()
    {
        liquidPM = isLiquid ? GetComponentBelow<LiquidPouringMachine>() : null;
        liquidPM?.juiceTaps[0].socket = FillSocket;
        simpleSP = isLiquid ? null : GetComponentBelow<SimpleSpawner>();
        spriteTint = isLiquid ? null : GetComponent<ActionSpriteTint>();

        WhenReceived(FoodSocket, _ => SetUp());
        WhenRemoved(FoodSocket, _ => FoodSocket_OnRemoved());
        WhenReceived(FillSocket, _ => FindFillSocket());
        WhenRemoved(FillSocket, _ => fillSocket = null);
        if (isHoldToMake)
        {
            WhenPressed(StartProcess, StartMaking);
            WhenReleased(StartProcess, _ => StopMaking());
        }
        else
        {
            WhenTapped(StartProcess, StartMaking);
        }
        BeforeSave(ComeToRest);
        WhenLoaded(Rest);
        Rest();
        if (FoodSocket.Count > 0) MixColors();
    }

    /// <summary>The mixed colour of the fruit, and with it how long it takes.</summary>
    public Color GetAllColors()
    {
        gotJuce = FoodSocket.Count > 0;
        if (!gotJuce) return Color.Blue;
        List<Color> colors = [.. FoodSocket.Elements.Select(ColorOf)];
        defDuration = colors.Count > 1 ? 2 + colors.Count : 2;
        return colors.Aggregate((sum, color) => sum + color) / colors.Count;
    }

    /// <summary>A frame of its work.</summary>
    public void TimeCounter()
    {
        if (count < defDuration)
        {
            count += Time.Delta;
            return;
        }
        StopMaking();
        Done();
    }

    public void EnableButton() => StartProcess.IsEnabled = true;

    private static Color ColorOf(SocketHandlerBase item) =>
        item.OrNone()?.GetComponentBelow<DataHolderColor>() is { Count: > 0 } juice ? juice.GetValue(0) : Color.Magenta;

    private void SetUp()
    {
        MixColors();
        NotificationLight.Execute();
    }

    private void FoodSocket_OnRemoved()
    {
        if (FoodSocket.Count == 0) gotJuce = false; // without fruit there is no juice
        if (FoodSocket.Count < 2) NotificationLight.Revert();
        else SetUp();
    }

    private void StartMaking()
    {
        if (_isMaking || !gotJuce || FillSocket.Count == 0) return;
        _isMaking = true;
        FoodSocketTransform.Execute();
        liquidPM?.StartTap(0);
        FoodMakingAnimation.OrNone()?.Execute();
        ActionAudioStart.OrNone()?.Execute();
        OnActionStart.Invoke();
        SetFruitLocked(true);
        _counting = StartRoutine(IE_Count()); // last: of a work that was all but done, this is the end
    }

    private void StopMaking()
    {
        if (!_isMaking) return;
        if (!isLiquid) MakeFood();
        Pause();
    }

    private void Pause()
    {
        _isMaking = false;
        StopRoutine(_counting);
        if (isLiquid) FoodSocketTransform.Halt(finish: false);
        liquidPM?.StopTap(0);
        FoodMakingAnimation.OrNone()?.Pause();
        ActionAudioStart.OrNone()?.Revert();
        ActionAudioStop.OrNone()?.Execute();
        OnActionStop.Invoke();
    }

    private void Done()
    {
        SetFruitLocked(false);
        foreach (SocketHandlerBase fruit in FoodSocket.Elements.ToList()) fruit.GetComponent<Draggable>()?.UseUp();
        StartProcess.IsEnabled = false;
        CallLater(nameof(EnableButton), BUTTON_SLEEPS_FOR);
        count = 0;
        gotJuce = false;
        FoodSocketTransform.Revert();
        NotificationLight.Revert();
    }

    private void SetFruitLocked(bool isLocked)
    {
        if (isLocked) FoodSocket.DisableAllElements();
        else FoodSocket.EnableAllElements();
        FoodSocket.zone.OrNone()?.GetComponent<BoxCollider2D>()?.IsEnabled = !isLocked;
    }

    private void ComeToRest()
    {
        if (_isMaking) Pause();
        Rest();
    }

    // Also of what a file knows of a run that was broken off.
    private void Rest()
    {
        CancelCalls(nameof(EnableButton));
        EnableButton();
        SetFruitLocked(false);
        FoodSocketTransform.SlideBackAtOnce();
        FoodMakingAnimation.OrNone()?.Pause();
        ActionAudioStart.OrNone()?.Revert();
        ActionAudioStop.OrNone()?.Revert(); // or it would sound again after a load
        count = 0;
    }

    private IEnumerator IE_Count()
    {
        while (_isMaking)
        {
            TimeCounter();
            yield return null;
        }
    }
}
