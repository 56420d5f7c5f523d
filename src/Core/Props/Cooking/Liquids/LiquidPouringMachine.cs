namespace Framework.Extensions;

/// <summary>A drinks machine: a press on a tap's button lets it run for a while, and fills the cup below.</summary>
[Saved]
public sealed partial class LiquidPouringMachine : Prop
{
    // Saved in this order, under these names.
    public JuiceTap[] juiceTaps = [];
    public float fillingSpeed;     // units a second
    public float workDuration = 5; // seconds

    protected override void Start()
    {
        foreach (JuiceTap tap in juiceTaps) SetUp(tap);
        BeforeSave(() => Array.ForEach(juiceTaps, BringStreamBack)); // a cup may be carried off to another room
        WhenGone(() => Array.ForEach(juiceTaps, BringStreamBack));
    }

    public void StartTap(int index) => StartTap(juiceTaps.ElementAtOrDefault(index));

    /// <summary>It runs until its time is up, or a cup below is full.</summary>
    public void StartTap(JuiceTap? tap)
    {
        if (tap is null or { isOn: true }) return;
        tap.TellBegin();
        tap.isOn = true;
        Restart(ref tap.Working, IE_Work(tap));
        tap.soundAC.OrNone()?.Play();
        tap.Stream?.Play();
        if (tap.Cup is { } cup) Fill(tap, cup);
    }

    public void StopTap(int index) => StopTap(juiceTaps.ElementAtOrDefault(index));

    public void StopTap(JuiceTap? tap)
    {
        if (tap is null or { isOn: false }) return;
        StopRoutine(tap.Working);
        StopRoutine(tap.Filling);
        tap.soundAC.OrNone()?.Stop();
        tap.TellEnd();
        tap.Stream?.Stop();
        tap.isOn = false;
    }

    public void ToggleTap(JuiceTap? tap)
    {
        if (tap is { isOn: true }) StopTap(tap);
        else StartTap(tap);
    }

    public void StartAllTaps() => Array.ForEach(juiceTaps, StartTap);

    public void StopAllTaps() => Array.ForEach(juiceTaps, StopTap);

    public void SetJuiceTapColor(int index, Color color)
    {
        if (juiceTaps.ElementAtOrDefault(index) is not { } tap)
        {
            Debug.Log($"There is no juiceTap with this index: {index}");
            return;
        }
        tap.color = color;
        tap.Tint(color);
    }

    /// <summary>Only the streams: what runs into cups keeps each tap's own colour.</summary>
    public void SetEveryJuiceTapColor(Color color) => Array.ForEach(juiceTaps, tap => tap.Tint(color));

    private void SetUp(JuiceTap tap)
    {
        tap.owner = this;
        tap.Tint(tap.color);
        if (tap.particleSystem != null)
        {
            tap.Stream = new VesselStream(tap.particleSystem);
            if (tap.particleSystem.GetComponent<SortingGroup>() is null)
                Log.Error("Please put a SortingGroup on you psEntity", this);
        }
        if (tap.withoutCupPouringSound != null)
        {
            tap.soundAC = SoundManager.GetSoundManager()
                ?.Allocate(tap.withoutCupPouringSound, lockController: true, is3D: true, (tap.socket.OrNone() ?? this as Component).Transform);
            tap.soundAC?.Loop = true;
            if (tap.Cup is not null) tap.PlayClip(tap.withCupPouringSound);
        }
        WhenPressed(tap.clickable, () => ToggleTap(tap));
        WhenReceived(tap.socket, item => ReceiveCup(tap, item));
        WhenRemoved(tap.socket, item => RemoveCup(tap));

        if (!tap.isOn) return;
        tap.isOn = false; // it was left running
        StartTap(tap);
    }

    private void ReceiveCup(JuiceTap tap, SocketHandlerBase item)
    {
        tap.PlayClip(tap.withCupPouringSound);
        if (!tap.isOn) return;
        if (item.GetComponent<Draggable>() is { IsRespawning: true }) StopTap(tap);
        else if (item.GetComponent<LiquidItem>() is { } cup) Fill(tap, cup);
    }

    private void RemoveCup(JuiceTap tap)
    {
        BringStreamBack(tap);
        tap.PlayClip(tap.withoutCupPouringSound);
        StopRoutine(tap.Filling);
    }

    private void Fill(JuiceTap tap, LiquidItem cup) => Restart(ref tap.Filling, IE_Fill(tap, cup));

    private IEnumerator IE_Fill(JuiceTap tap, LiquidItem cup)
    {
        do
        {
            tap.Stream?.MoveInto(cup, onlyIfSeen: true); // again, after a save has brought it back
            yield return null;
        }
        while (cup != null && cup.ChangeAmount(fillingSpeed, tap.color) > 0);
        StopTap(tap);
    }

    private IEnumerator IE_Work(JuiceTap tap)
    {
        yield return Wait.Seconds(workDuration);
        StopTap(tap);
    }

    private static void BringStreamBack(JuiceTap tap) => tap.Stream?.MoveBack(tap.StreamOrder);
}
