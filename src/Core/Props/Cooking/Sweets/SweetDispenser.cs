using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A machine that makes a drink, or a scoop for a cone or a stick, of the fruit in it. The product has the mixed colour of the fruit. Some
/// of these machines run by themselves after a tap, others only while their button is held.
/// </summary>
/// <remarks>
/// This file runs the machine; what comes out of it is in <c>SweetDispenser.Products.cs</c>. The work on some fruit has these steps:
/// <list type="number">
/// <item><see cref="StartMaking"/> locks the fruit in, and lets the machine run.</item>
/// <item><see cref="StopMaking"/> stops the machine. If the button was let go early, the fruit stays locked in, and the next press goes on
/// with the work.</item>
/// <item>Once the work is done, <see cref="EmptyForNewFruit"/> uses up the fruit.</item>
/// </list>
/// A save ends the work at any step, and the fruit stays (<see cref="ComeToRest"/>).
/// </remarks>
[Saved]
public partial class SweetDispenser : Prop
{
    private const float BUTTON_PAUSE_SECONDS = 1.5f; // after each product

    public Socket FoodSocket = null!; // takes the fruit
    public Socket FillSocket = null!; // takes the cup, the cone or the stick
    public Clickable StartProcess = null!; // the button
    public ActionBaseAnimator? FoodMakingAnimation; // runs while the machine runs
    public ActionTransform FoodSocketTransform = null!; // moves the fruit while the machine runs
    public ActionBase NotificationLight = null!; // on while there is fruit in the machine
    public bool isHoldToMake; // the machine runs only while its button is held
    public bool isLiquid; // the machine makes drinks
    public ActionBase? ActionAudioStart; // heard while the machine runs
    public ActionBase? ActionAudioStop; // heard when the machine has stopped
    public FrameworkEvent OnActionStart = new();
    public FrameworkEvent OnActionStop = new();
    public Color currentColor; // the mixed colour of the fruit
    public float fillSpeed = 0.05f; // units of a drink that run into the cup in a second
    public bool gotJuce; // there is fruit in the machine, and its colour was mixed; saves contain this name, so it can't be corrected

    // The work on the present fruit.
    private bool _isMaking; // the machine runs
    private Routine? _working; // calls TimeCounter in each frame while the machine runs
    private float _secondsWorked; // up to now, without the pauses
    private float _secondsNeeded; // altogether

    protected override void Start()
    {
        _pourer = isLiquid ? GetComponentBelow<LiquidPouringMachine>() : null;
        _pourer?.juiceTaps[0].socket = FillSocket;
        _scoopMaker = isLiquid ? null : GetComponentBelow<SimpleSpawner>();
        _scoopTint = isLiquid ? null : GetComponent<ActionSpriteTint>();

        WhenReceived(FoodSocket, _ => GetReady());
        WhenRemoved(FoodSocket, _ => FoodSocket_OnRemoved());
        WhenReceived(FillSocket, _ => FindScoopPlace());
        WhenRemoved(FillSocket, _ => _scoopPlace = null);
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
        if (FoodSocket.Count > 0) PrepareProduct();
    }

    /// <summary>Returns the mixed colour of the fruit in the machine, or blue if there is none.</summary>
    public Color GetAllColors()
    {
        if (FoodSocket.Count == 0) return Color.Blue;
        List<Color> colors = [.. FoodSocket.Elements.Select(ColorOf)];
        return colors.Aggregate((sum, color) => sum + color) / colors.Count;
    }

    /// <summary>Counts the time of one frame. Once the product has taken long enough, the machine stops and is emptied.</summary>
    public void TimeCounter()
    {
        if (_secondsWorked < _secondsNeeded)
        {
            _secondsWorked += Time.Delta;
            return;
        }
        StopMaking();
        EmptyForNewFruit();
    }

    public void EnableButton() => StartProcess.IsEnabled = true;

    private static Color ColorOf(SocketHandlerBase item) =>
        item.OrNone()?.GetComponentBelow<DataHolderColor>() is { Count: > 0 } juice ? juice.GetValue(0) : Color.Magenta;

    /// <summary>Mixes the colour of the fruit, and shows that there is some.</summary>
    private void GetReady()
    {
        PrepareProduct();
        NotificationLight.Execute();
    }

    private void FoodSocket_OnRemoved()
    {
        if (FoodSocket.Count == 0) gotJuce = false;
        if (FoodSocket.Count > 1) GetReady();
        else NotificationLight.Revert(); // even if one fruit is left, of which the machine still makes a product in the old colour
    }

    private void StartMaking()
    {
        if (_isMaking || !gotJuce || FillSocket.Count == 0) return;
        _isMaking = true;
        FoodSocketTransform.Execute();
        _pourer?.StartTap(0);
        FoodMakingAnimation.OrNone()?.Execute();
        ActionAudioStart.OrNone()?.Execute();
        OnActionStart.Invoke();
        SetFruitLocked(true);
        _working = StartRoutine(IE_Work()); // last, because work that was almost done before a pause ends within this call
    }

    /// <summary>
    /// Stops the machine. A scoop appears at this moment, also if the button was let go early. The fruit is still there then, and can make
    /// more scoops on other cones or sticks.
    /// </summary>
    private void StopMaking()
    {
        if (!_isMaking) return;
        if (!isLiquid) PutScoopOnCone();
        StopMachine();
    }

    /// <summary>Stops the machine without a product. It can go on with the same fruit.</summary>
    private void StopMachine()
    {
        _isMaking = false;
        StopRoutine(_working);
        if (isLiquid) FoodSocketTransform.Halt(finish: false);
        _pourer?.StopTap(0);
        FoodMakingAnimation.OrNone()?.Pause();
        ActionAudioStart.OrNone()?.Revert();
        ActionAudioStop.OrNone()?.Execute();
        OnActionStop.Invoke();
    }

    /// <summary>Empties the machine for new fruit.</summary>
    private void EmptyForNewFruit()
    {
        SetFruitLocked(false);
        foreach (SocketHandlerBase fruit in FoodSocket.Elements.ToList()) fruit.GetComponent<Draggable>()?.UseUp();
        StartProcess.IsEnabled = false;
        CallLater(nameof(EnableButton), BUTTON_PAUSE_SECONDS);
        _secondsWorked = 0;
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
        _secondsWorked = 0;
    }

    /// <summary>Returns how long the machine works on some fruit.</summary>
    private static float FindSecondsFor(int fruitCount)
    {
        const float SECONDS_FOR_ONE = 2;
        const float SECONDS_FOR_TWO = 4;
        const float SECONDS_FOR_EACH_MORE = 1;
        return fruitCount == 1 ? SECONDS_FOR_ONE : SECONDS_FOR_TWO + SECONDS_FOR_EACH_MORE * (fruitCount - 2);
    }

    private IEnumerator IE_Work()
    {
        while (_isMaking)
        {
            TimeCounter();
            yield return null;
        }
    }
}
