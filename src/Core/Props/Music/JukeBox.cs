using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A record player that plays for a coin. Its arrows turn the records, which ends the music and uses the coin up.</summary>
[Saved]
public class JukeBox : Prop
{
    private const int TRACKS = 3;
    private const float TURN = 1; // seconds

    public Clickable? rightArrow;
    public Clickable? leftArrow;
    public Clickable? buttonToggle;
    public AudioClip[] audioClips = [];
    public float leftRotation; // degrees
    public float rightRotation; // degrees
    public Transform? cdsTransform; // the records
    public Socket? coinSocket; // its collider is the slot
    public ActionAudioControl? actionAudioControl;
    public int audioIndex;
    public bool isCanPlay; // somebody has paid
    public FrameworkEvent isOn = new();
    public FrameworkEvent isOff = new();

    private Tween? _turning;

    protected override void Start()
    {
        WhenTapped(leftArrow, () => GoOn(-1, leftRotation));
        WhenTapped(rightArrow, () => GoOn(1, rightRotation));
        WhenTapped(buttonToggle, Toggle);
        BeforeSave(() =>
        {
            _turning?.Kill(complete: true);
            TransformExecuteEnd();
        });
        PutOnRecord();
    }

    /// <summary>The coin has slid in.</summary>
    public void TransformExecuteEnd()
    {
        if (coinSocket is not { Count: > 0 } || coinSocket.Elements[0].OrNone() is not { } item) return;
        item.GetComponent<Draggable>()?.UseUp();
        SetSlotOpen(false);
        isCanPlay = true;
    }

    public void StartMusic()
    {
        SetSlotOpen(false); // a coin would pay for nothing
        actionAudioControl.OrNone()?.Execute();
        isOn.Invoke();
    }

    public void StopMusic()
    {
        if (actionAudioControl is not { isOn: true }) return;
        actionAudioControl.Revert();
        isCanPlay = false;
        SetSlotOpen(true);
        isOff.Invoke();
    }

    private void Toggle()
    {
        if (!isCanPlay) return;
        if (actionAudioControl is { isOn: true }) StopMusic();
        else StartMusic();
    }

    private void GoOn(int by, float degrees)
    {
        StopMusic();
        _turning?.Kill(complete: true); // or the records would stay crooked
        if (cdsTransform.OrNone() is { } records)
            _turning = records.TweenLocalRotation(degrees, TURN, mode: RotateMode.AddedAboutLocalAxes);
        audioIndex = (audioIndex + by + TRACKS) % TRACKS;
        PutOnRecord();
    }

    // Also into what is saved: the music goes on after a load before anybody has put a record on.
    private void PutOnRecord()
    {
        AudioClip? record = audioClips.ElementAtOrDefault(audioIndex);
        actionAudioControl.OrNone()?.control.clip = record;
        actionAudioControl.OrNone()?.SetAudioClip(record);
    }

    private void SetSlotOpen(bool isOpen) => coinSocket.OrNone()?.GetComponent<BoxCollider2D>()?.IsEnabled = isOpen;
}
