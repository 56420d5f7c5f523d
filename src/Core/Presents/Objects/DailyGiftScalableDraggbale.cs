namespace Framework.Core;

/// <summary>A daily gift that is a toy in its place in the room. It is too small to be seen until it is given, and then grows.</summary>
[Saved]
public class DailyGiftScalableDraggbale : DailyGiftDraggable
{
    private const float GROWING_SECONDS = 1;

    public AudioClip? audioClip; // plays as the toy grows

    protected override void Start()
    {
        if (WasCollected is not { } wasCollected) return; // the game has no gifts, and the toy is like any other
        if (wasCollected)
        {
            // If the toy hasn't appeared in this room, the world was laid out anew since the child got it. It has its full size at once.
            if (notReceivedYet) Transform.LocalScale = Vector3.One;
            Grow(); // for a toy that was saved while it grew; any other has its full size already
        }
        else if (notReceivedYet && IsGiftFromCurrentGame()) // content hides the gifts of other games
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
        GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Kinematic; // so that the toy doesn't fall unseen, until a finger takes it
        Transform.LocalScale = Vector3.Zero;
    }

    private void Grow() => Transform.TweenScale(1, GROWING_SECONDS).WhenComplete(() => GetComponent<Draggable>()?.RefreshColliders());
}
