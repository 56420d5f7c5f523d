namespace Framework.Custom;

/// <summary>
/// The transition between a room and another world to which a prop of the room leads. A sheet fades in over the whole screen, and out again
/// once the view has changed. In the other world, there is also an exit button.
/// </summary>
/// <remarks>The prop changes the view, when <see cref="onReachMidTransition"/> is raised.</remarks>
[Saved]
public class CorvelleSecondCanvasManagerMG : Behaviour
{
    public Image transitionIMG = null!; // the sheet, which takes all touches while it is there
    public float transitionTime = 2; // seconds until the sheet covers everything, and as many until it is gone
    public Color color1; // of the sheet when it appears and when it is gone
    public Color color2; // of the sheet when it covers everything
    public Button exitButton = null!;
    public bool isRoomChanged; // whether the child is in the other world, or on the way there

    private float _sheetSeconds; // counts up to transitionTime while the sheet fades in, and down to 0 while it fades out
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

        _sheetSeconds = 0;
        while (_sheetSeconds < transitionTime)
        {
            _sheetSeconds += Time.Delta;
            ShowSheet();
            yield return Wait.EndOfFrame;
        }
        onReachMidTransition?.Invoke();

        _sheetSeconds = transitionTime;
        while (_sheetSeconds > 0)
        {
            _sheetSeconds -= Time.Delta;
            ShowSheet();
            yield return Wait.EndOfFrame;
        }

        onTransitionStop?.Invoke();
        _canvas.IsEnabled = isRoomChanged;
        exitButton.GameObject.IsActiveSelf = isRoomChanged;
        transitionIMG.IsEnabled = false;
    }

    private void ShowSheet() => transitionIMG.Color = Color.Lerp(color1, color2, Maths.Clamp01(_sheetSeconds / transitionTime));
}
