using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A gate at the exit of a shop. If somebody carries goods through it that are not paid for, a siren sounds, a light flashes, and a
/// security camera looks around.
/// </summary>
[Saved]
public class ShopliftingAlarm : Prop
{
    private const float SECOND_LOOK_SECONDS = 2; // from the beginning of the alarm until the camera looks around again
    private const float LIGHT_FADE_SECONDS = 0.15f;

    public float alarmTime = 5; // seconds; at least SECOND_LOOK_SECONDS
    public ActionSpriteAnimator alarmLight = null!;
    public ActionAudioControl alarmSound = null!;
    public BoxCollider2D? collToDeactivate; // the area in which a finger can touch the siren; off during an alarm
    public Zone? zone; // the passage
    public ActionSpriteAnimator CCTV = null!; // the camera; an EventDelayer on its object makes it look around while there is no alarm
    public KeyTag keyTag = null!; // all goods have this tag

    private bool _isRinging;

    private EventDelayer? IdleCamera => CCTV.GetComponent<EventDelayer>();

    protected override void Start()
    {
        WhenEntered(zone, Zone_OnDraggableEnter);

        // If the child has left the room during an alarm, it ends now. Siren and touch area were saved as they were then.
        bool wasSavedRinging = alarmSound.isOn || collToDeactivate is { IsEnabled: false };
        if (!wasSavedRinging) return;
        StopSiren();
        EndAlarm();
    }

    private void Zone_OnDraggableEnter(Draggable item)
    {
        if (_isRinging) return;

        // What a person holds or wears, and what is in a bag, counts as well.
        List<Draggable> carried = item.GetComponentsBelow<Draggable>(includeInactive: true);
        if (carried.Exists(IsStolen)) StartRoutine(IE_Alarm());
    }

    private bool IsStolen(Draggable thing) => thing.IsFrom(keyTag) && thing.IsPaid() == false; // null is for things without a price

    private IEnumerator IE_Alarm()
    {
        _isRinging = true;
        IdleCamera?.StopDelay(0);
        CCTV.Execute();
        StartSiren();
        yield return Wait.Seconds(SECOND_LOOK_SECONDS);
        CCTV.Execute();
        yield return Wait.Seconds(alarmTime - SECOND_LOOK_SECONDS);
        StopSiren();
        yield return Wait.Seconds(LIGHT_FADE_SECONDS);
        EndAlarm();
    }

    private void StartSiren()
    {
        collToDeactivate?.IsEnabled = false;
        alarmLight.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        alarmSound.Execute();
        alarmLight.Execute();
    }

    private void StopSiren()
    {
        alarmSound.Revert();
        alarmLight.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Stop;
        alarmLight.Revert();
        collToDeactivate?.IsEnabled = true;
    }

    private void EndAlarm()
    {
        alarmLight.Pause(); // a light with slow pictures would flash once more
        alarmLight.GetRequiredComponent<SpriteRenderer>().Sprite = null;
        IdleCamera?.StartDelay(0);
        _isRinging = false;
    }
}
