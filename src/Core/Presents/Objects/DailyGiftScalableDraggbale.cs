namespace Framework.Core;

/// <summary>A toy that is too small to be seen until its day, and then grows out of nothing.</summary>
[Saved]
public class DailyGiftScalableDraggbale : DailyGiftDraggable
{
    private const float GROWS_FOR = 1; // seconds

    public AudioClip? audioClip;

    protected override void Start()
    {
        if (WasCollected is not { } wasCollected) return;
        if (wasCollected)
        {
            if (notReceivedYet) Transform.LocalScale = Vector3.One; // its place was laid anew, and it has long been there
            Grow();
        }
        else if (notReceivedYet && IsGiftFromCurrentGame()) Vanish();
    }

    public override void GiveGift()
    {
        Grow();
        SoundManager.GetSoundManager()?.Play(audioClip);
        base.GiveGift();
    }

    private void Vanish()
    {
        GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Kinematic;
        Transform.LocalScale = Vector3.Zero;
    }

    private void Grow() => Transform.TweenScale(1, GROWS_FOR).WhenComplete(() => GetComponent<Draggable>()?.RefreshColliders());
}
