using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A parrot that seems to listen while it is pressed, and then chatters for as long as that was.</summary>
[Saved]
public class CorvelleSecondParrot : Prop
{
    private const float FILLS_BY = 0.002f; // of the ring, each time that the finger is found on it

    public Canvas canvas = null!; // it stands in the room
    public Image loadingScreen = null!;
    public Image microphoneImage = null!;
    public ActionGameObjectAnimator wings = null!;
    public ActionGameObjectAnimator beak = null!;
    public ParticleSystemEntity? particleEntity;

    private Clickable clickable = null!;
    private AudioSource? microphoneAud;
    private float startTime;

    protected override void Start()
    {
        clickable = GetRequiredComponent<Clickable>();
        microphoneAud = GetComponent<AudioSource>();
        canvas.Mode = CanvasMode.World;
        WhenPressed(clickable, Clickable_onPointerDown);
        WhenHeld(clickable, _ => Clickable_onPointerHold());
        WhenReleased(clickable, _ => Clickable_onPointerUp());
        BeforeSave(() =>
        {
            StopListening();
            if (!IsCallPending(nameof(StopAllAnimation))) return;
            CancelCalls(nameof(StopAllAnimation));
            StopAllAnimation();
        });
    }

    public void StopAllAnimation()
    {
        foreach (ActionGameObjectAnimator part in (ReadOnlySpan<ActionGameObjectAnimator>)[beak, wings])
        {
            part.Pause();
            part.ResetAnimation(updateVisualState: true);
        }
        particleEntity?.Stop();
        microphoneAud?.Loop = false; // it still ends the word that it is saying
    }

    private void Clickable_onPointerDown()
    {
        microphoneImage.GameObject.IsActiveSelf = true;
        startTime = Time.Now;
    }

    private void Clickable_onPointerHold() => loadingScreen.FillAmount += FILLS_BY;

    private void Clickable_onPointerUp()
    {
        if (!microphoneImage.GameObject.IsActiveSelf) return; // it was pressed too soon after the last time, or by two fingers
        StopListening();
        microphoneAud?.Loop = true;
        microphoneAud?.Play();
        particleEntity?.Play();
        beak.Execute();
        wings.Execute();
        startTime = Time.Now - startTime;
        CancelCalls(nameof(StopAllAnimation)); // the end of what it said before would cut this short
        CallLater(nameof(StopAllAnimation), startTime);
    }

    private void StopListening()
    {
        microphoneImage.GameObject.IsActiveSelf = false;
        loadingScreen.FillAmount = 0;
    }
}
