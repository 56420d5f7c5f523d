namespace Framework.Custom;

/// <summary>
/// The transition between a room and another world, such as the dream of <see cref="CorvelleSecondPeriscopeNavigator"/>. A sheet fades in
/// over the whole screen, and out again once the view has changed. In the other world, there is also an exit button.
/// </summary>
/// <remarks>This class doesn't change the view. Whoever uses it does so when <see cref="onReachMidTransition"/> is raised.</remarks>
[Saved]
public class CorvelleSecondCanvasManagerMG : Behaviour
{
    public Image transitionIMG = null!; // the sheet, which takes all touches while it is there
    public float transitionTime = 2; // seconds until the sheet covers everything, and as many until it is gone
    public Color color1; // of the sheet when it appears and when it is gone
    public Color color2; // of the sheet when it covers everything
    public Button exitButton = null!;
    public bool isRoomChanged; // whether the child is in the other world or on the way there; false on the way back

    private Canvas _canvas = null!;
    private Routine? _transition;

    public delegate void Transition();

    public event Transition? onTransitionStart;
    public event Transition? onReachMidTransition; // the sheet covers everything
    public event Transition? onTransitionStop;

    protected override void Start()
    {
        _canvas = GetComponent<Canvas>()!;
        exitButton.Clicked.AddListener(ExecuteTransition);
        BreakOff();
    }

    /// <summary>Leads into the other world or, from there, back. Nothing happens while the sheet is there already.</summary>
    public void ExecuteTransition()
    {
        if (_transition is not { IsRunning: true }) _transition = StartRoutine(DoTransitionVisible());
    }

    /// <summary>Hides the sheet and the exit button at once. The child counts as being back in the room.</summary>
    public void BreakOff()
    {
        StopRoutine(_transition);
        exitButton.GameObject.IsActiveSelf = false;
        transitionIMG.IsEnabled = false;
        _canvas.IsEnabled = false;
        isRoomChanged = false;
    }

    private IEnumerator DoTransitionVisible()
    {
        isRoomChanged = !isRoomChanged;
        exitButton.GameObject.IsActiveSelf = false;
        transitionIMG.IsEnabled = true;
        _canvas.IsEnabled = true;
        transitionIMG.Color = color1;
        onTransitionStart?.Invoke();

        float fadedSeconds = 0;
        while (fadedSeconds < transitionTime)
        {
            fadedSeconds += Time.Delta;
            ShowSheet(fadedSeconds / transitionTime);
            yield return Wait.EndOfFrame;
        }
        onReachMidTransition?.Invoke();

        float secondsLeft = transitionTime;
        while (secondsLeft > 0)
        {
            secondsLeft -= Time.Delta;
            ShowSheet(secondsLeft / transitionTime);
            yield return Wait.EndOfFrame;
        }

        onTransitionStop?.Invoke();
        _canvas.IsEnabled = isRoomChanged;
        exitButton.GameObject.IsActiveSelf = isRoomChanged;
        transitionIMG.IsEnabled = false;
    }

    /// <param name="share">0 when the sheet is gone, 1 when it covers everything.</param>
    private void ShowSheet(float share) => transitionIMG.Color = Color.Lerp(color1, color2, Maths.Clamp01(share));
}
