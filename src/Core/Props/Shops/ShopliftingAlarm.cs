using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A gate at a shop's exit: a siren, a flashing light and a camera that looks round if something is not paid for.</summary>
[Saved]
public class ShopliftingAlarm : Prop
{
    private const float LOOKS_AGAIN_AFTER = 2; // seconds
    private const float FADES_IN = 0.15f; // seconds

    public float alarmTime = 5; // seconds
    public ActionSpriteAnimator alarmLight = null!;
    public ActionAudioControl alarmSound = null!;
    public BoxCollider2D? collToDeactivate;
    public Zone? zone;
    public ActionSpriteAnimator CCTV = null!; // beside it is what moves the camera while all is quiet
    public KeyTag keyTag = null!; // on all that can be bought

    private bool animIsDone = true;

    private EventDelayer? IdleCamera => CCTV.GetComponent<EventDelayer>();

    protected override void Start()
    {
        WhenEntered(zone, Zone_OnDraggableEnter);
        if (!alarmSound.isOn && collToDeactivate is not { IsEnabled: false }) return;
        Silence(); // the child left while it rang
        Rest();
    }

    /// <summary>Also for what somebody carries or wears, and what is in a bag.</summary>
    private void Zone_OnDraggableEnter(Draggable item)
    {
        if (animIsDone && item.GetComponentsBelow<Draggable>(includeInactive: true).Exists(IsStolen)) StartRoutine(IE_Alarm());
    }

    private bool IsStolen(Draggable thing) => thing.IsFrom(keyTag) && thing.IsPaid() == false;

    private IEnumerator IE_Alarm()
    {
        animIsDone = false;
        IdleCamera?.StopDelay(0);
        CCTV.Execute();
        collToDeactivate?.IsEnabled = false;
        alarmLight.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        alarmSound.Execute();
        alarmLight.Execute();
        yield return Wait.Seconds(LOOKS_AGAIN_AFTER);
        CCTV.Execute();
        yield return Wait.Seconds(alarmTime - LOOKS_AGAIN_AFTER);
        Silence();
        yield return Wait.Seconds(FADES_IN);
        Rest();
    }

    private void Silence()
    {
        alarmSound.Revert();
        alarmLight.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Stop;
        alarmLight.Revert();
        collToDeactivate?.IsEnabled = true;
    }

    private void Rest()
    {
        alarmLight.Pause(); // or a slow one would light up once more
        alarmLight.GetRequiredComponent<SpriteRenderer>().Sprite = null;
        IdleCamera?.StartDelay(0);
        animIsDone = true;
    }
}
