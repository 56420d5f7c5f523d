namespace Framework.Custom;

/// <summary>Posters that take turns in one frame: each slides out behind the next.</summary>
[Saved]
public class MetroAdvertisment : Behaviour
{
    private const int SHOWN_ORDER = -25, LEAVING_ORDER = -26;

    // Saved in this order, under these names.
    public Transform[] advertisment = [];
    public float startPosY, endPosY;     // where one waits, and where it is shown
    public float posOutOfScene = 5.77f;
    public float animationDuration = 1;  // seconds
    public float onBoardTime = 3;

    private Tween? tween0, tween1; // of the one that comes, and the one that leaves
    private int index;

    protected override void Start()
    {
        if (advertisment.Length == 0) return;
        index = 1 % advertisment.Length;
        ChangeAd(firstStart: true);
    }

    public void ChangeAd() => ChangeAd(firstStart: false);

    private void ChangeAd(bool firstStart)
    {
        if (firstStart)
        {
            tween1 = SlideTo(advertisment[0], posOutOfScene);
        }
        else
        {
            advertisment[(index + advertisment.Length - 1) % advertisment.Length].LocalY = startPosY;
            SetOrder(advertisment[index], LEAVING_ORDER);
            tween1 = SlideTo(advertisment[index], posOutOfScene);
            index = (index + 1) % advertisment.Length;
        }
        SetOrder(advertisment[index], SHOWN_ORDER);
        tween0 = SlideTo(advertisment[index], endPosY).WhenComplete(TweenOnComplete);
    }

    private static void SetOrder(Transform poster, int order) => poster.GetRequiredComponent<SpriteRenderer>().SortingOrder = order;

    private Tween SlideTo(Transform poster, float y) => poster.TweenLocalY(y, animationDuration).Eased(Ease.InOutSine);

    private void TweenOnComplete() => CallLater(nameof(ChangeAd), onBoardTime);
}
