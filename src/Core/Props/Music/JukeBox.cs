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
    private const int RECORDS = 3;
    private const float SECONDS_TO_CHANGE_RECORD = 1;

    public Clickable? rightArrow;
    public Clickable? leftArrow;
    public Clickable? buttonToggle; // starts and stops the music
    public AudioClip[] audioClips = []; // what is on the records
    public float leftRotation; // degrees by which the left arrow turns the records
    public float rightRotation; // degrees by which the right arrow turns the records
    public Transform? cdsTransform; // the records, which turn together
    public Socket? coinSocket; // the slot for the coin
    public ActionAudioControl? actionAudioControl; // plays the music
    public int audioIndex; // which record is chosen
    public bool isCanPlay; // whether somebody has paid
    public FrameworkEvent isOn = new(); // the music has started
    public FrameworkEvent isOff = new(); // the music has stopped

    private Tween? _turning;

    protected override void Start()
    {
        WhenTapped(leftArrow, () => ChooseRecord(-1, leftRotation));
        WhenTapped(rightArrow, () => ChooseRecord(1, rightRotation));
        WhenTapped(buttonToggle, Toggle);
        BeforeSave(() =>
        {
            _turning?.Kill(complete: true);
            TransformExecuteEnd();
        });
        LoadRecord();
    }

    /// <summary>Takes the coin that has slid into the slot as payment.</summary>
    public void TransformExecuteEnd()
    {
        if (coinSocket is not { Count: > 0 } || coinSocket.Elements[0].OrNone() is not { } coin) return;
        coin.GetComponent<Draggable>()?.UseUp();
        SetSlotOpen(false);
        isCanPlay = true;
    }

    public void StartMusic()
    {
        SetSlotOpen(false); // a coin would pay for nothing while there is music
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

    /// <param name="step">1 for the next record, -1 for the one before.</param>
    private void ChooseRecord(int step, float degrees)
    {
        StopMusic();
        _turning?.Kill(complete: true); // or the records would stay where they are in the middle of a turn
        if (cdsTransform.OrNone() is { } records)
            _turning = records.TweenLocalRotation(degrees, SECONDS_TO_CHANGE_RECORD, mode: RotateMode.AddedAboutLocalAxes);
        audioIndex = (audioIndex + step + RECORDS) % RECORDS;
        LoadRecord();
    }

    private void LoadRecord()
    {
        AudioClip? record = audioClips.ElementAtOrDefault(audioIndex);
        actionAudioControl.OrNone()?.control.clip = record; // saved, as music that is playing goes on after a load before this is called
        actionAudioControl.OrNone()?.SetAudioClip(record);
    }

    private void SetSlotOpen(bool isOpen) => coinSocket.OrNone()?.GetComponent<BoxCollider2D>()?.IsEnabled = isOpen;
}
