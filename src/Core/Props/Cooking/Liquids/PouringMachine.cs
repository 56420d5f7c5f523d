namespace Framework.Extensions;

/// <summary>Taps in a row. A press on its button lets each run for a while, and fill whatever cup is below it.</summary>
public abstract partial class PouringMachine : Prop
{
    private protected abstract Tap[] Taps { get; }

    /// <summary>Units a second.</summary>
    private protected abstract float FillsBy { get; }

    /// <summary>Seconds.</summary>
    private protected abstract float RunsFor { get; }

    protected override void Start()
    {
        foreach (Tap tap in Taps) SetUp(tap);
        BeforeSave(BringStreamsBack); // a cup may be carried off to another room
        WhenGone(BringStreamsBack);
    }

    public void StartTap(int index) => StartTap(Taps.ElementAtOrDefault(index));

    /// <summary>It runs until its time is up, or a cup below is full.</summary>
    public void StartTap(Tap? tap)
    {
        if (tap is null or { IsOn: true }) return;
        tap.TellBegin();
        tap.IsOn = true;
        tap.Voice.OrNone()?.Play();
        tap.Parts.Stream.OrNone()?.Play();
        Restart(ref tap.Working, MachineWorking(tap));
    }

    public void StopTap(int index) => StopTap(Taps.ElementAtOrDefault(index));

    public void StopTap(Tap? tap)
    {
        if (tap is null or { IsOn: false }) return;
        StopRoutine(tap.Working);
        tap.Voice.OrNone()?.Stop();
        tap.TellEnd();
        tap.Parts.Stream.OrNone()?.Stop();
        tap.IsOn = false;
    }

    public void ToggleTap(Tap? tap)
    {
        if (tap is { IsOn: true }) StopTap(tap);
        else StartTap(tap);
    }

    public void StartAllTaps() => Array.ForEach(Taps, StartTap);

    public void StopAllTaps() => Array.ForEach(Taps, StopTap);

    public void SetJuiceTapColor(int index, Color color)
    {
        if (Taps.ElementAtOrDefault(index) is not { } tap)
        {
            Debug.Log($"There is no juiceTap with this index: {index}");
            return;
        }
        tap.Color = color;
        tap.Tint(color);
    }

    /// <summary>Only the streams: what runs into cups keeps each tap's own colour.</summary>
    public void SetEveryJuiceTapColor(Color color) => Array.ForEach(Taps, tap => tap.Tint(color));

    private void SetUp(Tap tap)
    {
        tap.FindStream();
        tap.Voice = (tap.Parts.Place.OrNone() ?? this as Component).AllocateLoop(tap.Sounds.Free);
        WhenPressed(tap.Parts.Button, () => ToggleTap(tap));
        WhenRemoved(tap.Parts.Place, _ => tap.BringStreamBack());

        if (!tap.IsOn) return;
        tap.IsOn = false; // it was left running
        StartTap(tap);
    }

    private IEnumerator MachineWorking(Tap tap)
    {
        for (float time = 0; time < RunsFor; time += Time.Delta)
        {
            LiquidItem? cup = tap.Cup;
            tap.SoundAsOver(cup);
            if (cup is not null)
            {
                tap.RunInto(cup);
                bool isGrowingBack = cup.GetComponent<Draggable>() is { IsRespawning: true };
                if (isGrowingBack || cup.ChangeAmount(FillsBy, tap.Color) <= 0) break;
            }
            yield return null;
        }
        StopTap(tap);
    }

    private void BringStreamsBack() => Array.ForEach(Taps, tap => tap.BringStreamBack());
}
