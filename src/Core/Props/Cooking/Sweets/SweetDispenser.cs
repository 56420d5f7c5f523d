using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A machine that makes a drink, or a scoop for a cone or a stick, of the fruit in it. The product has the mixed colour of the fruit. Some
/// of these machines run by themselves after a tap, others only while their button is held.
/// </summary>
[Saved]
public partial class SweetDispenser : Prop
{
    private const float BUTTON_PAUSE_SECONDS = 1.5f; // after each product
    private const float SECONDS_FOR_ONE_FRUIT = 2;

    public Socket FoodSocket = null!; // takes the fruit
    public Socket FillSocket = null!; // takes the cup, the cone or the stick
    public Clickable StartProcess = null!; // the button
    public ActionBaseAnimator? FoodMakingAnimation;
    public ActionTransform FoodSocketTransform = null!; // moves the fruit while the machine runs
    public ActionBase NotificationLight = null!;
    public bool isHoldToMake; // the machine runs only while its button is held
    public bool isLiquid; // the machine makes drinks
    public ActionBase? ActionAudioStart;
    public ActionBase? ActionAudioStop;
    public FrameworkEvent OnActionStart = new();
    public FrameworkEvent OnActionStop = new();
    public Color currentColor;
    public float fillSpeed = 0.05f; // units a second
    public bool gotJuce; // there was fruit in the machine when the colour was mixed

    private float count; // seconds for which the machine has worked on the fruit
    private float defDuration; // seconds after which the fruit is used up
    private bool _isMaking; // the machine runs
    private Routine? _counting;

    protected override void Start()
    {
        liquidPM = isLiquid ? GetComponentBelow<LiquidPouringMachine>() : null;
        liquidPM?.juiceTaps[0].socket = FillSocket;
        simpleSP = isLiquid ? null : GetComponentBelow<SimpleSpawner>();
        spriteTint = isLiquid ? null : GetComponent<ActionSpriteTint>();

        WhenReceived(FoodSocket, _ => GetReady());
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
        WhenLoaded(ResetParts);
        ResetParts();
        if (FoodSocket.Count > 0) MixColors();
    }

    /// <summary>Mixes the colours of the fruit, and sets how long the product takes: several pieces of fruit take longer.</summary>
    /// <returns>The mixed colour; blue if there is no fruit.</returns>
    public Color GetAllColors()
    {
        gotJuce = FoodSocket.Count > 0;
        if (!gotJuce) return Color.Blue;
        List<Color> colors = [.. FoodSocket.Elements.Select(ColorOf)];
        defDuration = SECONDS_FOR_ONE_FRUIT;
        if (colors.Count > 1) defDuration += colors.Count;
        return colors.Aggregate((sum, color) => sum + color) / colors.Count;
    }

    /// <summary>Does the work of one frame, and ends the work once the product has taken long enough.</summary>
    public void TimeCounter()
    {
        if (count < defDuration)
        {
            count += Time.Delta;
            return;
        }
        StopMaking();
        UseUpFruit();
    }

    public void EnableButton() => StartProcess.IsEnabled = true;

    private static Color ColorOf(SocketHandlerBase item) =>
        item.OrNone()?.GetComponentBelow<DataHolderColor>() is { Count: > 0 } juice ? juice.GetValue(0) : Color.Magenta;

    /// <summary>Mixes the colour of the fruit, and shows that there is some.</summary>
    private void GetReady()
    {
        MixColors();
        NotificationLight.Execute();
    }

    private void FoodSocket_OnRemoved()
    {
        if (FoodSocket.Count == 0) gotJuce = false;
        if (FoodSocket.Count < 2) NotificationLight.Revert();
        else GetReady();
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
        _counting = StartRoutine(IE_Count()); // last, since this ends the work at once if it was almost done before a pause
    }

    /// <summary>Stops the machine. A scoop appears at this moment, also if the button was let go early.</summary>
    private void StopMaking()
    {
        if (!_isMaking) return;
        if (!isLiquid) MakeFood();
        StopMachine();
    }

    /// <summary>Stops the machine without a product. It can go on with the same fruit.</summary>
    private void StopMachine()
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

    /// <summary>Empties the machine for new fruit.</summary>
    private void UseUpFruit()
    {
        SetFruitLocked(false);
        foreach (SocketHandlerBase fruit in FoodSocket.Elements.ToList()) fruit.GetComponent<Draggable>()?.UseUp();
        StartProcess.IsEnabled = false;
        CallLater(nameof(EnableButton), BUTTON_PAUSE_SECONDS);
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
        if (_isMaking) StopMachine();
        ResetParts();
    }

    /// <summary>Puts back all that moves, sounds or is locked while the machine works. A save may have kept some of that.</summary>
    private void ResetParts()
    {
        CancelCalls(nameof(EnableButton));
        EnableButton();
        SetFruitLocked(false);
        FoodSocketTransform.SlideBackAtOnce();
        FoodMakingAnimation.OrNone()?.Pause();
        ActionAudioStart.OrNone()?.Revert();
        ActionAudioStop.OrNone()?.Revert(); // otherwise it would sound again after a load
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
