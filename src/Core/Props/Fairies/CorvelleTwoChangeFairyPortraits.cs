namespace Framework.Custom;

/// <summary>
/// A row of framed portraits. A tap on any of them moves all pictures on by one frame, towards the first frame, and the first picture into
/// the last frame. Every few taps, the child gets a present.
/// </summary>
[Saved]
public class CorvelleTwoChangeFairyPortraits : Prop
{
    private const float REST_SECONDS = 4; // after a tap, in which the portraits don't answer

    public List<Clickable> fairyPortraits = []; // the frames from first to last, with the pictures in them
    public Socket spawner = null!; // holds the presents that are still to be given
    public Socket targetSpawner = null!; // takes each present that is given
    public int clickTimes; // taps so far, also at earlier visits
    public int spawnTime; // how many taps it takes to get a present; 0 if there are no presents

    protected override void Start()
    {
        foreach (Clickable portrait in fairyPortraits) WhenTapped(portrait, AnswerTap);
        BeforeSave(ResetBoxColliders); // nothing would let them answer again after a load
    }

    /// <summary>Lets the portraits answer taps again.</summary>
    public void ResetBoxColliders() => SetTouchable(true);

    private void AnswerTap()
    {
        MovePicturesOn();
        SetTouchable(false);
        CallLater(nameof(ResetBoxColliders), REST_SECONDS);
        clickTimes++;
        bool hasPresents = spawnTime != 0;
        if (hasPresents && clickTimes % spawnTime == 0) GivePresent();
    }

    private void MovePicturesOn()
    {
        SpriteRenderer[] pictures = [.. fairyPortraits.Select(portrait => portrait.GetComponentBelow<SpriteRenderer>()!)];
        Sprite? first = pictures[0].Sprite;
        for (int i = 0; i < pictures.Length - 1; i++) pictures[i].Sprite = pictures[i + 1].Sprite;
        pictures[^1].Sprite = first;
    }

    private void SetTouchable(bool isTouchable)
    {
        foreach (Clickable portrait in fairyPortraits) portrait.GetComponent<BoxCollider2D>()?.IsEnabled = isTouchable;
    }

    private void GivePresent()
    {
        if (spawner.TryToRemove(SocketBase.RemoveItemOptions.Random, drop: false) is not { } present) return;
        bool isInPlace = targetSpawner.TryToReceive(present);
        if (!isInPlace) present.DropInFront(targetSpawner.zone); // the last present is still there
    }
}
