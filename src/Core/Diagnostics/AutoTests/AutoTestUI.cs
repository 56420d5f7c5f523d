namespace Framework.Diagnostics;

/// <summary>
/// A page for developers that lets the game test itself. It visits every room, looks at all the people, resets the world and waits for a
/// daily gift (<see cref="AutoTest"/>). Its buttons start the tests, stop them, and hide the page.
/// </summary>
[ClosedToData]
public class AutoTestUI : Behaviour
{
    public bool stopOnFirstConsole = true; // whether the first error or exception in the log stops the tests
    public bool infiniteLoop; // whether the tests start again when they have ended
    public float dailyGiftDelay = 120; // seconds after which the test lets the daily gift appear
    public NavigationType navigationType;
    public Button? startButton;
    public Button? stopButton;
    public Button? hideButton;

    private AutoTest? _autoTest;

    /// <summary>
    /// How the test that visits every room gets to the next one. RoomNavigators: through a door of the room. RoomManager: in the order of
    /// the room manager's list.
    /// </summary>
    public enum NavigationType { RoomNavigators = 0, RoomManager = 1 }

    /// <summary>
    /// Logs a line twice: once as it is, for programs that read the log, and once with the time and a colour, for people. A release logs
    /// nothing.
    /// </summary>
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
        if (_autoTest is null) return; // Start has never run
        _autoTest.StopTestSuite();
        startButton.OrNone()?.Clicked.RemoveListener(_autoTest.StartTestSuite);
        stopButton.OrNone()?.Clicked.RemoveListener(_autoTest.StopTestSuite);
        hideButton.OrNone()?.Clicked.RemoveListener(Hide);
    }

    private void Hide() => GameObject.IsActiveSelf = false;
}
