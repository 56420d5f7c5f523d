namespace Framework.Custom;

/// <summary>A frame in which posters take turns. The one that is shown slides up and out, and the next one comes in from below.</summary>
/// <remarks>The posters move without tweens, which would allocate memory for as long as a child looks on.</remarks>
[Saved]
public class MetroAdvertisment : Behaviour
{
    private const int SHOWN_ORDER = -25; // sorting order
    private const int LEAVING_ORDER = -26; // sorting order: behind the next poster

    public Transform[] advertisment = []; // the posters

    // Heights of a poster, seen from the frame.
    public float startPosY; // where it waits for its turn
    public float endPosY; // where it is shown
    public float posOutOfScene = 5.77f; // where it goes afterwards

    public float animationDuration = 1; // seconds in which the posters change
    public float onBoardTime = 3; // seconds for which each poster then stays

    private int _shownIndex;
    private Slide _coming;
    private Slide _leaving;
    private float _seconds; // since the posters began to change

    protected override void Start()
    {
        if (advertisment.Length == 0) return;
        _leaving = new Slide(advertisment[0], posOutOfScene);
        ShowNext();
    }

    protected override void Update(float seconds)
    {
        if (advertisment.Length == 0) return;
        _seconds += seconds;
        if (_seconds > animationDuration + onBoardTime) ChangeAd();
        float progress = Ease.InOutSine.Evaluate(Maths.Clamp01(_seconds / animationDuration));
        _leaving.MoveTo(progress);
        _coming.MoveTo(progress);
    }

    public void ChangeAd()
    {
        int lastIndex = (_shownIndex + advertisment.Length - 1) % advertisment.Length;
        advertisment[lastIndex].LocalY = startPosY;
        SetOrder(advertisment[_shownIndex], LEAVING_ORDER);
        _leaving = new Slide(advertisment[_shownIndex], posOutOfScene);
        ShowNext();
    }

    private static void SetOrder(Transform poster, int order) => poster.GetRequiredComponent<SpriteRenderer>().SortingOrder = order;

    private void ShowNext()
    {
        _shownIndex = (_shownIndex + 1) % advertisment.Length;
        Transform poster = advertisment[_shownIndex];
        SetOrder(poster, SHOWN_ORDER);
        bool isOnlyPoster = advertisment.Length == 1;
        if (isOnlyPoster) poster.LocalY = startPosY; // it can't slide out and in at once, so it only comes in
        _coming = new Slide(poster, endPosY);
        _seconds = 0;
    }

    /// <summary>A poster's way from its present height to another.</summary>
    private readonly struct Slide(Transform poster, float targetY)
    {
        private readonly float _startY = poster.LocalY;

        /// <param name="progress">From 0 at the start to 1 at the target.</param>
        public void MoveTo(float progress) => poster.LocalY = Maths.Lerp(_startY, targetY, progress);
    }
}
