using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A washing machine. A child fills it with clothes and presses the button: the door shuts, and the clothes turn while a timer counts down
/// a pretended hour. Then they are clean.
/// </summary>
/// <remarks>This file runs the machine. WashingMachine.Clothes.cs has what happens to the clothes in it.</remarks>
[Saved]
public partial class WashingMachine : Prop
{
    private const float DOOR_SHUTTING_SECONDS = 0.4f;

    public DynamicGetReference staticGO = null!; // refers to the machine's body, which has all parts that are seen

    // Which children of the body these parts are. Content sets this after it has built the body.
    public int rotatingThingyIndex; // the window, which also has the water; its first child is the drum
    public int buttonIndex;
    public int trayIndex; // the tray for soap
    public int timerIndex;
    public int getClothesOutIndex; // the area that a finger touches to take clothes out
    public int onOffLightIndex;

    public Socket socket = null!; // the inside of the drum
    public List<Color> colorsClothesFromMachine = []; // a colour for each thing in the drum
    public int timerStartsX0Minutes = 6; // how long a wash takes on the timer, in tens of minutes
    public ActionAudioControl dingSound = null!; // of the bell at the end
    public ActionAudioControl workingSound = null!; // of the turning drum: Execute starts it, and Revert ends it
    public Sprite onSprite = null!; // of the light
    public Sprite offSprite = null!;
    public ActionBaseAnimator? washingClothesAnimation; // a film of turning clothes, for a machine that has one

    private Transform _body = null!;
    private ActionSpriteAnimator _door = null!; // opens the door when executed, and shuts it when reverted
    private ActionTransform _drumRotation = null!;
    private ActionTransform _shaking = null!;
    private Clickable _tray = null!;
    private TextMesh _timer = null!;
    private DataHolderBool? _hasSoap; // whether there is soap in the tray
    private ParticleSystem? _water;
    private SpriteRenderer _onOffLight = null!;
    private int _nextTensOfMinutes; // what the timer will show after the next second; below 0 when the wash is over
    private bool _isWashing;

    protected override void Start()
    {
        _body = ((Component)staticGO.GetObject()!).Transform;
        _door = _body.GetComponentBelow<ActionSpriteAnimator>(includeInactive: true)!;
        _shaking = _body.GetComponent<ActionTransform>()!;
        Transform window = _body.GetChild(rotatingThingyIndex);
        _drumRotation = window.GetComponent<ActionTransform>()!;
        _water = window.GetComponentBelow<ParticleSystem>(includeInactive: true);
        _tray = FindPart<Clickable>(trayIndex);
        _hasSoap = _tray.GetComponentBelow<DataHolderBool>(includeInactive: true);
        _timer = FindPart<TextMesh>(timerIndex);
        _onOffLight = FindPart<SpriteRenderer>(onOffLightIndex);

        WhenPressed(FindPart<Clickable>(buttonIndex), PressButton);
        BeforeSave(ComeToRest);
        WhenLoaded(StopWashingClothesAnimation);
        ComeToRest(); // the machine may have been saved while it washed
        StartWithClothes(drum: window.GetChild(0));
    }

    /// <summary>Begins to wash. The door should be shut.</summary>
    public void Wash()
    {
        StartWashingClothesAnimation();
        _shaking.Execute();
        _drumRotation.Execute();
        _isWashing = true;
        workingSound.Execute();
        _onOffLight.Sprite = onSprite;
        ShowSuds(_hasSoap?.GetValue(0) == true);
        _water?.Play();
        CallRepeatedly(nameof(DecrementTimer), first: 1, interval: 1);
    }

    /// <summary>Ends the wash. Everything in the drum is clean now, and the soap is used up.</summary>
    public void StopWashing()
    {
        ComeToRest();
        CleanClothes();
        dingSound.Execute();
        _hasSoap?.SetValue(false, index: 0, add: true);
    }

    /// <summary>Lets ten minutes pass on the timer, or shows the full time at first. This is called each second.</summary>
    public void DecrementTimer()
    {
        if (_nextTensOfMinutes < 0)
        {
            StopWashing();
            return;
        }
        _timer.Text = $"{_nextTensOfMinutes}0:00";
        _nextTensOfMinutes--;
    }

    /// <summary>Plays the film of turning clothes, if there is one and there are clothes in the drum.</summary>
    public void StartWashingClothesAnimation()
    {
        if (washingClothesAnimation == null || socket.Count == 0) return;
        washingClothesAnimation.GameObject.IsActiveSelf = true;
        washingClothesAnimation.ResetAnimation(updateVisualState: true);
        washingClothesAnimation.Execute();
    }

    public void StopWashingClothesAnimation()
    {
        if (washingClothesAnimation == null || socket.Count == 0) return; // without clothes, the film was never begun
        washingClothesAnimation.Revert();
        washingClothesAnimation.GameObject.IsActiveSelf = false;
    }

    /// <summary>Ends the wash if there is one. Otherwise shuts the door and the tray, and then begins to wash.</summary>
    private void PressButton()
    {
        SetDoorAndTrayTouchable(false); // until the wash has ended: see ComeToRest
        _door.Revert();
        _tray.GetComponent<ActionGameObjectSwap>()?.Revert();
        if (_isWashing) StopWashing();
        else StartRoutine(IE_WashOnceShut()); // a second press before the door is shut makes the timer run twice as fast
    }

    private IEnumerator IE_WashOnceShut()
    {
        yield return Wait.RealSeconds(DOOR_SHUTTING_SECONDS);
        Wash();
    }

    /// <summary>Ends a wash, or one that is about to begin, and puts all parts back to how they are when the machine is off.</summary>
    private void ComeToRest()
    {
        StopAllRoutines(); // there is only IE_WashOnceShut
        CancelCalls(nameof(DecrementTimer));
        _isWashing = false;
        _nextTensOfMinutes = timerStartsX0Minutes;
        _timer.Text = "";
        StopWashingClothesAnimation();
        _water?.Stop();
        ShowSuds(false);
        workingSound.Revert();
        _onOffLight.Sprite = offSprite;
        HaltUpright(_drumRotation);
        HaltUpright(_shaking);
        SetDoorAndTrayTouchable(true);
    }

    private static void HaltUpright(ActionTransform motion)
    {
        motion.Halt(finish: false);
        (motion.target.OrNone() ?? motion.Transform).LocalAngle = 0;
    }

    private void SetDoorAndTrayTouchable(bool areTouchable)
    {
        _door.GetComponent<Collider2D>()?.IsEnabled = areTouchable;
        _tray.clickableCollider.IsEnabled = areTouchable;
    }

    /// <summary>Shows or hides the suds, which are the first child of the water.</summary>
    private void ShowSuds(bool areShown)
    {
        if (_water?.Transform is { ChildCount: > 0 } water) water.GetChild(0).GameObject.IsActiveSelf = areShown;
    }

    private T FindPart<T>(int index) where T : Component => _body.GetChild(index).GetRequiredComponent<T>();
}
