using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A parrot that seems to listen while a finger holds it: a ring fills round a picture. When the finger leaves, the parrot chatters for as
/// long as it has listened.
/// </summary>
[Saved]
public class CorvelleSecondParrot : Prop
{
    private const float RING_STEP = 0.002f; // by how much of its length the ring fills in each frame; a full ring changes nothing

    public Canvas canvas = null!; // holds the next two
    public Image loadingScreen = null!; // the ring
    public Image microphoneImage = null!; // is shown while the parrot listens
    public ActionGameObjectAnimator wings = null!;
    public ActionGameObjectAnimator beak = null!;
    public ParticleSystemEntity? particleEntity; // notes that fly up while the parrot chatters

    private AudioSource? _voice;
    private float _listeningSince; // the game's time in seconds

    protected override void Start()
    {
        Clickable clickable = GetRequiredComponent<Clickable>();
        _voice = GetComponent<AudioSource>();
        canvas.Mode = CanvasMode.World; // it is a part of the room, and not fixed to the screen
        WhenPressed(clickable, StartListening);
        WhileHeld(clickable, _ => loadingScreen.FillAmount += RING_STEP);
        WhenReleased(clickable, _ => AnswerRelease());
        BeforeSave(ComeToRest);
    }

    /// <summary>Ends the chatter.</summary>
    public void StopAllAnimation()
    {
        Stop(beak);
        Stop(wings);
        particleEntity?.Stop();
        _voice?.Loop = false; // the sound still plays to its end

        static void Stop(ActionGameObjectAnimator part)
        {
            part.Pause();
            part.ResetAnimation(updateVisualState: true);
        }
    }

    private void ComeToRest()
    {
        StopListening();
        bool isChattering = IsCallPending(nameof(StopAllAnimation));
        if (!isChattering) return;
        CancelCalls(nameof(StopAllAnimation));
        StopAllAnimation();
    }

    private void StartListening()
    {
        microphoneImage.GameObject.IsActiveSelf = true;
        _listeningSince = Time.Now;
    }

    private void StopListening()
    {
        microphoneImage.GameObject.IsActiveSelf = false;
        loadingScreen.FillAmount = 0;
    }

    private void AnswerRelease()
    {
        // The parrot may not have noticed the press that ends now: it ignores one that comes right after a tap. Or a second finger leaves,
        // after the first one has ended the listening.
        bool isListening = microphoneImage.GameObject.IsActiveSelf;
        if (!isListening) return;
        StopListening();
        Chatter(seconds: Time.Now - _listeningSince);
    }

    private void Chatter(float seconds)
    {
        _voice?.Loop = true;
        _voice?.Play();
        particleEntity?.Play();
        beak.Execute();
        wings.Execute();
        CancelCalls(nameof(StopAllAnimation)); // the end of an earlier chatter would cut this one short
        CallLater(nameof(StopAllAnimation), seconds);
    }
}
