namespace Framework.Custom;

/// <summary>Posters that take turns in one frame: each slides out behind the next.</summary>
/// <remarks>It moves them without tweens, which would leave garbage behind for as long as a child looks on.</remarks>
[Saved]
public class MetroAdvertisment : Behaviour
{
    private const int SHOWN_ORDER = -25;
    private const int LEAVING_ORDER = -26;

    public Transform[] advertisment = [];
    // Where one waits, and where it is shown.
    public float startPosY;
    public float endPosY;
    public float posOutOfScene = 5.77f;
    public float animationDuration = 1; // seconds
    public float onBoardTime = 3;

    private int index;
    private Slide _coming;
    private Slide _leaving;
    private float _seconds; // since the change

    protected override void Start()
    {
        if (advertisment.Length == 0) return;
        _leaving = new Slide(advertisment[0], posOutOfScene);
        ShowNext();
    }

    protected override void Update(float seconds)
    {
        if (advertisment.Length == 0) return;
        if ((_seconds += seconds) > animationDuration + onBoardTime) ChangeAd();
        float way = Ease.InOutSine.Evaluate(Maths.Clamp01(_seconds / animationDuration));
        _leaving.MoveTo(way);
        _coming.MoveTo(way);
    }

    public void ChangeAd()
    {
        advertisment[(index + advertisment.Length - 1) % advertisment.Length].LocalY = startPosY;
        SetOrder(advertisment[index], LEAVING_ORDER);
        _leaving = new Slide(advertisment[index], posOutOfScene);
        ShowNext();
    }

    private static void SetOrder(Transform poster, int order) => poster.GetRequiredComponent<SpriteRenderer>().SortingOrder = order;

    private void ShowNext()
    {
        index = (index + 1) % advertisment.Length;
        SetOrder(advertisment[index], SHOWN_ORDER);
        if (advertisment.Length == 1) advertisment[index].LocalY = startPosY; // out, and in again from below
        _coming = new Slide(advertisment[index], endPosY);
        _seconds = 0;
    }

    private readonly struct Slide(Transform poster, float to)
    {
        private readonly float _from = poster.LocalY;

        public void MoveTo(float way) => poster.LocalY = Maths.Lerp(_from, to, way);
    }
}
