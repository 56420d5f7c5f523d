namespace Framework.Core;

/// <summary>A daily gift that is a toy in its place in the room. It is too small to be seen until it is given, and then grows.</summary>
[Saved]
public class DailyGiftScalableDraggbale : DailyGiftDraggable
{
    private const float GROWING_SECONDS = 1;

    public AudioClip? audioClip; // plays as the toy grows

    protected override void Start()
    {
        if (WasCollected is not { } wasCollected) return;
        if (wasCollected)
        {
            // This room was laid out anew since the child got the toy. It has its full size at once.
            if (notReceivedYet) Transform.LocalScale = Vector3.One;
            Grow();
        }
        else if (notReceivedYet && IsGiftFromCurrentGame())
        {
            Vanish();
        }
    }

    public override void GiveGift()
    {
        Grow();
        SoundManager.GetSoundManager()?.Play(audioClip);
        base.GiveGift();
    }

    private void Vanish()
    {
        GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Kinematic; // or the toy would fall unseen
        Transform.LocalScale = Vector3.Zero;
    }

    private void Grow() => Transform.TweenScale(1, GROWING_SECONDS).WhenComplete(() => GetComponent<Draggable>()?.RefreshColliders());
}
