namespace Framework.Diagnostics;

/// <summary>
/// Three buttons of a developer: the game plays by itself until all was seen or something goes wrong. It walks through every room,
/// looks at all the people, makes the world new and waits for a gift.
/// </summary>
[ClosedToData]
public class AutoTestUI : Behaviour
{
    public bool stopOnFirstConsole = true; // an error or exception in the log ends it all
    public bool infiniteLoop;
    public float dailyGiftDelay = 120; // seconds
    public NavigationType navigationType;
    public Button? startButton;
    public Button? stopButton;
    public Button? hideButton;

    private AutoTest _autoTest = null!;

    /// <summary>Which room is next: the one behind a door, or the next in the room manager's list.</summary>
    public enum NavigationType { RoomNavigators = 0, RoomManager = 1 }

    /// <summary>Writes a line that only a development build shows.</summary>
    public static void Print(string text)
    {
        string line = $"[AutoTest]{text}";
        Debug.Log(line);
        Debug.LogFramework(line, null, Debug.AUTO_BUILD_CHECKER_COLOR);
    }

    protected override void Start()
    {
        _autoTest = new AutoTest(this);
        startButton?.Clicked.AddListener(_autoTest.StartTestSuite);
        stopButton?.Clicked.AddListener(_autoTest.StopTestSuite);
        hideButton?.Clicked.AddListener(Hide);
    }

    protected override void WhenDestroyed()
    {
        if (_autoTest is null) return;
        _autoTest.StopTestSuite();
        startButton.OrNone()?.Clicked.RemoveListener(_autoTest.StartTestSuite);
        stopButton.OrNone()?.Clicked.RemoveListener(_autoTest.StopTestSuite);
        hideButton.OrNone()?.Clicked.RemoveListener(Hide);
    }

    private void Hide() => GameObject.IsActiveSelf = false;
}
