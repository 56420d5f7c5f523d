using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A child fills it with clothes, shuts the door with the button, and watches them go round for a pretended hour.</summary>
[Saved]
public partial class WashingMachine : Prop
{
    private const float DOOR_SHUTS_IN = 0.4f; // seconds

    public DynamicGetReference staticGO = null!; // names the machine's body
    // Its children.
    public int rotatingThingyIndex;
    public int buttonIndex;
    public int trayIndex;
    public int timerIndex;
    public int getClothesOutIndex;
    public int onOffLightIndex;
    public Socket socket = null!; // the drum
    public List<Color> colorsClothesFromMachine = [];
    public int timerStartsX0Minutes = 6;
    public ActionAudioControl dingSound = null!;
    public ActionAudioControl workingSound = null!;
    public Sprite onSprite = null!;
    public Sprite offSprite = null!;
    public ActionBaseAnimator? washingClothesAnimation;

    private Transform _body = null!;
    private ActionSpriteAnimator _door = null!;
    private ActionTransform _drumRotation = null!;
    private ActionTransform _shake = null!;
    private Clickable _tray = null!;
    private TextMesh _timer = null!;
    private DataHolderBool? _shouldBubble;
    private ParticleSystem? _particle;
    private SpriteRenderer _onOffLight = null!;
    private int _timerTime;
    private bool _isWashing;

    protected override void Start()
    {
        _body = ((Component)staticGO.GetObject()!).Transform;
        _door = _body.GetComponentBelow<ActionSpriteAnimator>(includeInactive: true)!;
        _shake = _body.GetComponent<ActionTransform>()!;
        Transform drum = _body.GetChild(rotatingThingyIndex);
        _drumRotation = drum.GetComponent<ActionTransform>()!;
        _particle = drum.GetComponentBelow<ParticleSystem>(includeInactive: true);
        _tray = Part<Clickable>(trayIndex);
        _shouldBubble = _tray.GetComponentBelow<DataHolderBool>(includeInactive: true);
        _timer = Part<TextMesh>(timerIndex);
        _onOffLight = Part<SpriteRenderer>(onOffLightIndex);

        WhenPressed(Part<Clickable>(buttonIndex), PressButton);
        BeforeSave(ComeToRest);
        WhenLoaded(StopWashingClothesAnimation);
        ComeToRest();
        StartWithClothes(drum.GetChild(0));
    }

    public void Wash()
    {
        StartWashingClothesAnimation();
        _shake.Execute();
        _drumRotation.Execute();
        _isWashing = true;
        workingSound.Execute();
        _onOffLight.Sprite = onSprite;
        ShowBubbles(_shouldBubble?.GetValue(0) == true);
        _particle?.Play();
        CallRepeatedly(nameof(DecrementTimer), first: 1, interval: 1);
    }

    public void StopWashing()
    {
        ComeToRest();
        CleanClothes();
        dingSound.Execute();
        _shouldBubble?.SetValue(false, 0, add: true);
    }

    /// <summary>Ten minutes pass in a second.</summary>
    public void DecrementTimer()
    {
        if (_timerTime < 1) StopWashing();
        else _timer.Text = $"{--_timerTime}0:00";
    }

    public void StartWashingClothesAnimation()
    {
        if (washingClothesAnimation == null || socket.Count == 0) return;
        washingClothesAnimation.GameObject.IsActiveSelf = true;
        washingClothesAnimation.ResetAnimation(updateVisualState: true);
        washingClothesAnimation.Execute();
    }

    public void StopWashingClothesAnimation()
    {
        if (washingClothesAnimation == null || socket.Count == 0) return;
        washingClothesAnimation.Revert();
        washingClothesAnimation.GameObject.IsActiveSelf = false;
    }

    private void PressButton()
    {
        SetAwake(false);
        _door.Revert();
        _tray.GetComponent<ActionGameObjectSwap>()?.Revert();
        if (_isWashing) StopWashing();
        else StartRoutine(IE_WashOnceShut());
    }

    private IEnumerator IE_WashOnceShut()
    {
        yield return Wait.RealSeconds(DOOR_SHUTS_IN);
        Wash();
    }

    // Also of a wash that has not begun yet.
    private void ComeToRest()
    {
        StopAllRoutines();
        CancelCalls(nameof(DecrementTimer));
        _isWashing = false;
        _timerTime = timerStartsX0Minutes + 1;
        _timer.Text = "";
        StopWashingClothesAnimation();
        _particle?.Stop();
        ShowBubbles(false);
        workingSound.Revert();
        _onOffLight.Sprite = offSprite;
        HaltUpright(_drumRotation, finish: false);
        HaltUpright(_shake, finish: true);
        SetAwake(true);
    }

    private static void HaltUpright(ActionTransform motion, bool finish)
    {
        motion.Halt(finish);
        (motion.target.OrNone() ?? motion.Transform).LocalAngle = 0;
    }

    private void SetAwake(bool isAwake)
    {
        _door.GetComponent<Collider2D>()?.IsEnabled = isAwake;
        _tray.clickableCollider.IsEnabled = isAwake;
    }

    private void ShowBubbles(bool areShown)
    {
        if (_particle?.Transform is { ChildCount: > 0 } source) source.GetChild(0).GameObject.IsActiveSelf = areShown;
    }

    private T Part<T>(int index) where T : Component => _body.GetChild(index).GetRequiredComponent<T>();
}
