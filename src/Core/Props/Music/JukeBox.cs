using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A jukebox. A coin pays for one piece of music, which a button starts and stops. Two arrows choose another record, which also stops the
/// music.
/// </summary>
[Saved]
public class JukeBox : Prop
{
    private const int RECORD_COUNT = 3; // in the window, also if audioClips is shorter
    private const float SECONDS_TO_CHANGE_RECORD = 1;

    public Clickable? rightArrow;
    public Clickable? leftArrow;
    public Clickable? buttonToggle; // starts and stops the music
    public AudioClip[] audioClips = []; // the music on each record
    public float leftRotation; // degrees by which the left arrow turns the records
    public float rightRotation; // degrees by which the right arrow turns the records
    public Transform? cdsTransform; // the picture of all records, which turns
    public Socket? coinSocket; // the slot for the coin
    public ActionAudioControl? actionAudioControl; // plays the music over and over, as only StopMusic opens the slot for the next coin
    public int audioIndex; // which record is chosen
    public bool isCanPlay; // whether somebody has paid; stays true until the music that is paid for is stopped
    public FrameworkEvent isOn = new(); // an event: the music has started
    public FrameworkEvent isOff = new(); // an event: the music has stopped

    private Tween? _turning;

    protected override void Start()
    {
        WhenTapped(leftArrow, () => ChooseRecord(-1, leftRotation));
        WhenTapped(rightArrow, () => ChooseRecord(1, rightRotation));
        WhenTapped(buttonToggle, Toggle);
        BeforeSave(() =>
        {
            _turning?.Kill(complete: true);
            TransformExecuteEnd(); // a coin that is still sliding into the slot pays now
        });
        LoadRecord();
    }

    /// <summary>Takes the coin in the slot as payment, if there is one. Content calls this when a coin has slid in.</summary>
    public void TransformExecuteEnd()
    {
        if (coinSocket is not { Count: > 0 } || coinSocket.Elements[0].OrNone() is not { } coin) return;
        coin.GetComponent<Draggable>()?.UseUp();
        SetSlotOpen(false);
        isCanPlay = true;
    }

    /// <summary>Starts the music, whether somebody has paid or not.</summary>
    public void StartMusic()
    {
        SetSlotOpen(false); // a coin would pay for nothing while there is music
        actionAudioControl.OrNone()?.Execute();
        isOn.Invoke();
    }

    /// <summary>Stops the music, if there is any. The next one has to be paid for.</summary>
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

    /// <param name="step">1 for the next record, -1 for the one before.</param>
    private void ChooseRecord(int step, float degrees)
    {
        StopMusic();
        _turning?.Kill(complete: true); // otherwise the next turn would begin in the middle of the last one, and end there, too
        if (cdsTransform.OrNone() is { } records)
            _turning = records.TweenLocalRotation(degrees, SECONDS_TO_CHANGE_RECORD, mode: RotateMode.AddedAboutLocalAxes);
        audioIndex = (audioIndex + step + RECORD_COUNT) % RECORD_COUNT;
        LoadRecord();
    }

    private void LoadRecord()
    {
        AudioClip? record = audioClips.ElementAtOrDefault(audioIndex);
        actionAudioControl.OrNone()?.control.clip = record; // saved: after a load, music that was playing goes on before Start
        actionAudioControl.OrNone()?.SetAudioClip(record); // played from now on
    }

    private void SetSlotOpen(bool isOpen) => coinSocket.OrNone()?.GetComponent<BoxCollider2D>()?.IsEnabled = isOpen;
}
