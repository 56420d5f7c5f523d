namespace Framework.Custom;

/// <summary>
/// What lies over a view into another world: a sheet that covers the screen while the view changes, and the button that leads
/// out again.
/// </summary>
[Saved]
public class CorvelleSecondCanvasManagerMG : Behaviour
{
    public Image transitionIMG = null!; // takes all touches while it is there
    public float transitionTime = 2; // seconds until it covers all, and as many until it is gone
    // Of the sheet when it comes and goes, and when it covers all.
    public Color color1;
    public Color color2;
    public Button exitButton = null!;
    public bool isRoomChanged; // the child is in there, or on the way

    private float _timeCounter;
    private Canvas canvas = null!;
    private Routine? _transition;

    public delegate void Transition();

    public event Transition? onTransitionStart;
    public event Transition? onReachMidTransition;
    public event Transition? onTransitionStop;

    protected override void Start()
    {
        canvas = GetComponent<Canvas>()!;
        exitButton.Clicked.AddListener(ExecuteTransition);
        BreakOff();
    }

    /// <summary>Leads in or, from there, out. Nothing happens while the sheet is moving.</summary>
    public void ExecuteTransition()
    {
        if (_transition is not { IsRunning: true }) _transition = StartRoutine(DoTransitionVisible());
    }

    /// <summary>The child is out at once, wherever it was on the way.</summary>
    public void BreakOff()
    {
        StopRoutine(_transition);
        isRoomChanged = canvas.IsEnabled = transitionIMG.IsEnabled = exitButton.GameObject.IsActiveSelf = false;
    }

    private IEnumerator DoTransitionVisible()
    {
        _timeCounter = 0;
        isRoomChanged = !isRoomChanged;
        exitButton.GameObject.IsActiveSelf = false;
        canvas.IsEnabled = transitionIMG.IsEnabled = true;
        transitionIMG.Color = color1;
        onTransitionStart?.Invoke();
        while (_timeCounter < transitionTime)
        {
            _timeCounter += Time.Delta;
            ShowSheet();
            yield return Wait.EndOfFrame;
        }
        _timeCounter = transitionTime;
        onReachMidTransition?.Invoke();
        while (_timeCounter > 0)
        {
            _timeCounter -= Time.Delta;
            ShowSheet();
            yield return Wait.EndOfFrame;
        }
        onTransitionStop?.Invoke();
        exitButton.GameObject.IsActiveSelf = canvas.IsEnabled = isRoomChanged;
        transitionIMG.IsEnabled = false;
    }

    private void ShowSheet() => transitionIMG.Color = Color.Lerp(color1, color2, Maths.Clamp01(_timeCounter / transitionTime));
}
